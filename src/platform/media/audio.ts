import { createAudioPlayer } from 'expo-audio';
import { shareSound } from './shareSound';

/** An address, or a sound that ships with the app. */
export type SoundSource = string | number;

export type SoundListeners = {
  /** While it plays. */
  onProgress?(seconds: number): void;
  onEnd?(): void;
  onError?(): void;
};

export type Sound = {
  play(): void;
  pause(): void;
  seekTo(seconds: number): void;
  /** Stops it for good. */
  release(): void;
};

shareSound();

/** A paused sound. */
export function loadSound(source: SoundSource, { onProgress, onEnd, onError }: SoundListeners = {}): Sound {
  const player = createAudioPlayer(source, { updateInterval: 250 });
  const updates = player.addListener('playbackStatusUpdate', (status) => {
    if (status.error) onError?.();
    else if (status.didJustFinish) onEnd?.();
    else if (status.playing) onProgress?.(status.currentTime);
  });
  return {
    play() {
      try {
        player.play();
      } catch {
        // An iPhone refuses every sound during a phone call.
        onError?.();
      }
    },
    pause: () => player.pause(),
    seekTo: (seconds) => void player.seekTo(seconds).catch(() => onError?.()),
    release() {
      updates.remove();
      player.pause();
      player.remove();
    },
  };
}
