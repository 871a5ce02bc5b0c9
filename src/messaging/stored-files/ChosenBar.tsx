import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Shadows, Theme } from '@/theme';
import { TextBolder, useSettling } from '@/widgets';

type ChosenBarProps = {
  isEmpty: boolean;
  icon?: ReactNode;
  summary: string;
  children: ReactNode;
  /** Told the height that the list is to leave free at its end. */
  onCover: (height: number) => void;
};

/** Over the foot of a list: what is chosen, and the button that goes on with it. */
export function ChosenBar({ isEmpty, icon, summary, children, onCover }: ChosenBarProps) {
  // A quick next tap is meant for the row that the bar has just covered, and reaches it.
  const settling = useSettling(isEmpty);
  if (isEmpty) return null;
  return (
    <View
      testID="chosen"
      onLayout={({ nativeEvent }) => onCover(nativeEvent.layout.height)}
      style={[styles.bar, settling]}
    >
      {icon}
      <TextBolder aria-live="polite" numberOfLines={3} variant="body" style={styles.summary}>
        {summary}
      </TextBolder>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_MEDIUM,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_MEDIUM,
    boxShadow: Shadows.raised,
    backgroundColor: Theme.WHITE_COLOR,
  },
  summary: { flex: 1 },
});
