import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { Shadows, Theme } from '@/theme';

/**
 * The open list of a drop-down or an autocomplete. It takes room of its own: laid over the page, it
 * would be cut off at the end of a form, and Android would not scroll it outside its parent.
 */
export function DropList({ style, ...props }: ScrollViewProps) {
  return (
    <ScrollView
      nestedScrollEnabled
      keyboardShouldPersistTaps="always"
      {...props}
      style={[styles.list, style]}
    />
  );
}

const styles = StyleSheet.create({
  list: {
    flexGrow: 0,
    maxHeight: 200,
    marginTop: 4,
    borderWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    borderRadius: Theme.BORDER_RADIUS,
    backgroundColor: Theme.WHITE_COLOR,
    boxShadow: Shadows.raised,
  },
});
