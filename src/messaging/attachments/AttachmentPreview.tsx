import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useBackStep } from '@/services/navigation/screenHooks';
import { convertSizeInBytes } from '@/services/textFormats';
import { Icon, Theme } from '@/theme';
import { ButtonWithImage, CheckBox, IconButton, layout, Text, TextBolder, Touchable } from '@/widgets';
import { type ChosenItem, isRecording, nameOf, offersDownloadChoice } from './chosenItems';
import { FileView, RecordingPreview } from './FileView';

type AttachmentPreviewProps = {
  contentObjectList: ChosenItem[];
  onRemoveAttachment: (index: number) => void;
  removeAllFiles: () => void;
  onSendClick: (canDownload: boolean) => void;
};

export function AttachmentPreview(props: AttachmentPreviewProps) {
  const { contentObjectList: items, removeAllFiles } = props;
  const [wantedIndex, setIndex] = useState(0);
  const [isTicked, setTicked] = useState(false);
  useBackStep(removeAllFiles);
  const index = Math.min(wantedIndex, items.length - 1);
  const [first, selected] = [items[0], items[index]];
  if (!first || !selected) return null;
  const hasChoice = !isRecording(first) && offersDownloadChoice(first);

  return (
    <View testID="preview" style={layout.screen}>
      <View style={styles.header}>
        <TextBolder role="heading" variant="subtitle" tone="white">
          Preview
        </TextBolder>
        <IconButton icon="close" label="Close preview" color={Theme.WHITE_COLOR} onPress={removeAllFiles} />
      </View>
      <Selected item={selected} />
      {isRecording(first) ? null : (
        <View style={styles.download}>
          {hasChoice ? (
            <CheckBox checked={isTicked} onPress={setTicked}>
              Allow student to download this file
            </CheckBox>
          ) : (
            <Text variant="note" tone="muted">
              Note: Student will be able to download this file
            </Text>
          )}
        </View>
      )}
      <View style={styles.band}>
        <ScrollView horizontal contentContainerStyle={styles.tiles}>
          {items.map((item, place) => (
            <Tile
              // biome-ignore lint/suspicious/noArrayIndexKey: names may repeat, and a tile keeps no state
              key={place}
              item={item}
              isSelected={place === index}
              onSelect={() => setIndex(place)}
              onRemove={() => props.onRemoveAttachment(place)}
            />
          ))}
        </ScrollView>
        <ButtonWithImage
          label="Send"
          image={<Icon name="send-filled" size={16} color={Theme.WHITE_COLOR} />}
          containerStyle={styles.send}
          onPress={() => props.onSendClick(hasChoice && isTicked)}
        />
      </View>
    </View>
  );
}

function Selected({ item }: { item: ChosenItem }) {
  if (isRecording(item)) return <RecordingPreview recording={item} />;
  // A stored file's size may come with its unit, and is then no number of bytes.
  const size = Number(item.size) > 0 ? convertSizeInBytes(item.size) : item.size || '';
  return (
    <View style={styles.selected}>
      <View style={styles.box}>
        <FileView item={item} />
      </View>
      <TextBolder numberOfLines={1} variant="body" style={layout.centred}>
        {nameOf(item)}
      </TextBolder>
      {Number.parseFloat(String(size)) > 0 ? (
        <Text variant="caption" tone="muted" style={layout.centred}>
          {size}
        </Text>
      ) : null}
    </View>
  );
}

type TileProps = { item: ChosenItem; isSelected: boolean; onSelect: () => void; onRemove: () => void };

function Tile({ item, isSelected, onSelect, onRemove }: TileProps) {
  return (
    <View style={styles.tileRoom}>
      <Touchable
        label={nameOf(item)}
        aria-selected={isSelected}
        style={[styles.tile, isSelected && styles.selectedTile]}
        onPress={onSelect}
      >
        <FileView item={item} />
      </Touchable>
      <Touchable label={`Remove ${nameOf(item)}`} style={styles.remove} onPress={onRemove}>
        <View style={styles.cross}>
          <Icon name="close" size={14} color={Theme.WHITE_COLOR} />
        </View>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: Theme.SPACE_XLARGE,
    paddingRight: Theme.SPACE_SMALL,
    backgroundColor: Theme.PRIMARY_COLOR,
  },
  selected: { flex: 1, paddingHorizontal: Theme.SPACE_XLARGE, paddingTop: Theme.SPACE_XLARGE },
  box: {
    flex: 1,
    marginBottom: Theme.SPACE_MEDIUM,
    overflow: 'hidden',
    borderRadius: 12,
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
  download: { minHeight: 44, justifyContent: 'center', paddingHorizontal: Theme.SPACE_XLARGE },
  band: { flexDirection: 'row', alignItems: 'center', backgroundColor: Theme.LIGHT_GREY_COLOR },
  tiles: { paddingLeft: Theme.SPACE_LARGE, paddingBottom: Theme.SPACE_LARGE },
  tileRoom: { paddingTop: 16, paddingRight: 16 },
  tile: {
    width: 70,
    height: 70,
    overflow: 'hidden',
    borderWidth: 2,
    borderColor: Theme.HAIRLINE_COLOR,
    borderRadius: 10,
    backgroundColor: Theme.WHITE_COLOR,
  },
  selectedTile: { borderColor: Theme.SECONDARY_COLOR },
  remove: { position: 'absolute', top: 0, right: 0, width: 40, height: 40, minHeight: 40, padding: 9 },
  cross: { padding: 4, borderRadius: 11, backgroundColor: Theme.MEDIUM_TXT_COLOR },
  send: { marginHorizontal: Theme.SPACE_LARGE },
});
