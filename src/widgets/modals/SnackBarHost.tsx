import { StyleSheet, View } from 'react-native';
import { AboveKeyboard } from '@/platform/controls/keyboard';
import { dismissSnackBar, type SnackBar, useSnackBar } from '@/services/snackBar';
import { Shadows, Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';
import { Text, TextBolder } from '../text/Text';
import { useIsTopLayer } from './topLayer';

const GROUNDS = { positive: Theme.POSITIVE_COLOR, negative: Theme.NEGETIVE_COLOR, dark: Theme.BLACK_COLOR };

/** Draws the app's one snackbar. The root holds one host and every modal another; the front one draws. */
export function SnackBarHost() {
  const bar = useSnackBar();
  const isInFront = useIsTopLayer('snackBar');
  return bar && isInFront ? <Bar {...bar} /> : null;
}

function Bar({ action, ...bar }: SnackBar) {
  return (
    <AboveKeyboard style={styles.stage}>
      {/* Not live: it was announced when it came, and moves from host to host. */}
      <View role="alert" aria-live="off" style={[styles.bar, { backgroundColor: GROUNDS[bar.tone] }]}>
        <View style={styles.text}>
          <Text variant="body" tone="white">
            {bar.text}
          </Text>
          {action?.about ? (
            <Text variant="note" tone="white" numberOfLines={2}>
              {action.about}
            </Text>
          ) : null}
        </View>
        {action ? (
          <Touchable
            style={styles.action}
            onPress={() => {
              dismissSnackBar();
              action.onPress?.();
            }}
          >
            <TextBolder variant="body" style={{ color: action.textColor ?? Theme.WHITE_COLOR }}>
              {action.text}
            </TextBolder>
          </Touchable>
        ) : null}
      </View>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  stage: {
    position: 'absolute',
    inset: 0,
    zIndex: 100,
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
  },
  bar: {
    boxShadow: Shadows.raised,
    marginHorizontal: 12,
    marginBottom: 100,
    pointerEvents: 'box-none',
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 10,
  },
  // A button under it stays within reach.
  text: { flex: 1, paddingHorizontal: 16, paddingVertical: 13, pointerEvents: 'none' },
  action: {
    minWidth: 56,
    minHeight: 48,
    paddingHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
