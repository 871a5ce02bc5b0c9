import type { Id } from '@/services/navigation/routes';
import { doneIfAccepted } from '@/services/network/changes';
import { flag, record, required, text, textOrNumber, type ValueOf } from '@/services/network/fields';
import { orGone } from '@/services/network/RequestError';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { tellClassChange } from '@/services/news';

export type AcceptDemoDetails = ValueOf<typeof server.rows.GET_ACCEPT_DEMO_DETAILS>;

type AttendeeId = Id | null | undefined;

export const server = requestsOf({
  GET_ACCEPT_DEMO_DETAILS: record({
    name: text,
    categoryName: text,
    classLocPref: text,
    location: text,
    demoTime: required(textOrNumber),
    /** The provider may leave training mode now. */
    showAutoAcceptMessage: flag,
  }),
  ACCEPT_DEMO_FROM_ENQUIRY: serverReply,
});

export const loadAcceptDemoDetails = (enquiryId: Id | undefined, attendeeId: AttendeeId) =>
  orGone(server.get('GET_ACCEPT_DEMO_DETAILS', { enquiryId, attendeeId }));

export const acceptDemo = async (attendeeId: AttendeeId, turnOffTrainingMode: boolean) =>
  doneIfAccepted(
    await server.get('ACCEPT_DEMO_FROM_ENQUIRY', { attendeeId, turnOffTrainingMode }),
    tellClassChange,
  );
