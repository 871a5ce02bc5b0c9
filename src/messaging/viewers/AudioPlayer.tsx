import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { showAlert } from '@/platform/dialogs';
import { type VideoControls, VideoSurface } from '@/platform/media/VideoSurface';
import { shade, Theme } from '@/theme';
import { EmptyState, Text } from '@/widgets';
import { usePauseWhenCovered } from '@/widgets/video/usePauseWhenCovered';
import { playTime } from '@/widgets/video/videoTexts';
import { AudioBar } from '../bubble/AudioBar';

/** Plays at once. It uses the video player, which tells a file's length and sounds in spite of the silent switch. */
export function AudioPlayer({ url }: { url: string }) {
  const player = useRef<VideoControls>(null);
  usePauseWhenCovered(player);
  const [paused, setPaused] = useState(false);
  const [duration, setDuration] = useState(0);
  const [elapsed, setElapsed] = useState(0);

  function toggle() {
    if (paused) player.current?.play();
    else player.current?.pause();
    setPaused(!paused);
  }

  function seek(seconds: number) {
    if (duration === 0) return;
    player.current?.seek(Math.round(seconds));
    setElapsed(Math.round(seconds));
  }

  function returnToStart() {
    player.current?.rewind();
    setPaused(true);
    setElapsed(0);
  }

  function tellError() {
    setPaused(true);
    showAlert('Sorry, this video is unavailable.', '', { text: 'Ok' });
  }

  return (
    <>
      <View aria-hidden style={styles.unseen}>
        <VideoSurface
          ref={player}
          url={url}
          startsPaused={false}
          muted={false}
          hasNativeControls={false}
          onLoad={(seconds) => setDuration(Number.isFinite(seconds) ? seconds : 0)}
          onProgress={setElapsed}
          onBuffer={() => {}}
          onPausedChange={setPaused}
          onEnd={returnToStart}
          onError={tellError}
        />
      </View>
      <EmptyState icon="audio" />
      <View style={styles.bar}>
        <View style={styles.controls}>
          <AudioBar
            isOnDark
            isPlaying={!paused}
            position={elapsed}
            length={duration}
            onToggle={toggle}
            onSeek={seek}
          />
        </View>
        <Text variant="body" tone="white" style={styles.time}>
          {playTime(elapsed)}
        </Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 1, height: 1, opacity: 0 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Theme.SPACE_LARGE,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_MEDIUM,
    backgroundColor: shade(0.75),
  },
  controls: { flexShrink: 1, width: 286 },
  time: { minWidth: 36, textAlign: 'right' },
});
