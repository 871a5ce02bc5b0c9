import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isAndroid, isIos } from '@/platform/device';
import { lockOrientation } from '@/platform/orientation';
import { useLoaded } from '@/services/hooks/useLoaded';
import { inBackground } from '@/services/log';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { Palette, Theme } from '@/theme';
import { IconButton, LoadFrame, TextBolder, Touchable } from '@/widgets';
import { type VideoPlayerHandle, VideoPlayerView } from '@/widgets/video/VideoPlayerView';
import { loadRecordingParts } from './api';

export function RecordingsView({ params: { id, recordingUrl, courseTitle } }: ScreenProps<'RecordingsView'>) {
  const close = useCloseScreen();
  const { data, status, message, reload } = useLoaded(async () =>
    id ? loadRecordingParts(id) : [recordingUrl ?? ''],
  );
  const parts = data ?? [];
  const player = useRef<VideoPlayerHandle>(null);
  const [selected, setSelected] = useState(0);
  const [isFullScreen, setFullScreen] = useState(false);
  /** The part that is shown once the full screen has closed. That belongs to one part's player, and cannot outlive it. */
  const next = useRef<number>(undefined);

  const turns = Boolean(id) && status === 'ready';
  useEffect(() => void (turns && inBackground(lockOrientation('landscape'))), [turns]);
  useEffect(() => () => inBackground(lockOrientation('portrait')), []);

  function select(part: number) {
    if (part === selected || part >= parts.length) return;
    if (!isFullScreen) return setSelected(part);
    next.current = part;
    player.current?.handleVideoPress(true);
  }

  function leftFullScreen() {
    setFullScreen(false);
    if (next.current !== undefined) setSelected(next.current);
    else if (isFullScreen && isIos()) close();
    next.current = undefined;
  }

  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <IconButton
          icon={isFullScreen ? 'collapse' : 'expand'}
          label={isFullScreen ? 'Leave full screen' : 'Full screen'}
          color={Theme.WHITE_COLOR}
          onPress={() => player.current?.handleVideoPress(isFullScreen)}
        />
        <TextBolder role="heading" numberOfLines={2} variant="lead" tone="white" style={styles.title}>
          {`${courseTitle ?? ''} Class Recording`}
        </TextBolder>
        <IconButton icon="close" label="Close" color={Theme.WHITE_COLOR} onPress={close} />
      </View>
      <View style={[styles.stage, status === 'failed' && styles.failed]}>
        <LoadFrame status={status} message={message} onRetry={reload}>
          <VideoPlayerView
            ref={player}
            style={styles.player}
            url={parts[selected]}
            showControls={isAndroid() || isFullScreen}
            handleLoad={() => isFullScreen || player.current?.handleVideoPress(false)}
            handleEnd={() => select(selected + 1)}
            onFullscreenPlayerDidPresent={() => setFullScreen(true)}
            onFullscreenPlayerWillDismiss={leftFullScreen}
          />
        </LoadFrame>
      </View>
      {parts.length > 1 ? (
        <ScrollView horizontal role="tablist" style={styles.tiles} contentContainerStyle={styles.tileRow}>
          {parts.map((address, part) => (
            <Touchable
              key={address}
              role="tab"
              aria-selected={part === selected}
              onPress={() => select(part)}
              style={[styles.tile, part === selected && styles.selected]}
            >
              <TextBolder variant="note" tone="white">{`Part ${part + 1}`}</TextBolder>
            </Touchable>
          ))}
        </ScrollView>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Palette.black },
  header: { flexDirection: 'row', alignItems: 'center', padding: Theme.SPACE_SMALL },
  title: { flex: 1, textAlign: 'center' },
  stage: { flex: 1, overflow: 'hidden' },
  failed: { backgroundColor: Theme.WHITE_COLOR },
  // A small phone on its side has less room than the player's usual least height.
  player: { minHeight: 0 },
  tiles: { flexGrow: 0 },
  tileRow: { gap: Theme.SPACE_MEDIUM, padding: Theme.SPACE_MEDIUM },
  tile: {
    minWidth: 56,
    minHeight: 56,
    paddingHorizontal: Theme.SPACE_SMALL,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: Theme.BLACK_COLOR,
  },
  selected: { backgroundColor: Theme.SECONDARY_COLOR },
});
