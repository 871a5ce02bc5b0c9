import { StyleSheet, View } from 'react-native';
import { dismissSnackBar, useSnackBar } from '@/services/snackBar';
import { Shadows, Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';
import { Text, TextBolder } from '../text/Text';
import { useIsTopLayer } from './topLayer';

const GROUNDS = { positive: Theme.POSITIVE_COLOR, negative: Theme.NEGETIVE_COLOR, dark: Theme.BLACK_COLOR };

/** Draws the app's one snackbar. The root holds one host and every modal another; the front one draws. */
export function SnackBarHost() {
  const bar = useSnackBar();
  const isInFront = useIsTopLayer('snackBar');
  if (!bar || !isInFront) return null;

  const { action } = bar;
  return (
    // Not live: it was announced when it came, and moves from host to host.
    <View role="alert" aria-live="off" style={[styles.bar, { backgroundColor: GROUNDS[bar.tone] }]}>
      <Text style={styles.text}>{bar.text}</Text>
      {action ? (
        <Touchable
          style={styles.action}
          onPress={() => {
            dismissSnackBar();
            action.onPress?.();
          }}
        >
          <TextBolder style={[styles.actionText, { color: action.textColor ?? Theme.WHITE_COLOR }]}>
            {action.text}
          </TextBolder>
        </Touchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    boxShadow: Shadows.raised,
    position: 'absolute',
    left: 12,
    right: 12,
    bottom: 100,
    zIndex: 100,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 10,
  },
  text: { flex: 1, marginBottom: 0, paddingHorizontal: 16, paddingVertical: 13, color: Theme.WHITE_COLOR },
  action: {
    minWidth: 56,
    minHeight: 48,
    paddingHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
  actionText: { marginBottom: 0 },
});
