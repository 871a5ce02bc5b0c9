import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useNavigationState } from '@react-navigation/native';
import { startTransition, useCallback, useEffect, useState } from 'react';
import { type Animated, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { outOfReach } from '@/platform/controls/outOfReach';
import { useAccount } from '@/services/account/storedAccount';
import { useTimers } from '@/services/clock';
import { NavigationService } from '@/services/navigation/NavigationService';
import { useOnFocus } from '@/services/navigation/screenHooks';
import { type AppState, StoreActions, store } from '@/services/store/store';
import { NotBuiltYet, SpinnerWithLabel } from '@/widgets';
import { DashboardHeaderBar } from '@/widgets/header/DashboardHeaderBar';
import { useRestoredFilter } from './filter/appliedFilter';
import { EnquiryList, type EnquiryListProps } from './list/EnquiryList';
import {
  AllEnquiryList,
  ContactedEnquiryList,
  type ListSettings,
  NewEnquiryList,
  StarredEnquiryList,
} from './list/listSettings';
import { EnquiryTabBar } from './tabs/EnquiryTabBar';
import { firstTabOf, type TabName, tabSetOf } from './tabs/tabSets';

export type EnquiryDashboardProps = {
  /** The home tab that holds it. */
  mountedAs: 'Enquiries' | 'Follow-up';
  /** The parameters of the home screen's own route. */
  params?: { toShowNewDashboard2?: boolean };
  scrollY?: Animated.Value;
  /** The name of the tab to open first. */
  childNav?: string;
};

/** The provider's enquiry lists as top tabs. */
export function EnquiryDashboard(props: EnquiryDashboardProps) {
  const isFilterRestored = useRestoredFilter();
  useEffect(() => NavigationService.showLiveClassPopup(), []);
  useOnFocus(() => store.dispatch(StoreActions.refreshFreeTutorComponent(false)));

  return (
    <View style={styles.page}>
      <DashboardHeaderBar />
      {isFilterRestored ? (
        <EnquiryTabs {...props} />
      ) : (
        <SpinnerWithLabel label="Please wait... Loading Your Dashboard" />
      )}
    </View>
  );
}

const Tabs = createMaterialTopTabNavigator();

/** A text names a list that the app does not have yet. */
const TAB_LISTS: Record<TabName, ListSettings | string> = {
  All: AllEnquiryList,
  New: NewEnquiryList,
  Contacted: ContactedEnquiryList,
  Demos: 'DemoEnquiryList',
  Payments: 'PaymentRequestedEnquiryList',
  Starred: StarredEnquiryList,
};

/** Long enough for the first rows to be painted before the other tabs set to work. */
const HEAD_START = 150;
/** The pages glide on for a moment after the finger has lifted. */
const SWIPE_RUN_OUT = 500;

function EnquiryTabs({ mountedAs, params, scrollY, childNav }: EnquiryDashboardProps) {
  const { isTransactionTutor } = useAccount();
  const isAutoAppliedOn = useSelector(
    ({ filter }: AppState) => filter.enquiryCountsObject.autoAppliedOn === true,
  );
  const isFollowUp = mountedAs === 'Follow-up';
  const tabs = tabSetOf({ isAutoAppliedOn, isTransactionTutor, isFollowUp });

  const [loadsUnseen, setLoadsUnseen] = useState(false);
  const timers = useTimers();
  const onSettled = useCallback(
    () => timers.after(HEAD_START, () => startTransition(() => setLoadsUnseen(true))),
    [timers],
  );

  const [isSwiping, setSwiping] = useState(false);
  const swipeTimers = useTimers();
  const swipeStart = () => {
    swipeTimers.cancelAll();
    setSwiping(true);
    setLoadsUnseen(true);
  };
  const swipeEnd = () => swipeTimers.after(SWIPE_RUN_OUT, () => setSwiping(false));

  return (
    <Tabs.Navigator
      initialRouteName={firstTabOf(tabs, isFollowUp, childNav)}
      backBehavior="none"
      screenOptions={{ animationEnabled: false }}
      screenListeners={{ swipeStart, swipeEnd }}
      tabBar={({ state, navigation }) => (
        <EnquiryTabBar state={state} navigation={navigation} showMenuOptionForNew={isFollowUp} />
      )}
    >
      {tabs.map((tab) => (
        <Tabs.Screen key={tab} name={tab}>
          {() => (
            <TabPage
              tab={tab}
              loadsUnseen={loadsUnseen}
              isSwiping={isSwiping}
              isNewHome={params?.toShowNewDashboard2}
              scrollY={scrollY}
              onSettled={onSettled}
            />
          )}
        </Tabs.Screen>
      ))}
    </Tabs.Navigator>
  );
}

type TabPageProps = Omit<EnquiryListProps, 'settings'> & {
  tab: TabName;
  loadsUnseen: boolean;
  isSwiping: boolean;
};

function TabPage({ tab, loadsUnseen, isSwiping, ...list }: TabPageProps) {
  const isSelected = useNavigationState(({ routes, index }) => routes[index]?.name === tab);
  const [wasSelected, setWasSelected] = useState(isSelected);
  if (isSelected && !wasSelected) setWasSelected(true);

  const settings = TAB_LISTS[tab];
  if (!wasSelected && !loadsUnseen) return null;
  return (
    <View style={[styles.page, !isSelected && !isSwiping && outOfReach]}>
      {typeof settings === 'string' ? (
        <NotBuiltYet name={settings} />
      ) : (
        <EnquiryList settings={settings} {...list} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
