import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { startTransition, useEffect, useState } from 'react';
import { Image, View } from 'react-native';
import { getCurrency } from '@/services/account/getCurrency';
import { useAccount } from '@/services/account/storedAccount';
import { useTimers } from '@/services/clock';
import { loadCode } from '@/services/codeOnDemand';
import { inBackground } from '@/services/log';
import type { ScreenProps } from '@/services/navigation/routes';
import { useOnFocus } from '@/services/navigation/screenHooks';
import { getImageUrl } from '@/services/network/mediaAddresses';
import { settleOrderInTheWay } from '@/services/payment/openOrders';
import { accountSnapshot } from '@/services/storage/StorageUtils';
import { Theme } from '@/theme';
import { layout } from '@/widgets';
import { HomePopups } from '../popups/HomePopups';
import { autoLaunch } from './autoLaunch';
import { HomeTabBar } from './HomeTabBar';
import { CLASSIC_TABS, type HomeTab, NEW_TABS, tabNamed } from './homeTabs';
import { MenuPopup } from './MenuPopup';
import { TabPage } from './TabPage';
import { type TabProps, tabScreens } from './tabScreens';

/** The shell together with the inbox, so that home opens on enquiries and not on a spinner. */
export async function loadHomeShell() {
  void prefetchIcons();
  const inbox = accountSnapshot().user?.toShowNewDashboard2 ? 'NewEnquiryDashboard' : 'EnquiryDashboard';
  await loadCode(tabScreens[inbox]);
  return HomeShell;
}

/** So that header and tab bar stand complete from their first drawing. */
function prefetchIcons() {
  const names = [...CLASSIC_TABS, ...NEW_TABS].flatMap(({ icon }) => ('server' in icon ? [icon.server] : []));
  return Promise.allSettled(
    [...new Set(['brivolo_icon', ...names])].map((name) => Image.prefetch(getImageUrl(name))),
  );
}

const Tabs = createBottomTabNavigator();

function HomeShell({ params }: ScreenProps<'Dashboard'>) {
  const { user } = useAccount();
  // Settled once: the tabs must not change under the provider's thumb.
  const [tabProps] = useState((): TabProps => {
    const toShowNewDashboard2 = params.toShowNewDashboard2 === true || user?.toShowNewDashboard2 === true;
    return {
      params: { ...params, toShowNewDashboard2 },
      mountedAs: toShowNewDashboard2 ? 'Follow-up' : 'Enquiries',
    };
  });
  const { toShowNewDashboard2 = false, routeName: firstTab } = tabProps.params;
  const tabs = toShowNewDashboard2 ? NEW_TABS : CLASSIC_TABS;

  const [isMenuOpen, setMenuOpen] = useState(false);
  const closeMenu = () => setMenuOpen(false);
  const unseenTabs = useUnseenTabs(tabs);
  useEffect(() => inBackground(autoLaunch(), 'Asking what the app was started for'), []);
  useOnFocus(() => inBackground(getCurrency(), 'Loading the currency'));
  useOnFocus(() => inBackground(settleOrderInTheWay(), 'Asking about an open order'));

  return (
    <>
      <View
        style={layout.fill}
        // A touch beside the menu closes it, and still does what it was meant to do.
        onStartShouldSetResponderCapture={() => {
          closeMenu();
          return false;
        }}
      >
        <Tabs.Navigator
          initialRouteName={tabNamed(tabs, firstTab)}
          backBehavior="none"
          screenOptions={screenOptions}
          screenListeners={{ focus: closeMenu }}
          tabBar={({ state, navigation }) => (
            <HomeTabBar
              tabs={tabs}
              state={state}
              navigation={navigation}
              params={params}
              toShowNewDashboard2={toShowNewDashboard2}
              onMenuTabPressed={() => setMenuOpen(true)}
            />
          )}
        >
          {tabs.map((tab) => (
            <Tabs.Screen key={tab.name} name={tab.name}>
              {() => <TabPage tab={tab} tabProps={tabProps} loadsUnseen={unseenTabs.includes(tab)} />}
            </Tabs.Screen>
          ))}
        </Tabs.Navigator>
      </View>
      {isMenuOpen ? <MenuPopup onClose={closeMenu} /> : null}
      <HomePopups />
    </>
  );
}

/** Time for the first tab to draw and to get its first rows. */
const HEAD_START = 500;

/** The tabs that may load without being shown: none at first, so that the first tab is not held up. */
function useUnseenTabs(tabs: HomeTab[]) {
  const [unseenTabs, setUnseenTabs] = useState<HomeTab[]>([]);
  const timers = useTimers();
  useEffect(
    () =>
      timers.after(HEAD_START, async () => {
        // The Menu button opens a pop-up, so the page behind it is hardly ever wanted.
        const wanted = tabs.filter(({ name }) => name !== 'Menu');
        await Promise.allSettled(wanted.map(({ screen }) => loadCode(tabScreens[screen])));
        startTransition(() => setUnseenTabs(wanted));
      }),
    [timers, tabs],
  );
  return unseenTabs;
}

const screenOptions = { headerShown: false, lazy: false, sceneStyle: { backgroundColor: Theme.WHITE_COLOR } };
