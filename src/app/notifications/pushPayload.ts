import {
  anything,
  type Field,
  jsonText,
  record,
  required,
  text,
  textOrNumber,
  type ValueOf,
} from '@/services/network/fields';

export type PushPayload = ValueOf<typeof readPayload>;

/** Ids end up in addresses and requests, so a text with any other sign is none. */
export const id: Field<string | number> = (given) =>
  /^\w[\w-]*$/.test(text(given) ?? '') ? textOrNumber(given) : undefined;

export const readPayload = record({
  type: text,
  destination: text,
  messageType: text,
  id,
  senderId: id,
  senderName: text,
  url: text,
  notificationLink: text,
  mobileData: jsonText(record({ messageType: text, id })),
  /** Its shape depends on the destination: the readers below. */
  customData: anything,
});

export const readRecording = jsonText(record({ objectId: required(id) }));

export const readMissedCall = jsonText(record({ objectId: required(id), memberId: required(id) }));

export const readDemoReminder = jsonText(record({ sessionId: required(id), sessionStartTime: textOrNumber }));

export const readStudent = jsonText(record({ attendeeId: required(id) }));

export const readAddedStudent = jsonText(record({ attendee: required(id), studentName: text }));

const CHAT_ENQUIRY = {
  enquiryId: id,
  attendeeId: id,
  name: text,
  categoryName: text,
  messageMemberType: text,
  enquiryType: text,
  masterClassTitle: text,
  enquiryStatus: text,
};

/** The chat hands this record on to other screens, so no unchecked field may stay in it. */
function readChatEnquiry(given: unknown) {
  const enquiry = record(CHAT_ENQUIRY)(given);
  const checked = Object.entries(enquiry ?? {}).filter(([name]) => Object.hasOwn(CHAT_ENQUIRY, name));
  return enquiry && (Object.fromEntries(checked) as typeof enquiry);
}

export const readChat = jsonText(
  record({
    /** Empty for a chat with one student. */
    batchId: anything,
    messageThreadId: id,
    headerTitle: text,
    seekerMemberId: id,
    enquiryItem: jsonText(readChatEnquiry),
  }),
);
