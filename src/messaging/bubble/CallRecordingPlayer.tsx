import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useScreenSize } from '@/platform/device';
import { loadSound, type Sound } from '@/platform/media/audio';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { validateUrl } from '@/services/network/SafeLink';
import { showToast } from '@/services/showToast';
import { Icon, Theme } from '@/theme';
import { Text, TextBolder } from '@/widgets';
import { playTime } from '@/widgets/video/videoTexts';
import { AudioBar } from './AudioBar';
import { bubbleStyles } from './bubbleStyles';

type CallRecordingPlayerProps = {
  url?: string | null;
  label?: string;
  /** Seconds. */
  duration?: number | string | null;
  /** Without it the call is only summed up. */
  showCallRecordings?: boolean;
};

/** One connected phone call. */
export function CallRecordingPlayer({ url, label, duration, showCallRecordings }: CallRecordingPlayerProps) {
  const length = Math.max(0, Math.floor(Number(duration)) || 0);
  const address = validateUrl(url);
  if (showCallRecordings && address)
    return <Playback key={address} address={address} label={label} length={length} />;
  return (
    <View style={bubbleStyles.column}>
      <View style={bubbleStyles.row}>
        <Icon name="phone-filled" size={18} color={Theme.MEDIUM_TXT_COLOR} />
        <TextBolder style={bubbleStyles.text}>{label}</TextBolder>
      </View>
      <View style={[bubbleStyles.row, styles.summary]}>
        <Text style={[bubbleStyles.detail, styles.words]}>Call connected</Text>
        <Text style={[bubbleStyles.detail, styles.time]}>{playTime(length)}</Text>
      </View>
    </View>
  );
}

/** Pauses the recording that plays: two at once could not be understood. */
let pauseCurrent: (() => void) | undefined;

function Playback({ address, label, length }: { address: string; label?: string; length: number }) {
  const { width } = useScreenSize();
  const [isPlaying, setPlaying] = useState(false);
  const [position, setPosition] = useState(0);
  // Loaded at the first play, so that scrolling past a call fetches no recording.
  const sound = useRef<Sound>(undefined);
  const pause = useStableCallback(() => {
    sound.current?.pause();
    setPlaying(false);
  });
  useEffect(
    () => () => {
      sound.current?.release();
      if (pauseCurrent === pause) pauseCurrent = undefined;
    },
    [pause],
  );

  function stop() {
    sound.current?.release();
    sound.current = undefined;
    setPlaying(false);
    setPosition(0);
  }

  function onError() {
    stop();
    showToast('This recording could not be played');
  }

  function play() {
    if (pauseCurrent !== pause) pauseCurrent?.();
    pauseCurrent = pause;
    if (!sound.current) {
      sound.current = loadSound(address, { onProgress: setPosition, onEnd: stop, onError });
      if (position > 0) sound.current.seekTo(position);
    }
    setPlaying(true);
    sound.current.play();
  }

  function seek(seconds: number) {
    sound.current?.seekTo(seconds);
    setPosition(seconds);
  }

  return (
    <View style={[styles.playback, { width: width - 150 + PLAY_BUTTON }]}>
      <AudioBar
        isPlaying={isPlaying}
        position={position}
        length={length}
        onToggle={isPlaying ? pause : play}
        onSeek={seek}
      />
      <View style={[bubbleStyles.row, styles.captions]}>
        <Text style={[bubbleStyles.detail, styles.words]}>{label}</Text>
        <Text style={[bubbleStyles.detail, styles.time]}>{playTime(position > 0 ? position : length)}</Text>
      </View>
    </View>
  );
}

const PLAY_BUTTON = 36;

const styles = StyleSheet.create({
  summary: { paddingLeft: 26 },
  words: { textTransform: 'capitalize' },
  time: { flexShrink: 0 },
  playback: { maxWidth: '100%', marginTop: -6 },
  captions: {
    justifyContent: 'space-between',
    marginTop: -10,
    paddingLeft: PLAY_BUTTON,
    pointerEvents: 'none',
  },
});
