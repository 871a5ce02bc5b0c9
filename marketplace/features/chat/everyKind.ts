import { classSessions, type Enquiry } from '../../tables';
import { DAY, MINUTE } from '../../world/clock';
import type { World } from '../../world/world';
import type { NewMessage } from './conversation';

const CALL_LINK = '<a href="/virtualCall?msgId=12&index=0">Click to call</a>';

const recordedClass = (world: World, enquiry: Enquiry) =>
  classSessions.of(world, enquiry).find(({ recording }) => recording && !recording.isDeleted);

export const answeredCall = (world: World): NewMessage => ({
  type: 'VIRTUAL_CALL',
  dailStatus: 'ANSWERED',
  callRecordingUrl: `${world.origin}/sample-media/call-recording.mp3`,
  dialCallDuration: '8',
});

export const missedCall = ({ student }: Enquiry): NewMessage => ({
  itemType: 'IN',
  type: 'VIRTUAL_CALL',
  dailStatus: 'NO_ANSWER',
  messageInfo: `Missed call from ${student.name}. <a href="/virtualCall">Call back</a>`,
  detectedNumber: '08047100000',
});

/** One conversation with every message that a chat can draw, over three days. */
export function everyKindOfMessage(world: World, enquiry: Enquiry): NewMessage[] {
  const picture = (name: string) => `${world.origin}/assets/app/providerApp/${name}.png`;
  const file = (unitId: number, contentType: string, contentName: string): NewMessage => ({
    type: 'ATTACHMENT',
    attachmentDetails: JSON.stringify({ unitId, contentType, contentName }),
    fileContentUrl:
      contentType === 'image/png' ? picture('worksheet') : `${world.origin}/sample-media/course/guide.pdf`,
    iconUrl: picture('file-pdf'),
    size: '2.0 MB',
  });
  const instantCall = (itemType: 'IN' | 'OUT', callReceived: string): NewMessage => ({
    itemType,
    type: 'INSTANT_CALL',
    callDetails: JSON.stringify({ callReceived }),
  });

  const days: NewMessage[][] = [
    [
      { messageInfo: 'Hello! I teach this subject every weekday evening.\nShall we start with a demo?' },
      { itemType: 'IN', messageInfo: `Yes, please. You can ring me any time: ${CALL_LINK}` },
      { messageInfo: `And this is mine: ${CALL_LINK}` },
      { ...answeredCall(world), itemType: 'OUT' },
      missedCall(enquiry),
      { ...answeredCall(world), itemType: 'IN', type: 'CALL' },
      instantCall('OUT', 'DECLINED'),
      instantCall('IN', 'PENDING'),
      instantCall('IN', 'YES'),
    ],
    [
      file(1, 'application/pdf', 'Practice sheet 1.pdf'),
      { ...file(2, 'image/png', 'Homework.png'), itemType: 'IN' },
      {
        type: 'CLASS_RECORDING',
        contentName: 'Demo class',
        totalTime: 42,
        liveClassId: recordedClass(world, enquiry)?.liveClassId,
      },
      { messageInfo: 'My number is nine eight four five', status: 'REJECTED', reason: 'Phone number' },
      {
        itemType: 'IN',
        messageInfo: 'Write to me',
        status: 'REJECTED',
        isViolated: 1,
        reason: 'Email address',
      },
      { itemType: 'IN', messageInfo: 'Held back for review', status: 'PENDING' },
      { itemType: 'IN', deletedMessageBody: 'This message was deleted' },
      { itemType: 'SYSTEM', type: 'REPORTED', messageInfo: 'You reported an issue with this enquiry.' },
    ],
    [
      { itemType: 'SYSTEM', type: 'CONVERTED' },
      { type: 'PAYMENT_LINK', currencyCode: 'INR', amount: 4000 },
      { itemType: 'SYSTEM', type: 'SEEKERHIRED' },
      {
        itemType: 'IN',
        messageInfo: `Is <a href="${world.origin}/help/syllabus">this syllabus</a> the <b>latest</b>?`,
      },
      { messageInfo: 'Yes, that is the one. See you on Saturday!' },
    ],
  ];
  return days.flatMap((messages, day) =>
    messages.map((message, turn) => ({
      ...message,
      isRead: 1,
      at: enquiry.createdAt - (days.length - 1 - day) * DAY + turn * MINUTE,
    })),
  );
}
