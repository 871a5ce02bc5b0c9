import { StyleSheet, View } from 'react-native';
import { Icon, Palette, Shadows, Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';
import { TextBolder } from '../text/Text';

type TabRoute = { key: string; name: string; params?: object };

type PillTabBarProps = {
  state: { index: number; routes: readonly TabRoute[] };
  navigation: {
    emit(event: { type: 'tabPress'; target: string; canPreventDefault: true }): { defaultPrevented: boolean };
    navigate(name: string, params?: object): void;
  };
};

/** The `tabBar` of a top-tab navigator, drawn as a strip of pills. */
export function PillTabBar({ state, navigation }: PillTabBarProps) {
  function press(route: TabRoute, isFocused: boolean) {
    const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
    if (!isFocused && !event.defaultPrevented) navigation.navigate(route.name, route.params);
  }

  return (
    <View style={styles.bar}>
      <View style={styles.line} />
      <View role="tablist" style={styles.strip}>
        {state.routes.map((route, index) => {
          const isFocused = index === state.index;
          const ground = isFocused ? Theme.SECONDARY_COLOR : Theme.OFF_WHITE_COLOR;
          return (
            <Touchable
              key={route.key}
              role="tab"
              label={route.name}
              aria-selected={isFocused}
              onPress={() => press(route, isFocused)}
              style={[styles.pill, { backgroundColor: ground }]}
            >
              <View style={styles.tick}>
                <Icon name="check" size={14} color={ground} />
              </View>
              <TextBolder variant="lead" style={isFocused && styles.focusedName}>
                {route.name}
              </TextBolder>
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { alignItems: 'center', justifyContent: 'center', paddingVertical: 10, paddingHorizontal: 4 },
  line: { position: 'absolute', left: 0, right: 0, height: 1, backgroundColor: Palette.paleBorder },
  strip: {
    boxShadow: Shadows.card,
    maxWidth: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 3,
    padding: 3,
    borderRadius: 25,
    backgroundColor: Theme.WHITE_COLOR,
  },
  pill: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    borderRadius: 22,
  },
  tick: {
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.WHITE_COLOR,
  },
  focusedName: { color: Theme.WHITE_COLOR },
});
