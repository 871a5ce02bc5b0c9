import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PdfView } from '@/platform/viewers/PdfView';
import { navigate } from '@/services/navigation/NavigationService';
import { getImageUrl } from '@/services/network/mediaAddresses';
import { Theme } from '@/theme';
import { LinkText, RemoteImage } from '@/widgets';
import { PlayDisc } from '../bubble/PlayDisc';
import type { ChosenRecording } from '../stored-files/api';
import { RecordingFacts } from '../stored-files/RecordingFacts';
import { type ChosenItem, isOnPhone, isRecording, kindOf, nameOf } from './chosenItems';

/** A chosen item as a picture, over its whole parent. */
export function FileView({ item }: { item: ChosenItem }) {
  return <View style={styles.view}>{isRecording(item) ? <PlayDisc /> : <FileLook file={item} />}</View>;
}

function FileLook({ file }: { file: Exclude<ChosenItem, ChosenRecording> }) {
  const [unreadable, setUnreadable] = useState<string>();
  const kind = kindOf(file);
  const address = isOnPhone(file) ? file.uri : file.fileContentUrl;
  if (kind === 'image') return <RemoteImage source={address} resizeMode="cover" style={styles.picture} />;
  if (kind === 'pdf' && address && address !== unreadable) {
    return (
      <PdfView firstPageOnly url={address} title={nameOf(file)} onError={() => setUnreadable(address)} />
    );
  }
  return <RemoteImage source={getImageUrl(kind === 'pdf' ? 'file' : kind)} style={styles.icon} />;
}

export function RecordingPreview({ recording }: { recording: ChosenRecording }) {
  const play = () =>
    navigate('RecordingsView', { id: recording.liveClassId, courseTitle: recording.contentName });
  return (
    <View style={styles.recording}>
      <RecordingFacts recording={recording}>
        <LinkText onPress={play}>Play Recording</LinkText>
      </RecordingFacts>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  picture: { width: '100%', height: '100%' },
  icon: { width: 50, height: 50 },
  recording: { flex: 1, flexDirection: 'row', alignItems: 'center', padding: Theme.SPACE_XXLARGE },
});
