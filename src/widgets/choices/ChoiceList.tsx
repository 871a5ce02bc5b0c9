import { type ReactNode, type Ref, useReducer } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export type ChoiceListProps = {
  /** With `flexDirection` "row" the choices stand side by side. */
  style?: StyleProp<ViewStyle>;
  /** What a screen reader calls the group. */
  label?: string;
  refName?: Ref<View>;
};

/** The frame of a group of choices. A column scrolls when its host gives it too little room; a row wraps. */
export function ChoiceList({
  role,
  style,
  label,
  refName,
  children,
}: ChoiceListProps & { role: 'group' | 'radiogroup'; children: ReactNode }) {
  const isRow = runsInRow(style);
  return (
    <View ref={refName} role={role} aria-label={label} style={[styles.list, isRow && styles.row, style]}>
      {isRow ? (
        children
      ) : (
        <ScrollView nestedScrollEnabled alwaysBounceVertical={false} keyboardShouldPersistTaps="handled">
          {children}
        </ScrollView>
      )}
    </View>
  );
}

export function runsInRow(style: ChoiceListProps['style']) {
  return StyleSheet.flatten(style)?.flexDirection === 'row';
}

/** Groups change the host's records in place, which React cannot see by itself. */
export function useRedraw() {
  return useReducer((draws: number) => draws + 1, 0)[1];
}

const styles = StyleSheet.create({
  list: { flexShrink: 1 },
  row: { flexWrap: 'wrap', columnGap: 20 },
});
