import type { Id } from '@/services/navigation/routes';
import { doneUnlessRefused } from '@/services/network/changes';
import { text } from '@/services/network/fields';
import { accepted, replyWith, serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

export const server = requestsOf({
  CONTACTED_YES: serverReply,
  ARCHIVE_ATTENDEE: serverReply,
  RESTORE_ARCHIVE_ATTENDEE: serverReply,
  RESEND_INVITATION: replyWith({ joinUrl: text }),
});

export const markHired = async (enquiryId: number | string) =>
  doneUnlessRefused(await server.post('CONTACTED_YES', { enquiryId }));

export async function setArchived(attendeeId: Id | undefined, isArchived: boolean) {
  const endpoint = isArchived ? 'ARCHIVE_ATTENDEE' : 'RESTORE_ARCHIVE_ATTENDEE';
  return doneUnlessRefused(await server.post(endpoint, { attendeeList: [attendeeId] }));
}

export async function resendInvitation(attendeeId: Id | undefined) {
  const reply = await server.post('RESEND_INVITATION', { attendeeId });
  return { isSent: accepted(reply), link: reply.joinUrl };
}
