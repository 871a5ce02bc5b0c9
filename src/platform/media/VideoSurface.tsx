import { useEventListener } from 'expo';
import * as ScreenOrientation from 'expo-screen-orientation';
import { useVideoPlayer, VideoView } from 'expo-video';
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { isIos } from '../device';
import { shareSound } from './shareSound';

export type VideoControls = {
  play(): void;
  pause(): void;
  /** Pauses on the first frame. */
  rewind(): void;
  seek(seconds: number): void;
  /** Where the platform refuses, the video stays as it is. */
  setFullScreen(isFullScreen: boolean): void;
};

export type VideoSurfaceProps = {
  /** Taken as it is. For another video, give the surface another `key`. */
  url: string;
  startsPaused: boolean;
  muted: boolean;
  hasNativeControls: boolean;
  /** Lets the whole app turn with the phone for as long as the video shows. */
  fullscreenAutorotate?: boolean;
  onLoad: (duration: number) => void;
  onProgress: (seconds: number) => void;
  onBuffer: (isBuffering: boolean) => void;
  /** Whoever caused it: the native controls, a phone call, a browser that forbids playing unasked. */
  onPausedChange: (isPaused: boolean) => void;
  onEnd: () => void;
  onError: () => void;
  onFullscreenPlayerDidPresent?: () => void;
  onFullscreenPlayerWillDismiss?: () => void;
  ref?: Ref<VideoControls>;
};

/** The platform's player, letterboxed over its whole parent. It sounds in spite of the silent switch. */
export function VideoSurface({
  url,
  muted,
  fullscreenAutorotate,
  ref,
  ...props
}: VideoSurfaceProps): ReactNode {
  const view = useRef<VideoView>(null);
  const player = useVideoPlayer(url, (created) => {
    created.timeUpdateEventInterval = 0.25;
    if (!props.startsPaused) created.play();
  });

  // A film that is closed while it plays would keep an iPhone's sound to itself. On an older Android phone this would
  // turn a call's loudspeaker on.
  useEffect(() => (isIos() ? shareSound : undefined), []);

  useEffect(() => {
    player.muted = muted;
  }, [player, muted]);

  useEffect(() => {
    if (!fullscreenAutorotate) return;
    ScreenOrientation.unlockAsync().catch(ignore);
    return () =>
      void ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.PORTRAIT_UP).catch(ignore);
  }, [fullscreenAutorotate]);

  useEventListener(player, 'sourceLoad', ({ duration }) => props.onLoad(duration));
  useEventListener(player, 'timeUpdate', ({ currentTime }) => props.onProgress(currentTime));
  useEventListener(player, 'playToEnd', props.onEnd);
  useEventListener(player, 'statusChange', ({ status }) => {
    props.onBuffer(status === 'loading');
    if (status === 'error') props.onError();
  });
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    // A player that waits for data is not playing either, but goes on by itself.
    if (isPlaying || player.status !== 'loading') props.onPausedChange(!isPlaying);
  });

  useImperativeHandle(ref, () => ({
    play: () => player.play(),
    pause: () => player.pause(),
    rewind() {
      player.pause();
      player.currentTime = 0;
    },
    seek(seconds) {
      player.currentTime = seconds;
    },
    setFullScreen(isFullScreen) {
      (isFullScreen ? view.current?.enterFullscreen() : view.current?.exitFullscreen())?.catch(ignore);
    },
  }));

  return (
    <VideoView
      ref={view}
      player={player}
      nativeControls={props.hasNativeControls}
      contentFit="contain"
      fullscreenOptions={{ enable: true }}
      onFullscreenEnter={props.onFullscreenPlayerDidPresent}
      onFullscreenExit={props.onFullscreenPlayerWillDismiss}
      style={StyleSheet.absoluteFill}
    />
  );
}

function ignore() {}
