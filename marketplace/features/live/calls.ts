import { type Door, type Feature, HttpError, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { providerOf } from '../../core/providerOf';
import { defineRows, type Enquiry, enquiries, type Push, type Row, sendPush } from '../../tables';
import { MINUTE } from '../../world/clock';
import type { World } from '../../world/world';
import { findConversation } from '../chat/table';
import { meetingOf } from './launch';

/** Its id travels as `messageId` and as `instantCallId`. */
interface InstantCall extends Row {
  enquiry: Enquiry;
  isIncoming: boolean;
  rangAt: number;
  /** A student who has answered waits for the provider to join. */
  state: 'RINGING' | 'ANSWERED' | 'JOINED' | 'ENDED';
}

const calls = defineRows<InstantCall>('call', 1_800_001);

/** Longer than a ring, so that an answer in its last second counts. */
const PATIENCE = 2 * MINUTE;
const ENDED = 'This call has ended.';

export const instantCalls: Feature = {
  endpoints: handlers({
    SCHEDULE_INSTANT_CALL: signedIn(({ world, account, params }) => {
      const conversation = findConversation(world, params.number('toMember'), account);
      if (!conversation) return { success: false, errMsg: 'This student cannot be called.' };
      if (conversation.facts.isAccountTemporarilyBlocked || conversation.facts.isAccountPermanentlyBlocked) {
        return { success: false, errMsg: 'Your account is blocked from making calls.' };
      }
      return { success: true, messageId: ring(world, conversation.enquiry, false).id };
    }),

    JOIN_INSTANT_CALL: signedIn(({ world, account, params }) => {
      const call = calls.find(world, account, params.number('messageId'));
      if (!call || call.enquiry.student.seekerMemberId !== params.number('toMember'))
        return { errMsg: ENDED };
      if (params.text('action') !== 'YES') {
        call.state = 'ENDED';
        return { responseData: { success: true } };
      }
      if (!isWaiting(world, call, call.isIncoming ? 'RINGING' : 'ANSWERED')) return { errMsg: ENDED };
      call.state = 'JOINED';
      return { responseData: { success: true, ...meetingOf(call.id) } };
    }),
  }),

  // Each takes {account} or {memberId}, and answers with the push message that it has sent to the provider's phones.
  doors: {
    /** With {student}, that member rings. */
    'POST /dev/calls/ring': ({ world, params }) => {
      const account = providerOf(world, params);
      const own = enquiries(world).filter(({ memberId }) => memberId === account.memberId);
      const enquiry = params.has('student')
        ? findConversation(world, params.number('student'), account)?.enquiry
        : own[calls.of(world, account).length % own.length];
      if (!enquiry) throw new HttpError(404, 'No such student');
      return sendPush(world, account.memberId, pushOf(ring(world, enquiry, true), 'INCOMING_CALL'));
    },

    'POST /dev/calls/answer': onRingingCall((call) => {
      if (call.isIncoming) throw new HttpError(409, 'The student is the caller');
      call.state = 'ANSWERED';
      return pushOf(call, 'CALL_RECEIVED');
    }),

    /** The student rejects the provider's call, or gives up their own. */
    'POST /dev/calls/reject': onRingingCall((call) => {
      call.state = 'ENDED';
      return pushOf(call, call.isIncoming ? 'CALL_DECLINED' : 'CALL_REJECTED');
    }),
  },
};

const ring = (world: World, enquiry: Enquiry, isIncoming: boolean) =>
  calls.add(world, enquiry, { enquiry, isIncoming, rangAt: world.clock.now(), state: 'RINGING' });

const isWaiting = (world: World, call: InstantCall, state: InstantCall['state']) =>
  call.state === state && world.clock.now() < call.rangAt + PATIENCE;

/** The one with that {messageId}, or else the newest. */
function onRingingCall(act: (call: InstantCall) => Push): Door {
  return ({ world, params }) => {
    const call = calls
      .of(world, providerOf(world, params))
      .findLast(
        (each) => isWaiting(world, each, 'RINGING') && each.id === params.number('messageId', each.id),
      );
    if (!call) throw new HttpError(404, 'No call is ringing');
    return sendPush(world, call.enquiry.memberId, act(call));
  };
}

function pushOf({ id, enquiry: { student, topic, locality } }: InstantCall, messageType: string) {
  return {
    customData: JSON.stringify({
      messageType,
      messageId: id,
      instantCallId: id,
      member: student.seekerMemberId,
      notificationTitle: student.name,
      memberPhotoURL: student.imageUrl.startsWith('#') ? undefined : student.imageUrl,
      category: topic.topicName,
      locationString: locality.city,
    }),
  };
}
