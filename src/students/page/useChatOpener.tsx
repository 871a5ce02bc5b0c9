import { useState } from 'react';
import { navigate } from '@/services/navigation/NavigationService';
import { NotJoinedNotice } from '@/widgets/students/ChatButton';
import type { KnownStudent } from '../routes';
import type { StudentDetails } from './api';

export type ChatOpener = ReturnType<typeof useChatOpener>;

/** The way into the chat for the page's header and its Info tab. Draw `notice` once. */
export function useChatOpener(student: KnownStudent) {
  const [showsNotice, setShowsNotice] = useState(false);
  const [wasOpened, setOpened] = useState(false);
  const tellNotJoined = () => setShowsNotice(true);

  function open({ memberId, categoryName }: StudentDetails, hasJoined: boolean) {
    if (!hasJoined || !memberId) return tellNotJoined();
    setOpened(true);
    navigate('NewMessageScreen', {
      headerTitle: student.name,
      attendeeId: student.attendeeId,
      seekerMemberId: memberId,
      enquiryItem: { enquiryId: student.enquiryId, categoryName, messageMemberType: 'Student' },
    });
  }

  return {
    open,
    wasOpened,
    tellNotJoined,
    notice: <NotJoinedNotice visible={showsNotice} onClose={() => setShowsNotice(false)} />,
  };
}
