import { useState } from 'react';
import { navigate } from '@/services/navigation/NavigationService';
import type { Id, RouteParams } from '@/services/navigation/routes';
import { ChatButton, NotJoinedNotice } from '@/widgets/students/ChatButton';

type Props = {
  name: string | undefined;
  student: { attendeeId: Id; memberId?: Id; unreadMessageCount?: number };
  enquiryItem: RouteParams['NewMessageScreen']['enquiryItem'];
};

/** Opens the chat with a student, or says that there can be none yet. */
export function MessageButton({ name, student, enquiryItem }: Props) {
  const { attendeeId, memberId, unreadMessageCount } = student;
  const [showsNotice, setShowsNotice] = useState(false);

  function open() {
    if (memberId === undefined) setShowsNotice(true);
    else
      navigate('NewMessageScreen', { headerTitle: name, attendeeId, seekerMemberId: memberId, enquiryItem });
  }

  return (
    <>
      <ChatButton name={name} unreadCount={unreadMessageCount} onPress={open} />
      <NotJoinedNotice visible={showsNotice} onClose={() => setShowsNotice(false)} />
    </>
  );
}
