import { type ReactNode, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { VideoSurfaceProps } from './VideoSurface';

export function VideoSurface({ url, muted, hasNativeControls, ref, ...props }: VideoSurfaceProps): ReactNode {
  const element = useRef<HTMLVideoElement>(null);

  // Refused until the page has been touched, and broken off by a pause or by a file that cannot be read.
  const play = () => void element.current?.play().catch(() => props.onPausedChange(true));
  const start = useEffectEvent(() => props.startsPaused || play());
  const tellOfFullScreen = useEffectEvent(() => {
    if (document.fullscreenElement) props.onFullscreenPlayerDidPresent?.();
    else props.onFullscreenPlayerWillDismiss?.();
  });

  useEffect(() => {
    const video = element.current;
    const listener = () => tellOfFullScreen();
    video?.addEventListener('fullscreenchange', listener);
    start();
    return () => video?.removeEventListener('fullscreenchange', listener);
  }, []);

  useImperativeHandle(ref, () => {
    const seek = (seconds: number) => {
      if (element.current) element.current.currentTime = seconds;
    };
    return {
      play,
      pause: () => element.current?.pause(),
      seek,
      rewind() {
        element.current?.pause();
        seek(0);
      },
      setFullScreen(isFullScreen) {
        const change = isFullScreen ? element.current?.requestFullscreen?.() : document.exitFullscreen?.();
        change?.catch(() => undefined);
      },
    };
  });

  return (
    <video
      ref={element}
      src={url}
      muted={muted}
      controls={hasNativeControls}
      playsInline
      preload="auto"
      onLoadStart={() => props.onBuffer(true)}
      onLoadedMetadata={({ currentTarget }) => props.onLoad(currentTarget.duration)}
      onTimeUpdate={({ currentTarget }) => props.onProgress(currentTarget.currentTime)}
      onWaiting={() => props.onBuffer(true)}
      onCanPlay={() => props.onBuffer(false)}
      onPlaying={() => props.onBuffer(false)}
      onPlay={() => props.onPausedChange(false)}
      onPause={() => props.onPausedChange(true)}
      onEnded={props.onEnd}
      onError={props.onError}
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'contain' }}
    />
  );
}
