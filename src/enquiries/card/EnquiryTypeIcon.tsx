import { StyleSheet, View } from 'react-native';
import { enquiryTypeGlyphs } from '@/services/constants/EnquiryConstants';
import { AppIcon, Theme } from '@/theme';

/** The mark of an enquiry's type. Place it beside the avatar, in a view of the avatar's size. */
export function EnquiryTypeIcon({ type }: { type: string | null | undefined }) {
  const glyph = enquiryTypeGlyphs.get(type ?? '');
  if (!glyph) return null;
  return (
    <View style={styles.disc}>
      <AppIcon name={glyph} size={15} color={Theme.LIGHT_TXT_COLOR} />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    top: 25,
    right: 0,
    padding: 1,
    borderRadius: 8,
    backgroundColor: Theme.WHITE_COLOR,
  },
});
