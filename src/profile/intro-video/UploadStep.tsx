import { StyleSheet, View } from 'react-native';
import type { PickedFile } from '@/platform/files/pickers';
import { Theme } from '@/theme';
import { Button, FormFooter, LinkText, layout, Text } from '@/widgets';
import { VideoPlayerView } from '@/widgets/video/VideoPlayerView';
import type { VideoChange } from './api';
import type { VideoUpload } from './useVideoUpload';

type Props = VideoChange & { file: PickedFile; label: string; upload: VideoUpload };

/** A picked video, with the button that sends it. Stands in a `FormPage`. */
export function UploadStep({ label, upload, ...change }: Props) {
  return (
    <>
      <VideoPreview url={change.file.uri} />
      <FormFooter>
        {upload.isUploading && <Progress percent={upload.percent} />}
        <SendOrCancel
          label={label}
          isSubmitting={upload.isUploading}
          onSend={() => upload.send(change)}
          onCancel={upload.cancel}
        />
      </FormFooter>
    </>
  );
}

export function VideoPreview({ url }: { url: string }) {
  return <VideoPlayerView key={url} url={url} paused style={styles.preview} />;
}

type ButtonsProps = { label: string; isSubmitting: boolean; onSend: () => void; onCancel: () => void };

export function SendOrCancel({ label, isSubmitting, onSend, onCancel }: ButtonsProps) {
  return (
    <View style={styles.line}>
      <Button isSubmitting={isSubmitting} onPress={onSend} containerStyle={layout.fill}>
        {label}
      </Button>
      <LinkText onPress={onCancel}>Cancel</LinkText>
    </View>
  );
}

function Progress({ percent }: { percent: number }) {
  return (
    <View accessible role="progressbar" aria-label="Uploading" aria-valuenow={percent} style={styles.line}>
      <View style={[layout.fill, styles.track]}>
        <View style={[styles.sent, { width: `${percent}%` }]} />
      </View>
      <Text variant="caption" tone="muted">{`${percent}%`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  preview: { flexGrow: 0, height: 260, borderRadius: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_XXLARGE },
  track: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: Theme.OFF_WHITE_COLOR },
  sent: { height: 6, backgroundColor: Theme.PRIMARY_COLOR },
});
