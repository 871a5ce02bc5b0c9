import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { classLocationOf } from '@/services/constants/EnquiryConstants';
import { AppIcon, Fonts, Icon, Theme } from '@/theme';

type Props = {
  /** The enquiry's `classLocPref`. */
  code: string | null | undefined;
  /** With "COMPANY", the tutor's home reads "At The Institute". */
  providerType?: string | null;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

const ICON_SIZE = 16;

/** Where the student wants the classes: the label, then its icon. */
export function ClassLocationLine({ code, providerType, style, textStyle }: Props) {
  const { label, icon } = classLocationOf(code, providerType);
  return (
    <View style={[styles.line, style]}>
      <Text style={[styles.label, textStyle]}>{label}</Text>
      {'glyph' in icon ? (
        <AppIcon name={icon.glyph} size={ICON_SIZE} color={Theme.MEDIUM_TXT_COLOR} />
      ) : (
        <Icon name={icon.standard} size={ICON_SIZE} color={Theme.LIGHT_TXT_COLOR} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  label: {
    flexShrink: 1,
    fontFamily: Fonts.book,
    fontSize: Theme.FONT_SIZE_MEDIUM,
    color: Theme.MEDIUM_TXT_COLOR,
  },
});
