import { StyleSheet, View } from 'react-native';
import { navigate } from '@/services/navigation/NavigationService';
import { Theme } from '@/theme';
import { IconButton, layout, OptionsMenu, Text, TextBolder } from '@/widgets';
import type { IntroVideoItem } from './api';
import { playableAddress } from './videoFiles';

type Props = { item: IntroVideoItem; onEdit: (editCategory: boolean) => void; onDelete: () => void };

export function IntroVideoRow({ item, onEdit, onDelete }: Props) {
  const categories = item.topicList?.map(({ name }) => name).join(', ') ?? '';
  const play = () =>
    navigate('FileViewer', {
      item: { contentName: 'Intro Video', contentType: 'video/mp4' },
      url: playableAddress(item),
    });

  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <IconButton
          icon="play-filled"
          label={`Play the video for ${categories}`}
          size={28}
          color={Theme.WHITE_COLOR}
          onPress={play}
          style={styles.tile}
        />
        <TextBolder variant="body" style={layout.fill}>
          {categories}
        </TextBolder>
        <OptionsMenu
          label={`Options of the video for ${categories}`}
          options={[
            { label: 'Change Video', onPress: () => onEdit(false) },
            { label: 'Change Category', onPress: () => onEdit(true) },
            { label: 'Delete', destructive: true, onPress: onDelete },
          ]}
        />
      </View>
      {item.introVideo.processStatus?.name === 'PENDING_PROCESS' && (
        <Text variant="note" tone="error">
          We are processing this video. It will be displayed on your Brivolo Profile soon.
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    gap: Theme.SPACE_MEDIUM,
    padding: Theme.SPACE_XLARGE,
    paddingRight: Theme.SPACE_MEDIUM,
    borderBottomWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_LARGE },
  tile: { width: 104, height: 68, borderRadius: 8, backgroundColor: Theme.BLACK_COLOR },
});
