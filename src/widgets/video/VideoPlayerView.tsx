import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { showAlert } from '@/platform/dialogs';
import { type VideoControls, VideoSurface, type VideoSurfaceProps } from '@/platform/media/VideoSurface';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { Palette, Shadows, Theme } from '@/theme';
import { IconButton } from '../buttons/IconButton';
import { Spinner } from '../status/Spinner';
import { usePauseWhenCovered } from './usePauseWhenCovered';
import { VideoOverlay } from './VideoOverlay';
import { videoAddress } from './videoTexts';

export type VideoPlayerHandle = {
  /** Leaves the platform's full-screen player when `isFullScreen`, else opens it. */
  handleVideoPress(isFullScreen: boolean): void;
};

type VideoPlayerViewProps = Pick<
  VideoSurfaceProps,
  'fullscreenAutorotate' | 'onFullscreenPlayerDidPresent' | 'onFullscreenPlayerWillDismiss'
> & {
  /** Encoded or not. */
  url: string | undefined;
  /** How it starts; later changes are not followed. */
  paused?: boolean;
  /** The platform's controls in the place of the app's overlay. */
  showControls?: boolean;
  handleLoad?: () => void;
  handleEnd?: () => void;
  /** Called when the provider has read that the video is unavailable. */
  onErrorDismissed?: () => void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<VideoPlayerHandle>;
};

/** A video that fills the room it is given, and is at least 220 points high. */
export function VideoPlayerView({
  url,
  paused: startsPaused = false,
  showControls = false,
  handleLoad,
  handleEnd,
  onErrorDismissed,
  style,
  ref,
  ...surface
}: VideoPlayerViewProps) {
  const address = videoAddress(url);
  const player = useRef<VideoControls>(null);
  usePauseWhenCovered(player);
  const [paused, setPaused] = useState(startsPaused);
  const [muted, setMuted] = useState(false);
  const [duration, setDuration] = useState(0);
  const [elapsed, setElapsed] = useState(0);
  const [isBuffering, setBuffering] = useState(address !== '');
  const [showsOverlay, setShowsOverlay] = useState(true);
  const [failedAddress, setFailedAddress] = useState<string>();

  useImperativeHandle(ref, () => ({
    handleVideoPress(isFullScreen) {
      setShowsOverlay(false);
      player.current?.setFullScreen(!isFullScreen);
    },
  }));

  const hasFailed = address === '' || address === failedAddress;
  const leaveError = useStableCallback(() => onErrorDismissed?.());
  useEffect(() => {
    if (hasFailed) showAlert('Sorry, this video is unavailable.', '', { text: 'Ok', onPress: leaveError });
  }, [hasFailed, leaveError]);

  const play = () => {
    setPaused(false);
    if (hasFailed) setFailedAddress(undefined);
    else player.current?.play();
  };
  const seek = (seconds: number) => {
    setElapsed(seconds);
    player.current?.seek(seconds);
  };
  const onLoad = (seconds: number) => {
    setDuration(Number.isFinite(seconds) ? seconds : 0);
    setElapsed(0);
    handleLoad?.();
  };
  const onEnd = () => {
    setPaused(true);
    setShowsOverlay(true);
    setElapsed(0);
    player.current?.rewind();
    handleEnd?.();
  };

  return (
    <View style={[styles.player, style]}>
      {hasFailed ? null : (
        <VideoSurface
          key={address}
          ref={player}
          url={address}
          startsPaused={paused}
          muted={muted}
          hasNativeControls={showControls}
          onLoad={onLoad}
          onProgress={setElapsed}
          onBuffer={setBuffering}
          onPausedChange={setPaused}
          onEnd={onEnd}
          onError={() => setFailedAddress(address)}
          {...surface}
        />
      )}
      {showControls ? null : (
        <VideoOverlay
          isShown={showsOverlay}
          {...{ elapsed, duration, muted }}
          onToggleMute={() => setMuted(!muted)}
          onSeek={seek}
        />
      )}
      {(paused || hasFailed) && address !== '' ? (
        <IconButton
          icon="play-filled"
          label="Play"
          size={26}
          color={Palette.black}
          onPress={play}
          style={styles.play}
        />
      ) : null}
      {isBuffering && !hasFailed ? <Spinner size={40} style={styles.spinner} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  player: {
    flexGrow: 1,
    minHeight: 220,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: Palette.black,
  },
  play: {
    width: 60,
    height: 60,
    borderRadius: 30,
    backgroundColor: Theme.WHITE_COLOR,
    boxShadow: Shadows.raised,
  },
  spinner: { position: 'absolute', inset: 0, pointerEvents: 'none' },
});
