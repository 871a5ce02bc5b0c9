import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { layout, TextBolder, useSettling } from '@/widgets';

type ChosenBarProps = {
  isEmpty: boolean;
  icon?: ReactNode;
  summary: string;
  children: ReactNode;
};

/** Below a list, in one view with it: what is chosen, and the button that goes on with it. */
export function ChosenBar({ isEmpty, icon, summary, children }: ChosenBarProps) {
  // At first it lies over the list: a quick next tap is meant for the row there, and reaches it.
  const settling = useSettling(isEmpty);
  // Once it has gone, rows at the list's end lie lower: a quick next tap must not meet another one.
  if (isEmpty) return settling ? <View style={styles.overList} /> : null;
  return (
    <View testID="chosen" style={[layout.foot, styles.bar, settling && [settling, styles.over]]}>
      {icon}
      <TextBolder aria-live="polite" numberOfLines={3} variant="body" style={layout.fill}>
        {summary}
      </TextBolder>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center' },
  over: { position: 'absolute', bottom: 0, left: 0, right: 0 },
  overList: { position: 'absolute', inset: 0 },
});
