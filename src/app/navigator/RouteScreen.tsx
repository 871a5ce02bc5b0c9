import { type ParamListBase, type RouteProp, useNavigationState } from '@react-navigation/native';
import { memo, useMemo, useState } from 'react';
import { View } from 'react-native';
import { ScreenKey } from '@/platform/common/halfTyped';
import { useLoaded } from '@/services/hooks/useLoaded';
import { inBackground } from '@/services/log';
import type { RouteName } from '@/services/navigation/routes';
import { type HeaderContent, ScreenContext, useCloseScreen } from '@/services/navigation/screenHooks';
import { NO_ANSWER } from '@/services/network/RequestError';
import { signOut } from '@/services/session/signOut';
import { LoadFrame, layout } from '@/widgets';
import { routeTable } from '../routeTable';
import { PresetHeader } from './PresetHeader';
import { SwitchBack } from './SwitchBack';
import { loadedScreen, loadScreen } from './screenLoader';

type BodyProps = { name: RouteName; params: Record<string, unknown> };

const NO_PARAMS = {};

/** What every route is drawn in: its header, and its screen once the code has arrived. */
export function RouteScreen({ route }: { route: RouteProp<ParamListBase> }) {
  const name = route.name as RouteName;
  const [header, setHeader] = useState<HeaderContent>({});
  const context = useMemo(() => ({ key: route.key, setHeader }), [route.key]);

  return (
    <ScreenContext value={context}>
      <View style={layout.fill} testID={`screen-${name}`}>
        <SwitchBack />
        <PresetHeader preset={routeTable[name].header} {...header} />
        <ScreenKey value={route.key}>
          <ScreenBody name={name} params={(route.params as BodyProps['params'] | undefined) ?? NO_PARAMS} />
        </ScreenKey>
      </View>
    </ScreenContext>
  );
}

// Memoised: a screen that fills its header must not be drawn again by that.
const ScreenBody = memo(function ScreenBody({ name, params }: BodyProps) {
  const [Screen] = useState(() => loadedScreen(name));
  return Screen ? <Screen params={params} /> : <ArrivingScreen name={name} params={params} />;
});

function ArrivingScreen({ name, params }: BodyProps) {
  const { status, data: Screen, reload } = useLoaded(() => loadScreen(name));
  const wayOut = useWayOut();
  if (Screen) return <Screen params={params} />;
  return (
    <View style={layout.fill} testID="screen-arriving">
      <LoadFrame status={status} message={NO_ANSWER} onRetry={reload} wayOut={wayOut} />
    </View>
  );
}

/** Back, or where the screen stands alone, out. */
function useWayOut() {
  const close = useCloseScreen();
  const isAlone = useNavigationState((state) => state.routes.length === 1);
  return isAlone
    ? { label: 'Logout', onPress: () => inBackground(signOut({ tellServer: true })) }
    : { label: 'Go back', onPress: close };
}
