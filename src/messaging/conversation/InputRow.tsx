import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextInput } from '@/platform/controls/TextInput';
import { Fonts, Palette, TextVariants, Theme } from '@/theme';
import { IconButton, SafeHtml, Spinner, Text } from '@/widgets';

export function SendButton({ isReady, onPress }: { isReady: boolean; onPress: () => void }) {
  return (
    <IconButton
      icon="send-filled"
      label="Send"
      size={20}
      color={Theme.WHITE_COLOR}
      style={{ backgroundColor: isReady ? Theme.PRIMARY_COLOR : Palette.cannotSend }}
      onPress={onPress}
    />
  );
}

/** In the button's place. */
export const SendSpinner = () => <Spinner size={22} style={styles.sending} />;

type InputRowProps = {
  onWriting?: (isWriting: boolean) => void;
  placeholder?: string;
  draft: string;
  changeDraft: (draft: string) => void;
  /** May hold markup. */
  refusal?: string;
  isSingleLine?: boolean;
  /** Inside the input's box, at its right. */
  controls?: ReactNode;
  /** The button beside the input. */
  children: ReactNode;
};

/** The input row, and under it why the last send was refused. */
export function InputRow({
  draft,
  changeDraft,
  refusal,
  children,
  onWriting,
  isSingleLine,
  controls,
  placeholder = PLACEHOLDER,
}: InputRowProps) {
  return (
    <View style={styles.composer}>
      <View style={styles.row}>
        <View style={[styles.box, refusal && styles.refused]}>
          <View style={styles.field}>
            {/* Gives the box its height: a browser's input does not grow with its text. */}
            <Text
              aria-hidden
              numberOfLines={isSingleLine || draft === '' ? 1 : MOST_LINES}
              style={[styles.text, styles.measure]}
            >
              {`${draft || placeholder}\u200b`}
            </Text>
            <TextInput
              isExact
              multiline={!isSingleLine}
              onFocus={() => onWriting?.(true)}
              onBlur={() => onWriting?.(false)}
              aria-label={placeholder}
              placeholder={placeholder}
              placeholderTextColor={Theme.LIGHT_TXT_COLOR}
              value={draft}
              onChangeText={changeDraft}
              style={[styles.text, styles.input]}
            />
          </View>
          {controls}
        </View>
        {children}
      </View>
      {refusal ? (
        <View style={styles.refusal}>
          <SafeHtml role="alert" html={refusal} style={styles.reason} />
        </View>
      ) : null}
    </View>
  );
}

const PLACEHOLDER = 'Type a message';
const MOST_LINES = 5;

const styles = StyleSheet.create({
  composer: { padding: 8, borderTopWidth: 1, borderTopColor: Theme.HAIRLINE_COLOR },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    borderWidth: 1,
    borderColor: Theme.OFF_WHITE_COLOR,
    borderRadius: 22,
    backgroundColor: Theme.LIST_BACKGROUND_COLOR,
  },
  field: { flex: 1, paddingVertical: 11 },
  refused: { borderColor: Theme.ERROR_BORDER_COLOR },
  text: {
    paddingLeft: 16,
    paddingRight: 4,
    fontFamily: Fonts.book,
    fontSize: Theme.FONT_SIZE_LARGE,
    lineHeight: 22,
    color: Theme.DARK_TXT_COLOR,
  },
  measure: { marginBottom: 0, opacity: 0 },
  input: {
    position: 'absolute',
    inset: 0,
    paddingTop: 11,
    paddingBottom: 11,
    textAlignVertical: 'top',
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  sending: { flexGrow: 0, flexBasis: 44, height: 44 },
  refusal: { paddingHorizontal: 8, paddingTop: 6 },
  reason: { ...TextVariants.note, color: Theme.ERROR_TEXT_COLOR },
});
