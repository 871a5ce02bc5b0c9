import type { ParamListBase, RouteProp } from '@react-navigation/native';
import { memo, useMemo, useState } from 'react';
import { View } from 'react-native';
import { ScreenKey } from '@/platform/common/halfTyped';
import { useLoaded } from '@/services/hooks/useLoaded';
import type { RouteName } from '@/services/navigation/routes';
import { type HeaderContent, ScreenContext } from '@/services/navigation/screenHooks';
import { layout, Spinner } from '@/widgets';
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
  const { data: Screen } = useLoaded(() => loadScreen(name));
  if (Screen) return <Screen params={params} />;
  return (
    <View style={layout.fill} testID="screen-arriving">
      <Spinner size={30} />
    </View>
  );
}
