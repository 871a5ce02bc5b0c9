import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AboveKeyboard } from '@/platform/controls/keyboard';
import { useAccount } from '@/services/account/storedAccount';
import { useStateFor } from '@/services/hooks/useStateFor';
import { isEmpty } from '@/services/isEmpty';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useOnLeave } from '@/services/navigation/screenHooks';
import { IconButton, layout } from '@/widgets';
import { AttachmentArea } from '../attachments/AttachmentArea';
import { useAttachments } from '../attachments/useAttachments';
import type { MessageHost } from '../bubble/MessageHost';
import { ConversationList } from '../conversation/ConversationList';
import { firstNameOf, TypingLine } from '../conversation/TypingLine';
import { useAnnouncing } from '../conversation/useAnnouncing';
import type { ChatOpenParams } from '../routes';
import { BlockedAccountNotice } from '../safety/BlockedAccountNotice';
import { PaymentScamNotice } from '../safety/PaymentScamNotice';
import { SafetyCard } from '../safety/SafetyCard';
import { BlockDialog, BlockNotice } from './BlockDialog';
import { NoConversation } from './ChatBar';
import { ChatHeader } from './ChatHeader';
import { Composer } from './Composer';
import type { EmbeddedChatProps } from './EmbeddedChat';
import { VirtualNumberExplanation, WhatsAppOptOutNotice } from './InfoPopups';
import { type StudentChat, useStudentChat } from './useStudentChat';

/** The live conversation with one student. */
export function NewMessageScreen({ params }: ScreenProps<'NewMessageScreen'>) {
  const close = useCloseScreen();
  useOnLeave(() => params.updateStateOnBack?.());

  const { seekerMemberId = '' } = params;
  if (isEmpty(seekerMemberId)) return <NoConversation onBack={close} />;
  return <Chat key={seekerMemberId} params={{ ...params, seekerMemberId }} onClose={close} />;
}

export function ChatInPage({ params, onClose }: EmbeddedChatProps) {
  if (isEmpty(params.seekerMemberId)) return <NoConversation onBack={onClose} />;
  return <Chat key={params.seekerMemberId} params={params} onClose={onClose} isEmbedded />;
}

type Popup = 'virtualNumber' | 'whatsApp';

function Chat({
  params,
  onClose,
  isEmbedded,
}: {
  params: ChatOpenParams;
  onClose: () => void;
  isEmbedded?: boolean;
}) {
  const { isTransactionTutor } = useAccount();
  const chat = useStudentChat(params);
  const { conversation, name, blockState, isAccountBlocked, isClosedAccount } = chat;
  const { threadId, attendeeId, enquiryId } = chat;
  const attachments = useAttachments(conversation, { msgThreadId: threadId, attendeeId, enquiryId });
  const [popup, setPopup] = useState<Popup>();
  const host = useMessageHost(chat, setPopup);
  useAnnouncing(conversation, { sender: name, chime: conversation.chime });
  const closePopup = () => setPopup(undefined);
  // A "Block" whose answer was lost may be done. The question must not turn into the one that undoes it.
  const [isAskingAboutBlock, setAskingAboutBlock] = useStateFor(blockState, false);
  const askAboutBlock = () => setAskingAboutBlock(true);

  const warning = isTransactionTutor ? <SafetyCard variant="chat" /> : <PaymentScamNotice icon="info" />;
  return (
    // The page around an embedded chat makes room for the keyboard.
    <AboveKeyboard enabled={!isEmbedded} style={layout.screen}>
      {isEmbedded ? (
        <IconButton icon="close" label="Close chat" size={24} style={styles.close} onPress={onClose} />
      ) : (
        <ChatHeader chat={chat} onBack={onClose} onBlockQuestion={askAboutBlock} />
      )}
      <AttachmentArea attachments={attachments}>
        <View style={layout.fill}>
          {isAccountBlocked ? (
            <ScrollView contentContainerStyle={styles.blockedAccount}>
              {warning}
              <BlockedAccountNotice blocked="messages" />
            </ScrollView>
          ) : (
            <ConversationList
              conversation={conversation}
              host={host}
              header={warning}
              emptyText={`Start a conversation with ${name}`}
            />
          )}
        </View>
        <BlockNotice chat={chat} onUnblock={askAboutBlock} />
        {conversation.typing ? <TypingLine name={firstNameOf(name)} /> : null}
        {blockState === 'none' && !isClosedAccount && !isAccountBlocked ? (
          <Composer conversation={conversation} attachments={attachments} />
        ) : null}
      </AttachmentArea>

      {chat.callPopups}
      <BlockDialog chat={chat} visible={isAskingAboutBlock} onClose={() => setAskingAboutBlock(false)} />
      <VirtualNumberExplanation visible={popup === 'virtualNumber'} onClose={closePopup} />
      <WhatsAppOptOutNotice visible={popup === 'whatsApp'} onClose={closePopup} />
    </AboveKeyboard>
  );
}

function useMessageHost(chat: StudentChat, show: (popup: Popup) => void) {
  const { seekerName, seekerMemberId, enquiry, enquiryId, call } = chat;
  const { facts, retry, reload, outbox } = chat.conversation;
  const { latestMessageId, showWhatsAppMsgLink, whatsAppOptdIn, showCallRecordings } = facts;
  return useMemo(
    (): MessageHost => ({
      seekerName,
      seekerMemberId,
      enquiryId,
      enquiryItem: { ...enquiry, enqId: enquiryId },
      latestMessageId,
      showWhatsAppMsgLink,
      whatsAppOptdIn,
      showCallRecordings,
      doGetVirtualCall: call,
      callViaMobData: () => call(),
      onRetryMessage: retry,
      deletePendingMessage: outbox.discard,
      refreshList: reload,
      showVirtualCallConvertedPopup: () => show('virtualNumber'),
      togglewhatAppModal: () => show('whatsApp'),
    }),
    [
      seekerName,
      seekerMemberId,
      enquiryId,
      enquiry,
      latestMessageId,
      showWhatsAppMsgLink,
      whatsAppOptdIn,
      showCallRecordings,
      call,
      retry,
      outbox,
      reload,
      show,
    ],
  );
}

const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end', marginRight: 4 },
  blockedAccount: { gap: 40, padding: 12 },
});
