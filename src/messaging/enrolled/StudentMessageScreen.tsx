import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWatched } from '@/platform/common/signal';
import { AboveKeyboard } from '@/platform/controls/keyboard';
import { isPresent } from '@/services/isEmpty';
import type { Id, ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import { NoConversation } from '../chat/ChatBar';
import { Conversation } from '../conversation/Conversation';
import { ConversationList } from '../conversation/ConversationList';
import { NO_UNSENT, useLiveEvents } from '../conversation/useConversation';
import { loadStudentConversation } from './api';
import { PlainComposer } from './PlainComposer';

/** The conversation with an enrolled student, without live events, outbox or attachments. */
export function StudentMessageScreen({ params }: ScreenProps<'StudentMessageScreen'>) {
  const attendeeId = params.enquiryItem?.attendeeId;
  const name = params.headerTitle || 'Student';
  useHeader({ title: name });
  if (!isPresent(attendeeId)) return <NoConversation />;
  return <PlainChat key={attendeeId} attendeeId={attendeeId} name={name} />;
}

function PlainChat({ attendeeId, name }: { attendeeId: Id; name: string }) {
  const [conversation] = useState(
    () =>
      new Conversation({
        nameOf: () => name,
        loadPage: (offset) => loadStudentConversation(attendeeId, offset),
      }),
  );
  const { reload, loadOlder } = conversation;
  const state = useWatched(conversation);
  useLiveEvents(undefined, conversation);
  const host = useMemo(() => ({ refreshList: reload }), [reload]);

  return (
    <AboveKeyboard style={styles.page}>
      <View style={styles.body}>
        <ConversationList
          conversation={{ ...state, unsent: NO_UNSENT, reload, loadOlder }}
          host={host}
          header={null}
          emptyText={`Start a conversation with ${name}`}
        />
      </View>
      <PlainComposer attendeeId={attendeeId} conversation={conversation} />
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.PAGE_BACKGROUND },
  body: { flex: 1 },
});
