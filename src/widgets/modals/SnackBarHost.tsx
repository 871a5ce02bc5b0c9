import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { dismissSnackBar, type SnackBar, useSnackBar } from '@/services/snackBar';
import { Shadows, Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';
import { Text, TextBolder } from '../text/Text';
import { useClearPlace } from './KeepClear';
import { useIsTopLayer } from './topLayer';

const GROUNDS = { positive: Theme.POSITIVE_COLOR, negative: Theme.NEGETIVE_COLOR, dark: Theme.BLACK_COLOR };

/** Draws the app's one snackbar. The root holds one host and every modal another; the front one draws. */
export function SnackBarHost() {
  const bar = useSnackBar();
  const isInFront = useIsTopLayer('snackBar');
  return bar && isInFront ? <PlacedBar {...bar} /> : null;
}

function PlacedBar(bar: SnackBar) {
  const stage = useRef<View>(null);
  const [stageHeight, setStageHeight] = useState(0);
  const [barHeight, setBarHeight] = useState(0);
  const bottom = useClearPlace(stage, stageHeight, barHeight);
  return (
    <View
      ref={stage}
      collapsable={false}
      style={styles.stage}
      onLayout={(event) => setStageHeight(event.nativeEvent.layout.height)}
    >
      <View
        style={[styles.place, { bottom }]}
        onLayout={(event) => setBarHeight(event.nativeEvent.layout.height)}
      >
        <Bar {...bar} />
      </View>
    </View>
  );
}

function Bar({ action, ...bar }: SnackBar) {
  return (
    // Not live: it was announced when it came, and moves from host to host.
    <View role="alert" aria-live="off" style={[styles.bar, { backgroundColor: GROUNDS[bar.tone] }]}>
      <Text variant="body" tone="white" style={styles.text}>
        {bar.text}
      </Text>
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
  );
}

const styles = StyleSheet.create({
  stage: { position: 'absolute', inset: 0, zIndex: 100, pointerEvents: 'box-none' },
  place: { position: 'absolute', left: 12, right: 12 },
  bar: {
    boxShadow: Shadows.raised,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 10,
  },
  text: { flex: 1, paddingHorizontal: 16, paddingVertical: 13 },
  action: {
    minWidth: 56,
    minHeight: 48,
    paddingHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
