import {
  createMaterialTopTabNavigator,
  type MaterialTopTabBarProps,
} from '@react-navigation/material-top-tabs';
import { useNavigationState } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef } from 'react';
import { Keyboard, View } from 'react-native';
import { outOfReach } from '@/platform/accessibility/outOfReach';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { useSwiping } from '@/services/hooks/useSwiping';
import { layout } from '@/widgets';

type Props = {
  /** By their names, in their order. */
  pages: Record<string, ReactNode>;
  tabBar: (bar: MaterialTopTabBarProps) => ReactNode;
  /** The page to show: at first, and again whenever this is another record. */
  wanted?: { name: string };
};

const Tabs = createMaterialTopTabNavigator();

/** Pages side by side, all of which load at once. */
export function SwipedTabs({ pages, tabBar, wanted }: Props) {
  const { isSwiping, swipeProps } = useSwiping();

  return (
    <Tabs.Navigator
      {...swipeProps}
      initialRouteName={wanted?.name}
      backBehavior="none"
      screenOptions={{ animationEnabled: false }}
      tabBar={tabBar}
    >
      {Object.entries(pages).map(([name, page]) => (
        <Tabs.Screen key={name} name={name}>
          {({ navigation }) => (
            <Page name={name} isSwiping={isSwiping} wanted={wanted} select={() => navigation.jumpTo(name)}>
              {page}
            </Page>
          )}
        </Tabs.Screen>
      ))}
    </Tabs.Navigator>
  );
}

type PageProps = Pick<Props, 'wanted'> & {
  name: string;
  isSwiping: boolean;
  select: () => void;
  children: ReactNode;
};

function Page({ name, isSwiping, wanted, select, children }: PageProps) {
  const isSelected = useNavigationState(({ routes, index }) => routes[index]?.name === name);
  useAfterChange(wanted, () => wanted?.name === name && select());
  useAfterChange(isSelected, () => isSelected || Keyboard.dismiss());
  return <View style={[layout.screen, !isSelected && !isSwiping && outOfReach]}>{children}</View>;
}

function useAfterChange(value: unknown, action: () => unknown) {
  const act = useStableCallback(action);
  const seen = useRef(value);
  useEffect(() => {
    if (seen.current !== value) act();
    seen.current = value;
  }, [value, act]);
}
