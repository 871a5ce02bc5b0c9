import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/services/navigation/routes';
import { useBackPress, useCloseScreen } from '@/services/navigation/screenHooks';
import { Palette, shade, Theme } from '@/theme';
import { IconButton } from '../buttons/IconButton';
import { TextBolder } from '../text/Text';
import { type VideoPlayerHandle, VideoPlayerView } from './VideoPlayerView';

/** One video over the whole screen. */
export function FullScreenVideoView({ params }: ScreenProps<'FullScreenVideoView'>) {
  const close = useCloseScreen();
  // In onboarding too, where Back would otherwise ask whether to close the app.
  useBackPress(() => {
    close();
    return true;
  });
  return (
    <View style={styles.page}>
      <VideoPlayerView url={params.url} showControls fullscreenAutorotate />
      <IconButton
        icon="close"
        label="Close"
        size={20}
        color={Theme.WHITE_COLOR}
        onPress={close}
        style={styles.cross}
      />
    </View>
  );
}

/** Hands a video to the platform's full-screen player, and goes when that is closed. */
export function VideoPlayer({ params }: ScreenProps<'VideoPlayer'>) {
  const close = useCloseScreen();
  const player = useRef<VideoPlayerHandle>(null);
  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <TextBolder role="heading" numberOfLines={2} variant="subtitle" tone="white" style={styles.title}>
          {params.headerTitle}
        </TextBolder>
        <IconButton icon="close" label="Close" size={20} color={Theme.WHITE_COLOR} onPress={close} />
      </View>
      <VideoPlayerView
        ref={player}
        url={params.url}
        showControls
        handleLoad={() => player.current?.handleVideoPress(false)}
        onFullscreenPlayerWillDismiss={close}
        onErrorDismissed={close}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Palette.black },
  cross: { position: 'absolute', top: 10, right: 10, backgroundColor: shade(0.5) },
  header: { flexDirection: 'row', alignItems: 'center', marginTop: 20, paddingLeft: 54, paddingRight: 10 },
  title: { flex: 1, textAlign: 'center' },
});
