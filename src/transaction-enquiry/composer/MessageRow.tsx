import { Image, StyleSheet, View } from 'react-native';
import type { EnquiryId } from '@/enquiry-detail';
import { TextInput } from '@/platform/controls/TextInput';
import { Fonts, Icon, Pictures, Theme } from '@/theme';
import { IconButton, layout, Spinner, Text, TextBolder, Touchable } from '@/widgets';
import { useAssistantDraft } from './useAssistantDraft';
import type { Composer } from './useComposer';

type Props = { enquiryId: EnquiryId; composer: Composer; isSending: boolean };

const PROMPT = 'Enter a message to send';

/** The message with the assistant's strip under it, and the send icon. */
export function MessageRow({ enquiryId, composer, isSending }: Props) {
  const draft = useAssistantDraft(enquiryId, composer);
  return (
    <View style={styles.row}>
      <View style={styles.box}>
        {draft.isGenerating ? (
          <View style={styles.generating}>
            <Image source={Pictures.aiResponseGenerating} resizeMode="contain" style={styles.animation} />
            <Text role="status" style={styles.waiting}>
              Generating AI response
            </Text>
          </View>
        ) : (
          <>
            <TextInput
              multiline
              autoFocus
              readOnly={isSending}
              aria-label={PROMPT}
              placeholder={PROMPT}
              placeholderTextColor={Theme.LIGHT_TXT_COLOR}
              value={composer.message}
              onChangeText={composer.write}
              style={styles.input}
            />
            <Touchable
              onPress={draft.canUndo ? draft.undo : draft.generate}
              disabled={isSending}
              style={styles.strip}
            >
              {draft.canUndo ? (
                <Icon name="undo" size={18} color={Theme.SECONDARY_COLOR} />
              ) : (
                <Image source={Pictures.messageAi} resizeMode="contain" style={styles.assistant} />
              )}
              <TextBolder variant="body" tone="link" style={layout.shrink}>
                {draft.canUndo ? 'Undo' : 'Generate AI response'}
              </TextBolder>
            </Touchable>
          </>
        )}
      </View>
      {isSending ? (
        <Spinner style={styles.sending} />
      ) : (
        <IconButton
          icon="send-filled"
          label="Send"
          size={28}
          color={composer.message === '' ? Theme.LIGHT_TXT_COLOR : Theme.SECONDARY_COLOR}
          spendsCoins
          disabled={draft.isGenerating}
          onPress={composer.send}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: Theme.SPACE_SMALL },
  box: { flex: 1, overflow: 'hidden', borderWidth: 1, borderRadius: 12, borderColor: Theme.BORDER_COLOR },
  input: {
    minHeight: 120,
    maxHeight: 160,
    padding: Theme.SPACE_LARGE,
    fontFamily: Fonts.book,
    fontSize: Theme.FONT_SIZE_LEAD,
    color: Theme.DARK_TXT_COLOR,
    textAlignVertical: 'top',
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  strip: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: Theme.SPACE_LARGE,
    backgroundColor: Theme.BLUE_BACKGROUND,
  },
  assistant: { width: 20, height: 20 },
  generating: { minHeight: 164, alignItems: 'center', justifyContent: 'center' },
  animation: { width: 120, height: 80 },
  waiting: { color: Theme.MEDIUM_TXT_COLOR },
  sending: { flexGrow: 0, width: 44, height: 44 },
});
