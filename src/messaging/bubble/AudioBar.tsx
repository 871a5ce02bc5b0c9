import { useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { Pressable } from '@/platform/controls/press';
import { Palette, shade, Theme, veil } from '@/theme';
import { IconButton } from '@/widgets';

/** Times are seconds. */
type AudioBarProps = {
  isPlaying: boolean;
  position: number;
  length: number;
  onToggle: () => void;
  onSeek: (position: number) => void;
  /** Larger and white, for a dark bar. */
  isOnDark?: boolean;
};

const STEP = 5;
const STEPS = [{ name: 'increment' }, { name: 'decrement' }];

/** Play or pause, and a line that shows and sets the position. */
export function AudioBar({ isPlaying, position, length, onToggle, onSeek, isOnDark }: AudioBarProps) {
  const track = useRef<View>(null);
  const share = length > 0 ? Math.min(1, position / length) : 0;
  const seekTo = (seconds: number) => onSeek(Math.max(0, Math.min(length, seconds || 0)));

  function seekToPress({ nativeEvent: { pageX } }: GestureResponderEvent) {
    track.current?.measureInWindow((left, _top, width) => seekTo(((pageX - left) / width) * length));
  }

  return (
    <View style={styles.row}>
      <IconButton
        icon={isPlaying ? 'pause-filled' : 'play-filled'}
        label={isPlaying ? 'Pause' : 'Play'}
        size={isOnDark ? 30 : 24}
        color={isOnDark ? Theme.WHITE_COLOR : Palette.audioButton}
        style={styles.button}
        onPress={onToggle}
      />
      <Pressable
        ref={track}
        role="slider"
        aria-label="Position"
        aria-valuemin={0}
        aria-valuemax={length}
        aria-valuenow={Math.floor(position)}
        accessibilityActions={STEPS}
        onAccessibilityAction={({ nativeEvent }) =>
          seekTo(position + (nativeEvent.actionName === 'increment' ? STEP : -STEP))
        }
        style={styles.track}
        onPress={seekToPress}
      >
        <View style={[styles.line, isOnDark && styles.thickLine]}>
          <View style={[styles.played, { width: `${share * 100}%` }]} />
        </View>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  button: { marginLeft: -8 },
  track: { flex: 1, minHeight: 44, justifyContent: 'center' },
  line: { height: 3, borderRadius: 2, backgroundColor: shade(0.16) },
  thickLine: { height: 20, backgroundColor: veil(0.35) },
  played: { height: '100%', borderRadius: 2, backgroundColor: Theme.SECONDARY_COLOR },
});
