import { StyleSheet, View } from 'react-native';
import { isIos } from '@/platform/device';
import { useAccount } from '@/services/account/storedAccount';
import { useTimers } from '@/services/clock';
import { navigate } from '@/services/navigation/NavigationService';
import { Icon, Shadows, Theme } from '@/theme';
import { IconButton, OptionsMenu, Spinner, Text, TextBolder, Touchable } from '@/widgets';
import { joined, profilePageOf, subjectOf } from './chatRules';
import type { StudentChat } from './useStudentChat';

type ChatHeaderProps = { chat: StudentChat; onBack: () => void; onBlockQuestion: () => void };

/** An iPhone opens no modal while the menu is still closing. */
const MENU_CLOSING_TIME = 1000;
/** Beyond it the bar has no room left for the student's name. */
const LARGEST_FONT_SCALE = 1.3;

export function ChatHeader({ chat, onBack, onBlockQuestion }: ChatHeaderProps) {
  const { isTransactionTutor } = useAccount();
  const timers = useTimers();
  const { name, blockState, isClosedAccount } = chat;
  const subject = isClosedAccount ? '' : subjectOf(chat.enquiry);
  const blockOption = {
    label: blockState === 'byMe' ? 'Unblock User' : 'Block User',
    onPress: () => (isIos() ? timers.after(MENU_CLOSING_TIME, onBlockQuestion) : onBlockQuestion()),
  };

  return (
    <View style={styles.bar}>
      <IconButton icon="arrow-left" label="Back" color={Theme.SECONDARY_COLOR} onPress={onBack} />
      <Touchable
        role="link"
        style={styles.title}
        onPress={() => openProfile(chat, Boolean(isTransactionTutor))}
      >
        <TextBolder
          role="heading"
          numberOfLines={1}
          maxFontSizeMultiplier={LARGEST_FONT_SCALE}
          variant="subtitle"
        >
          {isClosedAccount ? 'Deleted User' : name}
        </TextBolder>
        {subject ? (
          <Text
            numberOfLines={1}
            maxFontSizeMultiplier={LARGEST_FONT_SCALE}
            variant="caption"
            tone="muted"
            style={styles.subject}
          >
            {subject}
          </Text>
        ) : null}
      </Touchable>
      {isClosedAccount || chat.conversation.facts.isInternationalNumber === true ? null : (
        <Touchable
          label="Call"
          style={styles.call}
          onPress={blockState === 'none' ? () => chat.call() : onBlockQuestion}
        >
          {chat.isCalling ? (
            <Spinner size={18} />
          ) : (
            <Icon name="phone-filled" size={18} color={Theme.SECONDARY_COLOR} />
          )}
          <TextBolder maxFontSizeMultiplier={LARGEST_FONT_SCALE} variant="body" tone="link">
            Call
          </TextBolder>
        </Touchable>
      )}
      {isClosedAccount || blockState === 'byOther' ? null : (
        <OptionsMenu options={[blockOption]} color={Theme.MEDIUM_TXT_COLOR} />
      )}
    </View>
  );
}

function openProfile(chat: StudentChat, isTransactionTutor: boolean) {
  const { enquiry, enquiryId = '', attendeeId } = chat;
  const headerTitle = enquiry.name || chat.name;
  const shared = { headerTitle, updateStateOnBack: () => {} };
  switch (profilePageOf(enquiry, isTransactionTutor)) {
    case 'LiveStudentView':
      return navigate('LiveStudentView', {
        ...shared,
        headerTitle: joined(headerTitle, enquiry.categoryName),
        enquiryItem: { ...enquiry, category: enquiry.categoryName, attendeeId },
      });
    case 'TransactionEnquiryPage':
      return navigate('TransactionEnquiryPage', {
        ...shared,
        enquiryId,
        enquiryType: enquiry.enquiryStatus ?? undefined,
        from: 'all',
      });
    case 'ContactedMessageBoxPage':
      return navigate('ContactedMessageBoxPage', {
        ...shared,
        enquiryItem: { ...enquiry, enqId: enquiryId },
        isArchived: false,
        from: 'all',
      });
    case 'EnquiryDetailPage':
      return navigate('EnquiryDetailPage', { ...shared, enquiryId, isArchived: false });
  }
}

const styles = StyleSheet.create({
  bar: {
    zIndex: 1,
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Theme.SPACE_SMALL,
    boxShadow: Shadows.card,
    backgroundColor: Theme.WHITE_COLOR,
  },
  title: { flex: 1, minHeight: 44, justifyContent: 'center', paddingHorizontal: 4 },
  subject: { lineHeight: 17 },
  call: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 5, paddingHorizontal: 8 },
});
