import { StyleSheet, View } from 'react-native';
import type { PickRequest } from '@/platform/files/pickers';
import { navigate } from '@/services/navigation/NavigationService';
import { Palette, Theme } from '@/theme';
import { Glyph, type GlyphSource, layout, Text, Touchable } from '@/widgets';
import { type Attachments, CAMERA, GALLERY } from './useAttachments';

type Source = {
  label: string;
  icon: GlyphSource;
  color: string;
  opens: PickRequest | 'BrivoloFileManager' | 'AllClassRecordings';
};

const SOURCES: Source[] = [
  {
    label: 'Document',
    icon: 'document',
    color: Palette.document,
    opens: { from: 'documents', kind: 'any', multiple: true },
  },
  { label: 'Camera', icon: 'camera', color: Palette.camera, opens: CAMERA },
  { label: 'Gallery', icon: 'image', color: Palette.gallery, opens: GALLERY },
  {
    label: 'Audio',
    icon: 'audio',
    color: Palette.audio,
    opens: { from: 'documents', kind: 'audio', multiple: true },
  },
  { label: 'Brivolo Files', icon: 'file', color: Theme.SECONDARY_COLOR, opens: 'BrivoloFileManager' },
  { label: 'Class Recording', icon: 'play-filled', color: Palette.recording, opens: 'AllClassRecordings' },
];

type AttachmentMenuProps = Pick<Attachments, 'chatKey' | 'pick' | 'showPreview'> & { hideMenu: () => void };

export function AttachmentMenu({ chatKey, pick, showPreview, hideMenu }: AttachmentMenuProps) {
  function choose({ opens }: Source) {
    hideMenu();
    if (typeof opens === 'string') navigate(opens, { chatKey, sendExistingAttachment: showPreview });
    else void pick(opens);
  }

  return (
    <View role="menu" style={styles.menu}>
      {SOURCES.map((source) => (
        <Touchable
          key={source.label}
          role="menuitem"
          label={source.label}
          style={styles.source}
          onPress={() => choose(source)}
        >
          <View style={[styles.disc, { backgroundColor: source.color }]}>
            <Glyph icon={source.icon} size={22} color={Theme.WHITE_COLOR} />
          </View>
          <Text variant="caption" style={layout.centred}>
            {source.label}
          </Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  menu: {
    width: 296,
    maxWidth: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingVertical: Theme.SPACE_MEDIUM,
    paddingHorizontal: Theme.SPACE_SMALL,
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
  source: { width: '33.3%', alignItems: 'center', gap: 6, paddingVertical: 10 },
  disc: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
});
