import { useState } from 'react';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { Id } from '@/services/navigation/routes';
import { resendInvitation } from './api';
import { InvitationPendingModal } from './InvitationPendingModal';

/** For a student who has not joined: `invite` sends the invitation again and opens `modal` with its link. */
export function useInvitation(attendeeId: Id | undefined, before?: 'payment' | 'scheduling') {
  // Each names its student, since a list hands a row's state on to other rows.
  const [opened, setOpened] = useState<{ attendeeId: Id | undefined; isResent: boolean }>();
  const [known, setKnown] = useState<{ attendeeId: Id | undefined; link: string }>();

  /** Without the modal. Settles with whether the invitation went. */
  async function resend() {
    const { isSent, link } = await resendInvitation(attendeeId);
    if (isSent && link) setKnown({ attendeeId, link });
    return isSent;
  }
  const [resendOnce, isWaiting] = useSubmitOnce(resend);

  function invite() {
    setOpened({ attendeeId, isResent: false });
    resendOnce();
  }

  const modal = (
    <InvitationPendingModal
      isVisible={opened !== undefined && opened.attendeeId === attendeeId}
      toggleVisibilty={() => setOpened(undefined)}
      resendInvite={async () => (await resend()) && setOpened((now) => now && { ...now, isResent: true })}
      invitationStatus={opened?.isResent ? 'SENT' : undefined}
      isLinkComing={isWaiting}
      inviteLink={known?.attendeeId === attendeeId ? known?.link : undefined}
      isfromRequestPaymentPopup={before === 'payment'}
      isfromScheduleClassPopup={before === 'scheduling'}
    />
  );
  return { invite, resend, modal };
}
