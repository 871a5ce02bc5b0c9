import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { AboveKeyboard } from '@/platform/controls/keyboard';
import { useAccount } from '@/services/account/storedAccount';
import { isEmpty } from '@/services/isEmpty';
import { openUrl } from '@/services/links/InAppBrowser';
import type { RouteParams, ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { withQuery } from '@/services/network/query';
import { layout } from '@/widgets';
import { AttachmentArea } from '../attachments/AttachmentArea';
import type { MessageHost } from '../bubble/MessageHost';
import { ChatBar, NoConversation } from '../chat/ChatBar';
import { Composer } from '../chat/Composer';
import { joined } from '../chat/chatRules';
import { VirtualNumberExplanation } from '../chat/InfoPopups';
import { ConversationList } from '../conversation/ConversationList';
import { firstNameOf, TypingLine } from '../conversation/TypingLine';
import { useAnnouncing } from '../conversation/useAnnouncing';
import { PaymentScamNotice } from '../safety/PaymentScamNotice';
import { SafetyCard } from '../safety/SafetyCard';
import { memberNames } from './memberNames';
import { useGroupChat } from './useGroupChat';

/** The live conversation with all students of one group. */
export function NewBatchMessageScreen({ params }: ScreenProps<'NewBatchMessageScreen'>) {
  const close = useCloseScreen();
  const { batchId = '' } = params;
  if (isEmpty(batchId)) return <NoConversation onBack={close} />;
  return <GroupChat key={batchId} params={{ ...params, batchId }} onBack={close} />;
}

type GroupChatProps = { params: RouteParams['NewBatchMessageScreen']; onBack: () => void };

function GroupChat({ params, onBack }: GroupChatProps) {
  const { isTransactionTutor } = useAccount();
  const { conversation, attachments, call, callPopups } = useGroupChat(params);
  const { facts, typing, retry, reload, outbox } = conversation;
  const [explainsNumber, setExplainsNumber] = useState(false);
  useAnnouncing(conversation, { chime: conversation.chime });
  // The socket may carry any name.
  const typist = facts.attendeeData?.map(firstNameOf).find((name) => name === typing?.name);
  const host = useMemo(
    (): MessageHost => ({
      isBatch: true,
      doGetVirtualCall: call,
      onRetryMessage: retry,
      deletePendingMessage: outbox.discard,
      refreshList: reload,
      showVirtualCallConvertedPopup: () => setExplainsNumber(true),
    }),
    [call, retry, outbox, reload],
  );

  return (
    <AboveKeyboard style={layout.screen}>
      <ChatBar
        title={joined(facts.batchName, facts.courseName) || params.headerTitle || 'Group'}
        subject={memberNames(facts.attendeeData)}
        onBack={onBack}
        onTitlePress={() =>
          void openUrl(withQuery('/course2Api/batchStudentList', { batchId: params.batchId }))
        }
      />
      <AttachmentArea attachments={attachments}>
        <View style={layout.fill}>
          <ConversationList
            conversation={conversation}
            host={host}
            header={isTransactionTutor ? <SafetyCard variant="group" /> : <PaymentScamNotice icon="info" />}
            emptyText="Start a conversation"
          />
        </View>
        {typing ? <TypingLine name={typist ?? 'A student'} words="is typing..." /> : null}
        <Composer conversation={conversation} attachments={attachments} isGroup />
      </AttachmentArea>
      {callPopups}
      <VirtualNumberExplanation visible={explainsNumber} onClose={() => setExplainsNumber(false)} />
    </AboveKeyboard>
  );
}
