import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Refresh } from '@/platform/controls/Refresh';
import { useAccount } from '@/services/account/storedAccount';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { UpdateStateOnBack } from '@/services/navigation/routes';
import { Theme } from '@/theme';
import { layout, NoticeStrip } from '@/widgets';
import type { MessageHost } from '../bubble/MessageHost';
import { ConversationList } from '../conversation/ConversationList';
import { TypingLine } from '../conversation/TypingLine';
import { useAnnouncing } from '../conversation/useAnnouncing';
import { NO_UNSENT } from '../conversation/useConversation';
import type { ChatEnquiry, Id } from '../routes';
import { EnquiryMessageInputBar } from './EnquiryMessageInputBar';
import { useEnquiryConversation } from './useEnquiryConversation';

type Props = {
  enquiryId: Id | undefined;
  seekerMemberId?: Id | null;
  seekerName?: string | null;
  enquiryItem?: ChatEnquiry;
  updateStateOnBack?: UpdateStateOnBack;
  doGetVirtualCall?: (link?: string) => void;
  onArchiveIconPress?: () => void;
  /** For a page whose header makes room: the reader has scrolled back so far, or is writing. */
  onScrollBack?: (distance: number) => void;
  onWriting?: (isWriting: boolean) => void;
};

/** The messages of one enquiry, and the bar that replies to it. It fills its parent. */
export function EnquiryMessageList({
  enquiryId,
  seekerName,
  enquiryItem,
  updateStateOnBack,
  doGetVirtualCall,
  ...props
}: Props) {
  const { isTransactionTutor } = useAccount();
  const name = seekerName || 'Student';
  const conversation = useEnquiryConversation(enquiryId, props.seekerMemberId, name);
  const refreshList = conversation.reload;
  const [handleRefresh, refreshing] = useSubmitOnce(refreshList);
  useAnnouncing(conversation, { sender: name });

  const host = useMemo(
    (): MessageHost => ({
      enquiryId,
      enquiryItem: { ...enquiryItem, enqId: enquiryId },
      seekerName,
      doGetVirtualCall,
      updateStateOnBack,
      refreshList,
    }),
    [enquiryId, enquiryItem, seekerName, doGetVirtualCall, updateStateOnBack, refreshList],
  );

  return (
    <>
      <View style={layout.fill}>
        <ConversationList
          conversation={{ ...conversation, unsent: NO_UNSENT }}
          host={host}
          header={isTransactionTutor ? POLICY : null}
          emptyText={`Start a conversation with ${name}`}
          refreshControl={<Refresh refreshing={refreshing} onRefresh={handleRefresh} />}
          onScrollBack={props.onScrollBack}
        />
      </View>
      {conversation.typing ? <TypingLine name={name} /> : null}
      <EnquiryMessageInputBar
        enquiryId={enquiryId}
        conversation={conversation}
        onWriting={props.onWriting}
        onArchiveIconPress={props.onArchiveIconPress}
      />
    </>
  );
}

const styles = StyleSheet.create({
  policy: { padding: Theme.SPACE_LARGE, borderRadius: 10, backgroundColor: Theme.OFF_WHITE_COLOR },
});

const POLICY = (
  <NoticeStrip kind="plain" style={styles.policy}>
    All payments must be taken via Brivolo. Sharing a phone number, email address or an external link that has
    reference to your contact information, is against the Brivolo policy.
  </NoticeStrip>
);
