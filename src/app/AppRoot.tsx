import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { KeyboardProvider } from '@/platform/keyboard';
import { store } from '@/services/store/store';
import { Theme, useThemeFonts } from '@/theme';
import { ConfirmationHost, SnackBarHost } from '@/widgets';
import { ErrorBoundary } from './ErrorBoundary';
import { RootNavigator } from './navigator/RootNavigator';
import { startUp } from './startup/startUp';

export function AppRoot() {
  // Nothing waits for the fonts but the picture: the loading screen's request goes out meanwhile.
  const hasFonts = useThemeFonts();
  useEffect(startUp, []);

  return (
    <GestureHandlerRootView style={styles.page}>
      <SafeAreaProvider>
        <KeyboardProvider>
          <Provider store={store}>
            <SafeAreaView style={styles.page}>
              <View style={[styles.page, !hasFonts && styles.unseen]}>
                <ErrorBoundary>
                  <RootNavigator />
                  <ConfirmationHost />
                </ErrorBoundary>
                <SnackBarHost />
              </View>
            </SafeAreaView>
          </Provider>
        </KeyboardProvider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE_COLOR },
  unseen: { opacity: 0 },
});
