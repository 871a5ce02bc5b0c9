import {
  createMaterialTopTabNavigator,
  type MaterialTopTabBarProps,
} from '@react-navigation/material-top-tabs';
import { useNavigationState } from '@react-navigation/native';
import {
  type ComponentType,
  type ReactElement,
  type ReactNode,
  startTransition,
  useCallback,
  useState,
} from 'react';
import { View } from 'react-native';
import { outOfReach } from '@/platform/accessibility/outOfReach';
import { useTimers } from '@/services/clock';
import { useSwiping } from '@/services/hooks/useSwiping';
import { layout } from '@/widgets';

/** What a dashboard gives each of its lists. */
export type TabListProps = {
  /** The parameters of the home screen's own route. */
  params?: { toShowNewDashboard2?: boolean; demoNav?: string };
  /** The first page has arrived or failed. */
  onSettled?: () => void;
};

type Props<Tab extends string> = Omit<TabListProps, 'onSettled'> & {
  tabs: Tab[];
  lists: Record<Tab, ComponentType<TabListProps>>;
  firstTab: Tab | undefined;
  /** The other tabs load once the first has its rows, rather than when they are shown. */
  loadsAhead?: boolean;
  tabBar: (props: MaterialTopTabBarProps) => ReactElement;
};

const Tabs = createMaterialTopTabNavigator();

/** Long enough for the first rows to be painted before the other tabs set to work. */
const HEAD_START = 150;

/** Enquiry lists side by side. A list that has started stays. */
export function ListTabs<Tab extends string>({
  tabs,
  lists,
  firstTab,
  loadsAhead,
  tabBar,
  ...list
}: Props<Tab>) {
  const [loadsUnseen, setLoadsUnseen] = useState(false);
  const timers = useTimers();
  const onSettled = useCallback(
    () => timers.after(HEAD_START, () => startTransition(() => setLoadsUnseen(true))),
    [timers],
  );

  const { isSwiping, swipeProps } = useSwiping();

  return (
    <Tabs.Navigator
      {...swipeProps}
      initialRouteName={firstTab}
      backBehavior="none"
      screenOptions={{ animationEnabled: false }}
      tabBar={tabBar}
    >
      {tabs.map((tab) => {
        const List: ComponentType<TabListProps> = lists[tab];
        return (
          <Tabs.Screen key={tab} name={tab as string}>
            {() => (
              <TabPage tab={tab} loadsUnseen={loadsUnseen} isSwiping={isSwiping}>
                <List {...list} onSettled={loadsAhead ? onSettled : undefined} />
              </TabPage>
            )}
          </Tabs.Screen>
        );
      })}
    </Tabs.Navigator>
  );
}

type TabPageProps = { tab: string; loadsUnseen: boolean; isSwiping: boolean; children: ReactNode };

function TabPage({ tab, loadsUnseen, isSwiping, children }: TabPageProps) {
  const distance = useNavigationState(({ routes, index }) =>
    Math.abs(routes.findIndex(({ name }) => name === tab) - index),
  );
  const [hasStarted, setStarted] = useState(distance === 0);
  if (!hasStarted && (loadsUnseen || distance <= (isSwiping ? 1 : 0))) setStarted(true);

  if (!hasStarted) return null;
  return <View style={[layout.fill, distance > 0 && !isSwiping && outOfReach]}>{children}</View>;
}
