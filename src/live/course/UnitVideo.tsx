import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { usePress } from '@/platform/controls/press';
import { type VideoControls, VideoSurface } from '@/platform/media/VideoSurface';
import { Theme } from '@/theme';
import { EmptyState, IconButton, LoadFrame, Spinner, Text, Touchable } from '@/widgets';
import { usePauseWhenCovered } from '@/widgets/video/usePauseWhenCovered';
import { playTime } from '@/widgets/video/videoTexts';

const UNAVAILABLE = 'Sorry, this video is unavailable.';

export const VideoUnavailable = () => <EmptyState icon="video" text={UNAVAILABLE} />;

export function UnitVideo({ url }: { url: string }) {
  const player = useRef<VideoControls>(null);
  usePauseWhenCovered(player);
  const [paused, setPaused] = useState(false);
  const [duration, setDuration] = useState(0);
  const [elapsed, setElapsed] = useState(0);
  const [isBuffering, setBuffering] = useState(true);
  const [isFullScreen, setFullScreen] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  if (url === '') return <VideoUnavailable />;
  if (hasFailed) return <LoadFrame status="failed" message={UNAVAILABLE} onRetry={() => setFailed(false)} />;

  const progress = duration > 0 ? Math.min(elapsed / duration, 1) : 0;

  function seek(share: number) {
    setElapsed(share * duration);
    player.current?.seek(share * duration);
  }

  function playOrPause() {
    if (!paused) return player.current?.pause();
    // The last position that a player tells may fall short of the film's end.
    if (duration > 0 && duration - elapsed < 1) seek(0);
    player.current?.play();
  }

  function onEnd() {
    setPaused(true);
    setElapsed(duration);
  }

  return (
    <>
      <View style={styles.picture}>
        <VideoSurface
          ref={player}
          url={url}
          startsPaused={false}
          muted={false}
          hasNativeControls={isFullScreen}
          onLoad={(seconds) => setDuration(Number.isFinite(seconds) ? seconds : 0)}
          onProgress={setElapsed}
          onBuffer={setBuffering}
          onPausedChange={setPaused}
          onEnd={onEnd}
          onError={() => setFailed(true)}
          onFullscreenPlayerDidPresent={() => setFullScreen(true)}
          onFullscreenPlayerWillDismiss={() => setFullScreen(false)}
        />
        {isBuffering ? <Spinner size={30} /> : null}
        <Touchable
          label="Full screen"
          feedback="none"
          onPress={() => player.current?.setFullScreen(true)}
          style={StyleSheet.absoluteFill}
        />
      </View>
      <View style={styles.controls}>
        <IconButton
          icon={paused ? 'play-filled' : 'pause-filled'}
          label={paused ? 'Play' : 'Pause'}
          onPress={playOrPause}
        />
        <ProgressBar progress={progress} onSeek={seek} />
        <Text variant="note" tone="muted" style={styles.time}>
          {playTime(elapsed)}
        </Text>
      </View>
    </>
  );
}

function ProgressBar({ progress, onSeek }: { progress: number; onSeek: (share: number) => void }) {
  const [width, setWidth] = useState(1);
  const seekToTap = usePress(({ nativeEvent }: GestureResponderEvent) =>
    onSeek(Math.min(Math.max(nativeEvent.locationX / width, 0), 1)),
  );
  return (
    <View
      accessible
      role="progressbar"
      aria-label="Played"
      aria-valuenow={Math.round(progress * 100)}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => true}
      onResponderGrant={seekToTap}
      style={styles.bar}
    >
      <View style={styles.track}>
        <View style={[styles.played, { width: `${progress * 100}%` }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // On a wide screen it gives way to the controls below it.
  picture: {
    flexShrink: 1,
    alignSelf: 'center',
    width: '100%',
    aspectRatio: 16 / 9,
    backgroundColor: Theme.DISABLE,
  },
  controls: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Theme.SPACE_MEDIUM,
    paddingRight: Theme.SPACE_MEDIUM,
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
  bar: { flex: 1, maxWidth: 250, height: 44, justifyContent: 'center' },
  track: {
    height: 8,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: Theme.DISABLE,
    pointerEvents: 'none',
  },
  played: { flex: 1, backgroundColor: Theme.SECONDARY_COLOR },
  time: { minWidth: 40, fontVariant: ['tabular-nums'] },
});
