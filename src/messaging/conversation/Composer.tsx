import { type ReactNode, useSyncExternalStore } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Fonts, TextVariants, Theme } from '@/theme';
import { IconButton, SafeHtml, Text } from '@/widgets';
import type { ConversationHandle } from './useConversation';

type ComposerProps = { conversation: Pick<ConversationHandle, 'outbox' | 'changeDraft' | 'send'> };

export function Composer({ conversation: { outbox, changeDraft, send } }: ComposerProps) {
  const { draft, refusals } = useSyncExternalStore(outbox.subscribe, outbox.getState);
  return (
    <InputRow draft={draft} refusals={refusals} changeDraft={changeDraft}>
      <SendButton isReady={draft !== ''} onPress={send} />
    </InputRow>
  );
}

export function SendButton({ isReady, onPress }: { isReady: boolean; onPress: () => void }) {
  return (
    <IconButton
      icon="send-filled"
      label="Send"
      size={20}
      color={Theme.WHITE_COLOR}
      style={{ backgroundColor: isReady ? Theme.PRIMARY_COLOR : '#bbb' }}
      onPress={onPress}
    />
  );
}

type InputRowProps = {
  onWriting?: (isWriting: boolean) => void;
  draft: string;
  changeDraft: (draft: string) => void;
  refusals: readonly string[];
  /** The button beside the input. */
  children: ReactNode;
};

/** The input row, and under it why the last send was refused. */
export function InputRow({ draft, changeDraft, refusals, children, onWriting }: InputRowProps) {
  return (
    <View style={styles.composer}>
      <View style={styles.row}>
        <View style={[styles.box, refusals.length > 0 && styles.refused]}>
          {/* Gives the box its height: a browser's input does not grow with its text. */}
          <Text aria-hidden numberOfLines={MOST_LINES} style={[styles.text, styles.measure]}>
            {`${draft || PLACEHOLDER}\u200b`}
          </Text>
          <TextInput
            multiline
            onFocus={() => onWriting?.(true)}
            onBlur={() => onWriting?.(false)}
            aria-label={PLACEHOLDER}
            placeholder={PLACEHOLDER}
            placeholderTextColor={Theme.LIGHT_TXT_COLOR}
            value={draft}
            onChangeText={changeDraft}
            style={[styles.text, styles.input]}
          />
        </View>
        {children}
      </View>
      {refusals.length > 0 ? (
        <View role="alert" style={styles.refusals}>
          {[...new Set(refusals)].map((refusal) => (
            <SafeHtml key={refusal} html={refusal} style={styles.refusal} />
          ))}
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
    paddingVertical: 10,
    borderWidth: 1,
    borderColor: '#EEE',
    borderRadius: 22,
    backgroundColor: Theme.LIST_BACKGROUND_COLOR,
  },
  refused: { borderColor: Theme.ERROR_BORDER_COLOR },
  text: {
    paddingHorizontal: 16,
    fontFamily: Fonts.book,
    fontSize: Theme.FONT_SIZE_LARGE,
    lineHeight: 22,
    color: Theme.DARK_TXT_COLOR,
  },
  measure: { marginBottom: 0, opacity: 0 },
  input: {
    position: 'absolute',
    inset: 0,
    paddingTop: 10,
    paddingBottom: 10,
    textAlignVertical: 'top',
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  refusals: { paddingHorizontal: 8, paddingTop: 6 },
  refusal: { ...TextVariants.note, color: Theme.ERROR_TEXT_COLOR },
});
