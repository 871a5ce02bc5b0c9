import { Asset } from 'expo-asset';
import { record } from '../pretend/phoneState';
import type { Sound, SoundListeners, SoundSource } from './audio';

export function loadSound(source: SoundSource, { onProgress, onEnd, onError }: SoundListeners = {}): Sound {
  const address = typeof source === 'string' ? source : Asset.fromModule(source).uri;
  const audio = typeof Audio === 'undefined' ? undefined : new Audio(address);
  const released = new AbortController();
  const { signal } = released;
  audio?.addEventListener('timeupdate', () => audio.paused || onProgress?.(audio.currentTime), { signal });
  audio?.addEventListener('ended', () => onEnd?.(), { signal });
  audio?.addEventListener('error', () => onError?.(), { signal });

  return {
    play() {
      record('played', address);
      // A pause that comes before the sound has started rejects too, and is no failure.
      audio?.play().catch((error: Error) => error.name === 'NotAllowedError' && onError?.());
    },
    pause: () => audio?.pause(),
    seekTo(seconds) {
      if (audio) audio.currentTime = seconds;
    },
    release() {
      released.abort();
      audio?.pause();
    },
  };
}
