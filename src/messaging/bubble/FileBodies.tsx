import { StyleSheet, View } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { navigate } from '@/services/navigation/NavigationService';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { showToast } from '@/services/showToast';
import { textOf } from '@/services/textFormats';
import { Icon, Theme, veil } from '@/theme';
import { RemoteImage, Spinner, Text, TextBolder, Touchable } from '@/widgets';
import { loadAttachment } from '../api';
import { bubbleStyles } from './bubbleStyles';
import type { MessageProps } from './MessageHost';
import { detailsOf, shortSize } from './messageRules';
import { PlayDisc } from './PlayDisc';

type FileProps = MessageProps & { onLongPress: () => void };

export function AttachmentBody({ item, isBatch, onLongPress }: FileProps) {
  const details = detailsOf(item.attachmentDetails);
  const isInFront = useIsInFront();
  const [open, isOpening] = useSubmitOnce(async () => {
    const { success, url, canDownload } = await loadAttachment(textOf(details?.unitId));
    if (!isInFront()) return;
    if (!success || !url) return showToast('You cannot access this file');
    navigate('FileViewer', { item: details ?? {}, url, canDownload: item.itemType === 'OUT' || canDownload });
  });
  if (!details || !item.size) return null;

  const name = textOf(details.contentName);
  const press = { onPress: open, onLongPress, 'aria-busy': isOpening };
  if (textOf(details.contentType).includes('image/')) {
    return (
      <Touchable label={name || 'Picture'} style={[styles.frame, isBatch && styles.underName]} {...press}>
        <RemoteImage source={item.fileContentUrl} style={styles.picture} />
        {isOpening ? <Spinner bgColor={veil(0.6)} style={StyleSheet.absoluteFill} /> : null}
      </Touchable>
    );
  }
  return (
    <Touchable style={[bubbleStyles.row, styles.file]} {...press}>
      {isOpening ? (
        <Spinner style={styles.fileIcon} />
      ) : (
        <RemoteImage source={item.iconUrl} resizeMode="contain" style={styles.fileIcon} />
      )}
      <View style={bubbleStyles.column}>
        <TextBolder numberOfLines={1} style={bubbleStyles.text}>
          {name}
        </TextBolder>
        <Text style={bubbleStyles.detail}>{shortSize(item.size)}</Text>
      </View>
    </Touchable>
  );
}

export function ClassRecordingBody({
  item: { liveClassId, contentName, totalTime },
  onLongPress,
}: FileProps) {
  return (
    <Touchable
      style={bubbleStyles.row}
      onLongPress={onLongPress}
      onPress={() => navigate('RecordingsView', { id: liveClassId, courseTitle: contentName })}
    >
      <PlayDisc />
      <View style={bubbleStyles.column}>
        <TextBolder style={bubbleStyles.text}>Class Recording</TextBolder>
        <View style={bubbleStyles.line}>
          <Text numberOfLines={1} style={bubbleStyles.detail}>
            {contentName}
          </Text>
          {totalTime !== undefined ? (
            <Text style={[bubbleStyles.detail, styles.length]}>{`• ${totalTime} min`}</Text>
          ) : null}
        </View>
        <View style={bubbleStyles.line}>
          <Icon name="play-circle" size={16} color={Theme.SECONDARY_COLOR} />
          <TextBolder style={bubbleStyles.link}>Play</TextBolder>
        </View>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  frame: { marginHorizontal: -8, marginVertical: -4 },
  underName: { marginTop: 2 },
  picture: { width: 160, height: 250, borderRadius: 14 },
  file: { minHeight: 44 },
  fileIcon: { flexGrow: 0, width: 30, height: 30 },
  length: { flexShrink: 0 },
});
