import type { PillProps } from '@/widgets';
import type { EnquiryHeader } from '../records/EnquiryHeader';

/** The page that hosts the card. */
export type HeaderMode = 'INBOX' | 'CONTACTED' | 'HIRED';

export const VIRTUAL_CALL = 'Virtual Call';

const PREVIEW_LENGTH = 100;

export function pillOf(header: EnquiryHeader, mode: HeaderMode): PillProps | undefined {
  if (mode === 'HIRED') return header.platformTag ? { label: header.platformTag, tone: 'orange' } : undefined;
  if (header.isTrialClass) return { label: 'Trial Booked' };
  if (header.isExclusive) return { label: 'Exclusive' };
  if (header.isFree) return { label: 'Free' };
  return header.isPlatinumLocalityMatched ? { label: 'Platinum' } : undefined;
}

type StatusLine = { label: string; opens?: 'report' | 'responseCount' };

export function statusLineOf(header: EnquiryHeader, mode: HeaderMode): StatusLine | undefined {
  const { tag, isProminentCity, isFree, isJob, isReportInaccurate } = header;
  if (!tag) return undefined;
  if (tag.includes('Auto-response') && mode !== 'CONTACTED') return { label: tag };
  if (isProminentCity && !isFree && !isJob && !isReportInaccurate)
    return { label: 'Report Invalid', opens: 'report' };
  return { label: tag, opens: tag.includes('Responded') ? 'responseCount' : undefined };
}

export function responseCountText({ tag = '', expirtyLeft }: EnquiryHeader) {
  const [count = ''] = tag.split(' ');
  const tutors = Number.parseInt(count, 10) === 1 ? 'Tutor has' : 'Tutors have';
  const responses = `${count} ${tutors} responded to this enquiry out of maximum of 10 allowed. `;
  if (!expirtyLeft) return responses;
  return `${responses}${expirtyLeft === 'closed' ? 'This enquiry is closed.' : `${expirtyLeft} left to respond to this enquiry.`}`;
}

/** Whether "Call" is offered for it. Words such as "Hidden" pass: pressing explains them. */
export function phoneValidator(phoneNumber: string | undefined) {
  return Boolean(phoneNumber && phoneNumber !== 'Not Available' && !phoneNumber.includes('X', 1));
}

/** Which buttons stand under the phone line. */
export function contactRowOf(header: EnquiryHeader, mode: HeaderMode) {
  const { allowSeekerContact, enquiryStatus, phoneNumber } = header;
  if (allowSeekerContact) return mode === 'INBOX' ? undefined : 'callAndPayment';
  const hasNumber = phoneNumber !== VIRTUAL_CALL && phoneValidator(phoneNumber);
  return enquiryStatus === 'CONTACTED' && hasNumber ? 'callAndWhatsApp' : undefined;
}

/** Nothing where there is no message and none is expected yet. */
export function lastMessageOf(header: EnquiryHeader, isInContact: boolean) {
  const { incoming_message: theirs, outgoing_message: own, isTrialClass } = header;
  const message = theirs || (own && `You: ${own}`) || (isInContact || isTrialClass ? 'No Message yet' : '');
  if (!message) return undefined;
  const lines = message.split(/[\r\n]/).map((each) => each.trim());
  const line = lines.filter(Boolean).join(' ');
  // Counted without line breaks, and in whole letters, so that the cut leaves no half of an emoji.
  if ([...message.replace(/[\r\n]/g, '')].length <= PREVIEW_LENGTH) return { text: line, isCut: false };
  return { text: `${[...line].slice(0, PREVIEW_LENGTH).join('')}...`, isCut: true };
}
