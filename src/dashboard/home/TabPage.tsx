import { useNavigationState } from '@react-navigation/native';
import { memo, useState } from 'react';
import { View } from 'react-native';
import { outOfReach } from '@/platform/accessibility/outOfReach';
import { loadCode, loadedCode } from '@/services/codeOnDemand';
import { useLoaded } from '@/services/hooks/useLoaded';
import { navigate } from '@/services/navigation/NavigationService';
import { useBackPress } from '@/services/navigation/screenHooks';
import { layout, Spinner } from '@/widgets';
import { FIRST_TAB, type HomeTab } from './homeTabs';
import { type TabProps, tabScreens } from './tabScreens';

type ContentProps = { tab: HomeTab; tabProps: TabProps };

/** One tab of home. It starts when it is shown, or earlier with `loadsUnseen`, and then stays. */
export function TabPage({ tab, tabProps, loadsUnseen }: ContentProps & { loadsUnseen: boolean }) {
  const isShown = useNavigationState((state) => state.routes[state.index]?.name === tab.name);
  const [hasStarted, setStarted] = useState(isShown);
  if (!hasStarted && (isShown || loadsUnseen)) setStarted(true);

  return (
    <View style={[layout.fill, !isShown && outOfReach]} testID={`tab-${tab.name}`}>
      {/* Ahead of the content, so that a Back handler of the content is the newer one and is asked first. */}
      {tab.name === FIRST_TAB ? null : <BackToFirstTab />}
      {hasStarted ? <TabContent tab={tab} tabProps={tabProps} /> : null}
    </View>
  );
}

function BackToFirstTab() {
  useBackPress(() => {
    navigate('Dashboard', { routeName: FIRST_TAB });
    return true;
  });
  return null;
}

const TabContent = memo(function TabContent({ tab, tabProps }: ContentProps) {
  const [Screen] = useState(() => loadedCode(tabScreens[tab.screen]));
  return Screen ? <Screen {...tabProps} /> : <ArrivingTab tab={tab} tabProps={tabProps} />;
});

function ArrivingTab({ tab, tabProps }: ContentProps) {
  const { data: Screen } = useLoaded(() => loadCode(tabScreens[tab.screen]));
  return Screen ? <Screen {...tabProps} /> : <Spinner size={30} />;
}
