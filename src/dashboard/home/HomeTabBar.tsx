import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { TabActions } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsKeyboardShown } from '@/platform/controls/keyboard';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { StoreActions, store } from '@/services/store/store';
import { Theme } from '@/theme';
import type { HomeParams } from '../routes';
import { FIRST_TAB, type HomeTab, type TabName, tabNamed } from './homeTabs';
import { TabButton } from './TabButton';
import { useTabBadges } from './useTabBadges';

type HomeTabBarProps = Pick<BottomTabBarProps, 'state' | 'navigation'> & {
  tabs: HomeTab[];
  /** The shell's newest parameters. Every navigation to home brings a new record. */
  params: HomeParams;
  toShowNewDashboard2: boolean;
  onMenuTabPressed: () => void;
};

export function HomeTabBar({
  tabs,
  state,
  navigation,
  params,
  toShowNewDashboard2,
  onMenuTabPressed,
}: HomeTabBarProps) {
  const selected = tabs[state.index]?.name ?? FIRST_TAB;
  const { badges, reload } = useTabBadges(toShowNewDashboard2, selected);
  const showBottomTab = !useIsKeyboardShown();

  useLayoutEffect(() => void store.dispatch(StoreActions.updateHeaderLabel(selected)), [selected]);

  const show = useStableCallback((name: TabName) => {
    // `navigate` would also bring home to the front, and so close the screens that were kept above it.
    if (name !== selected) navigation.dispatch(TabActions.jumpTo(name));
  });

  // The parameters that opened the shell have chosen its first tab already.
  const obeyed = useRef(params);
  useEffect(() => {
    if (obeyed.current !== params && params.routeName) show(tabNamed(tabs, params.routeName));
    obeyed.current = params;
  }, [params, tabs, show]);

  const press = (name: TabName, index: number) => {
    if (name === 'Menu') return onMenuTabPressed();
    if (name === 'Follow-up') reload();
    const event = navigation.emit({
      type: 'tabPress',
      target: state.routes[index]?.key,
      canPreventDefault: true,
    });
    if (!event.defaultPrevented) show(name);
  };

  if (!showBottomTab) return null;
  return (
    <View role="tablist" aria-label="Home" style={styles.bar}>
      {tabs.map(({ name, icon, iconSize }, index) => (
        <TabButton
          key={name}
          role="tab"
          name={name}
          icon={icon}
          iconSize={iconSize}
          isSelected={name === selected}
          unread={name === selected ? 0 : badges[name]}
          onPress={() => press(name, index)}
          style={styles.tab}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderTopWidth: 1,
    borderTopColor: Theme.HAIRLINE_COLOR,
    backgroundColor: Theme.WHITE_COLOR,
  },
  tab: { flex: 1 },
});
