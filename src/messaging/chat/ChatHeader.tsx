import { StyleSheet } from 'react-native';
import { isIos } from '@/platform/device';
import { useAccount } from '@/services/account/storedAccount';
import { useTimers } from '@/services/clock';
import { navigate } from '@/services/navigation/NavigationService';
import { Icon, Theme } from '@/theme';
import { OptionsMenu, Spinner, TextBolder, Touchable } from '@/widgets';
import { ChatBar, LARGEST_FONT_SCALE } from './ChatBar';
import { joined, profilePageOf, subjectOf } from './chatRules';
import type { StudentChat } from './useStudentChat';

type ChatHeaderProps = { chat: StudentChat; onBack: () => void; onBlockQuestion: () => void };

/** An iPhone opens no modal while the menu is still closing. */
const MENU_CLOSING_TIME = 1000;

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
    <ChatBar
      title={isClosedAccount ? 'Deleted User' : name}
      subject={subject}
      onBack={onBack}
      onTitlePress={() => openProfile(chat, isTransactionTutor)}
    >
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
    </ChatBar>
  );
}

function openProfile(chat: StudentChat, isTransactionTutor: boolean) {
  const { enquiry, enquiryId = '', attendeeId } = chat;
  const headerTitle = enquiry.name || chat.name;
  switch (profilePageOf(enquiry, isTransactionTutor)) {
    case 'LiveStudentView':
      // Without an id, the press would return to whichever student's page is open.
      if (attendeeId === undefined) return;
      return navigate('LiveStudentView', {
        headerTitle: joined(headerTitle, enquiry.categoryName),
        enquiryItem: { ...enquiry, category: enquiry.categoryName, attendeeId },
      });
    case 'TransactionEnquiryPage':
      return navigate('TransactionEnquiryPage', { headerTitle, enquiryId, from: 'all' });
    case 'ContactedMessageBoxPage':
      return navigate('ContactedMessageBoxPage', {
        headerTitle,
        enquiryItem: { ...enquiry, enqId: enquiryId },
        isArchived: false,
        from: 'all',
      });
    case 'EnquiryDetailPage':
      return navigate('EnquiryDetailPage', { headerTitle, enquiryId, isArchived: false });
  }
}

const styles = StyleSheet.create({
  call: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 5, paddingHorizontal: 8 },
});
