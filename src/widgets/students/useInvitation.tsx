import { useState } from 'react';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { Id } from '@/services/navigation/routes';
import { resendInvitation } from './api';
import { InvitationPendingModal } from './InvitationPendingModal';

/** For a student who has not joined: `invite` sends the invitation again and opens `modal` with its link. */
export function useInvitation(attendeeId: Id | undefined, before?: 'payment' | 'scheduling') {
  const [opened, setOpened] = useState<{ isResent: boolean }>();
  const [inviteLink, setInviteLink] = useState<string>();

  /** Without the modal. Settles with whether the invitation went. */
  async function resend() {
    const { isSent, link } = await resendInvitation(attendeeId);
    if (isSent && link) setInviteLink(link);
    return isSent;
  }
  const [resendOnce, isWaiting] = useSubmitOnce(resend);

  function invite() {
    setOpened({ isResent: false });
    resendOnce();
  }

  const modal = (
    <InvitationPendingModal
      isVisible={opened !== undefined}
      toggleVisibilty={() => setOpened(undefined)}
      resendInvite={async () => (await resend()) && setOpened((now) => now && { isResent: true })}
      invitationStatus={opened?.isResent ? 'SENT' : undefined}
      isLinkComing={isWaiting}
      inviteLink={inviteLink}
      isfromRequestPaymentPopup={before === 'payment'}
      isfromScheduleClassPopup={before === 'scheduling'}
    />
  );
  return { invite, resend, modal };
}
