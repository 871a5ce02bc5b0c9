import { useMemo } from 'react';
import { View } from 'react-native';
import { AboveKeyboard } from '@/platform/controls/keyboard';
import { useAccount } from '@/services/account/storedAccount';
import { isPresent } from '@/services/isEmpty';
import type { Id, ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { outboxKey } from '@/services/storage/LocalDatabase';
import { layout } from '@/widgets';
import { postMessage } from '../api';
import { NoConversation } from '../chat/ChatBar';
import { ConversationList } from '../conversation/ConversationList';
import { NO_UNSENT, useConversation } from '../conversation/useConversation';
import { loadStudentConversation } from './api';
import { PlainComposer } from './PlainComposer';

/** The conversation with an enrolled student, without live events or attachments. */
export function StudentMessageScreen({ params }: ScreenProps<'StudentMessageScreen'>) {
  const attendeeId = params.enquiryItem?.attendeeId;
  const name = params.headerTitle || 'Student';
  useHeader({ title: name });
  if (!isPresent(attendeeId)) return <NoConversation />;
  return <PlainChat key={attendeeId} attendeeId={attendeeId} name={name} />;
}

function PlainChat({ attendeeId, name }: { attendeeId: Id; name: string }) {
  const memberId = useAccount().user?.userid ?? '';
  const conversation = useConversation({
    outboxKey: outboxKey(memberId, 'attendee', attendeeId),
    nameOf: () => name,
    loadPage: (offset) => loadStudentConversation(attendeeId, offset),
    post: (message, signal) => postMessage({ attendeeId, message }, signal),
  });
  const { reload } = conversation;
  const host = useMemo(() => ({ refreshList: reload }), [reload]);

  return (
    <AboveKeyboard style={layout.screen}>
      <View style={layout.fill}>
        <ConversationList
          conversation={{ ...conversation, unsent: NO_UNSENT }}
          host={host}
          header={null}
          emptyText={`Start a conversation with ${name}`}
        />
      </View>
      <PlainComposer conversation={conversation} />
    </AboveKeyboard>
  );
}
