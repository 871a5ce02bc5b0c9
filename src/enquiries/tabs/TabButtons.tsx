import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { Badge, TextBolder, Touchable } from '@/widgets';

type Props = Pick<MaterialTopTabBarProps, 'state' | 'navigation'> & {
  unreadCountOf: (tab: string) => number;
};

/** The tabs as one segmented control. Where names and badges need more than the row, it scrolls. */
export function TabButtons({ state: { routes, index: focused }, navigation, unreadCountOf }: Props) {
  const strip = useRef<ScrollView>(null);
  const overflow = useRef({ content: 0, room: 0 }).current;
  const share = focused / Math.max(1, routes.length - 1);
  useEffect(() => {
    strip.current?.scrollTo({ x: share * Math.max(0, overflow.content - overflow.room) });
  }, [share, overflow]);

  return (
    <ScrollView
      ref={strip}
      horizontal
      alwaysBounceHorizontal={false}
      showsHorizontalScrollIndicator={false}
      onLayout={({ nativeEvent }) => Object.assign(overflow, { room: nativeEvent.layout.width })}
      onContentSizeChange={(content) => Object.assign(overflow, { content })}
      contentContainerStyle={styles.content}
    >
      <View role="tablist" aria-label="Enquiry lists" style={styles.control}>
        {routes.map(({ key, name, params }, index) => {
          const isFocused = index === focused;
          const count = unreadCountOf(name);
          return (
            <Touchable
              key={key}
              role="tab"
              label={count > 0 ? `${name}, ${count} unread` : name}
              aria-selected={isFocused}
              style={[styles.tab, index > 0 && styles.afterTab, isFocused && styles.focusedTab]}
              onPress={() => {
                const press = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
                if (!isFocused && !press.defaultPrevented) navigation.navigate(name, params);
              }}
            >
              <TextBolder style={[styles.label, isFocused && styles.focusedLabel]}>{name}</TextBolder>
              <Badge count={count} color={Theme.ORANGE_COLOR} />
            </Touchable>
          );
        })}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingLeft: Theme.INPUT_PADDING },
  control: {
    flexGrow: 1,
    flexDirection: 'row',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    borderRadius: 10,
  },
  tab: {
    minWidth: 44,
    minHeight: 44,
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    paddingHorizontal: Theme.SPACE_SMALL,
    backgroundColor: Theme.WHITE_COLOR,
  },
  afterTab: { borderLeftWidth: 1, borderColor: Theme.HAIRLINE_COLOR },
  focusedTab: { backgroundColor: Theme.PRIMARY_COLOR },
  label: { marginBottom: 0, fontSize: 13, color: Theme.LIGHT_TXT_COLOR },
  focusedLabel: { color: Theme.WHITE_COLOR },
});
