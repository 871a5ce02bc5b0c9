import { useEffect, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { usePress } from '@/platform/controls/press';
import { shade, Theme, veil } from '@/theme';
import { IconButton } from '../buttons/IconButton';
import { Text } from '../text/Text';
import { playTime } from './videoTexts';

type VideoOverlayProps = {
  isShown: boolean;
  elapsed: number;
  duration: number;
  muted: boolean;
  onToggleMute: () => void;
  onSeek: (seconds: number) => void;
};

const HIDDEN_OFFSET = 80;
const SLIDE_TIME = 300;
const SEEK_STEP = 5;
const STEP_DIRECTIONS: Record<string, number> = { increment: 1, ArrowRight: 1, decrement: -1, ArrowLeft: -1 };

/** The app's own controls at the foot of a video: time, mute and a bar that seeks. */
export function VideoOverlay({ isShown, elapsed, duration, muted, onToggleMute, onSeek }: VideoOverlayProps) {
  const [offset] = useState(() => new Animated.Value(0));
  const barWidth = useRef(0);

  useEffect(() => {
    const toValue = isShown ? 0 : HIDDEN_OFFSET;
    const slide = Animated.timing(offset, { toValue, duration: SLIDE_TIME, useNativeDriver: false });
    slide.start();
    return () => slide.stop();
  }, [offset, isShown]);

  const seek = (seconds: number) => onSeek(Math.min(Math.max(seconds, 0), duration));
  const seekToTap = usePress(({ nativeEvent }: GestureResponderEvent) => {
    if (barWidth.current > 0) seek((nativeEvent.locationX / barWidth.current) * duration);
  });
  const step = (name: string) => STEP_DIRECTIONS[name] && seek(elapsed + STEP_DIRECTIONS[name] * SEEK_STEP);
  const arrowKeys = { onKeyDown: ({ key }: { key: string }) => step(key) };

  const opacity = offset.interpolate({ inputRange: [0, HIDDEN_OFFSET], outputRange: [1, 0] });
  const time = `${playTime(elapsed)}/${playTime(duration)}`;
  return (
    <Animated.View
      aria-hidden={!isShown}
      style={[
        styles.overlay,
        !isShown && styles.untouchable,
        { opacity, transform: [{ translateY: offset }] },
      ]}
    >
      <View style={styles.row}>
        <Text maxFontSizeMultiplier={1.3} style={styles.time}>
          {time}
        </Text>
        <IconButton
          icon={muted ? 'speaker-off' : 'speaker'}
          label={muted ? 'Unmute' : 'Mute'}
          size={20}
          color={Theme.WHITE_COLOR}
          onPress={onToggleMute}
          disabled={!isShown}
          style={styles.mute}
        />
      </View>
      <View style={styles.band}>
        <View
          accessible
          role="slider"
          tabIndex={isShown ? 0 : -1}
          aria-label="Position in the video"
          aria-valuemin={0}
          aria-valuemax={Math.floor(duration)}
          aria-valuenow={Math.floor(elapsed)}
          aria-valuetext={time}
          accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
          onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName)}
          {...arrowKeys}
          onLayout={({ nativeEvent }) => (barWidth.current = nativeEvent.layout.width)}
          onStartShouldSetResponder={() => true}
          onResponderRelease={seekToTap}
          style={styles.touchArea}
        >
          <View style={[styles.track, styles.untouchable]}>
            <View style={[styles.played, { width: `${duration ? (100 * elapsed) / duration : 0}%` }]} />
          </View>
        </View>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  overlay: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  untouchable: { pointerEvents: 'none' },
  row: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between', paddingLeft: 10 },
  time: {
    marginBottom: 6,
    paddingHorizontal: 8,
    borderRadius: 11,
    backgroundColor: shade(0.5),
    color: Theme.WHITE_COLOR,
    fontVariant: ['tabular-nums'],
  },
  mute: { backgroundColor: shade(0.5), margin: 6 },
  band: { paddingHorizontal: 10, backgroundColor: shade(0.5) },
  touchArea: { height: 48, justifyContent: 'center', cursor: 'pointer' },
  track: { height: 2, overflow: 'hidden', backgroundColor: veil(0.5) },
  played: { height: 2, backgroundColor: Theme.WHITE_COLOR },
});
