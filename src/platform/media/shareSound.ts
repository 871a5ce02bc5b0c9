import { setAudioModeAsync } from 'expo-audio';

/** Otherwise an iPhone's silent switch mutes recordings, and the chat's chime ends the provider's music. */
export function shareSound() {
  setAudioModeAsync({ playsInSilentMode: true, interruptionMode: 'mixWithOthers' }).catch(() => undefined);
}
