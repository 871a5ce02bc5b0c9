import {
  DefaultTheme,
  NavigationContainer,
  type ParamListBase,
  useNavigationContainerRef,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useCallback, useEffect, useRef } from 'react';
import { LogBox } from 'react-native';
import { onBackPress } from '@/platform/backButton';
import { trackScreen } from '@/platform/telemetry';
import { inBackground } from '@/services/log';
import { NavigationService } from '@/services/navigation/NavigationService';
import { openWaitingTarget } from '@/services/navigation/openFromOutside';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { Theme } from '@/theme';
import { routeTable } from '../routeTable';
import { AuthLoadingScreen } from '../startup/AuthLoadingScreen';
import { handleHardwareBack } from '../startup/hardwareBack';
import { createLogInHistory } from '../startup/SessionCounterUtil';
import { RouteScreen } from './RouteScreen';

// Screens hand results back through callbacks in their parameters; the stack is never stored.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

const Stack = createNativeStackNavigator();
const navigationTheme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: Theme.WHITE_COLOR },
};

/**
 * One native stack holds every route. That only the signed-in or only the sign-in screens are open at a
 * time is the work of `NavigationService`.
 */
export function RootNavigator() {
  const container = useNavigationContainerRef<ParamListBase>();
  const activeRoute = useRef<string>('AuthLoadingScreen');

  const register = useCallback(
    (mounted: (typeof container)['current']) => {
      container.current = mounted;
      NavigationService.setTopLevelNavigator(mounted, routeTable);
    },
    [container],
  );

  // The container listens for Back too, and the newest listener is asked first: this must come after it.
  useEffect(() => onBackPress(handleHardwareBack), []);

  const onStateChange = () => {
    const name = container.getCurrentRoute()?.name;
    if (name && name !== activeRoute.current) {
      activeRoute.current = name;
      if (name !== 'Login') void createLogInHistory();
      trackScreen(name);
    }
    if (NavigationService.isHomeOpen()) inBackground(StorageUtils.leaveEnrollment());
    openWaitingTarget();
  };

  return (
    <NavigationContainer
      ref={register}
      theme={navigationTheme}
      documentTitle={{ enabled: false }}
      onStateChange={onStateChange}
    >
      <Stack.Navigator
        initialRouteName="AuthLoadingScreen"
        screenOptions={{
          headerShown: false,
          animation: 'fade',
          animationDuration: 150,
          // From iOS 26 on, a sideways move anywhere on a page would close it.
          fullScreenGestureEnabled: false,
        }}
      >
        {Object.entries(routeTable).map(([name, { noSwipeBack }]) => (
          <Stack.Screen
            key={name}
            name={name}
            options={{ gestureEnabled: !noSwipeBack }}
            component={name === 'AuthLoadingScreen' ? AuthLoadingScreen : RouteScreen}
          />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
}
