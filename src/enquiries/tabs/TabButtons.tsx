import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Theme } from '@/theme';
import { Badge, TextBolder, Touchable } from '@/widgets';

type Props = Pick<MaterialTopTabBarProps, 'state' | 'navigation'> & {
  unreadCountOf: (tab: string) => number;
  labelOf?: (tab: string) => string;
};

/**
 * The tabs as one segmented control. Where the names need more than the row, they are written smaller; where even
 * that is too much, it scrolls.
 */
export function TabButtons({
  state: { routes, index: focused },
  navigation,
  unreadCountOf,
  labelOf = (tab) => tab,
}: Props) {
  const [room, setRoom] = useState(0);
  const [needed, setNeeded] = useState(0);
  const [isTight, setTight] = useState(false);
  // Keeps the name below its badge, which grows with the phone's letters up to 1.4 times.
  const paddingTop = 14 * Math.min(useWindowDimensions().fontScale, 1.4);
  const overflow = room > 0 ? Math.floor(needed - room) : 0;
  if (overflow > 0 && !isTight) setTight(true);

  const strip = useRef<ScrollView>(null);
  const x = (Math.max(0, overflow) * focused) / Math.max(1, routes.length - 1);
  useEffect(() => void strip.current?.scrollTo({ x }), [x]);

  return (
    <ScrollView
      ref={strip}
      horizontal
      alwaysBounceHorizontal={false}
      showsHorizontalScrollIndicator={false}
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
      onContentSizeChange={setNeeded}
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
              label={count > 0 ? `${labelOf(name)}, ${count} unread` : labelOf(name)}
              aria-selected={isFocused}
              style={[
                styles.tab,
                { paddingTop },
                isTight && styles.tightTab,
                index > 0 && styles.afterTab,
                isFocused && styles.focusedTab,
              ]}
              onPress={() => {
                const press = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
                if (!isFocused && !press.defaultPrevented) navigation.navigate(name, params);
              }}
            >
              <TextBolder
                variant={isTight ? 'caption' : 'note'}
                style={[styles.label, isFocused && styles.focusedLabel]}
              >
                {labelOf(name)}
              </TextBolder>
              <Badge count={count} color={Theme.ORANGE_COLOR} style={styles.badge} />
            </Touchable>
          );
        })}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingLeft: Theme.SPACE_MEDIUM },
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
    paddingBottom: 8,
    paddingHorizontal: 8,
    backgroundColor: Theme.WHITE_COLOR,
  },
  afterTab: { borderLeftWidth: 1, borderColor: Theme.HAIRLINE_COLOR },
  focusedTab: { backgroundColor: Theme.PRIMARY_COLOR },
  label: { lineHeight: 22, color: Theme.LIGHT_TXT_COLOR },
  tightTab: { paddingHorizontal: Theme.SPACE_SMALL },
  badge: { position: 'absolute', top: 1, right: 1 },
  focusedLabel: { color: Theme.WHITE_COLOR },
});
