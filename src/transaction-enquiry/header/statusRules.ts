import type { EnquiryHeader, EnquiryRecords } from '@/enquiry-detail';
import { accountText } from '@/services/dates/accountClock';
import { awaitsAcceptance, isInContact } from '../next-step/nextSteps';

export const isInFollowUp = (header: EnquiryHeader) => isInContact(header) || Boolean(header.isTrialClass);

type Standing = { kind: 'payment' | 'tag' | 'cancelled'; text: string } | { kind: 'demo' | 'responses' };

/** The one line that says where the enquiry stands. */
export function standingOf(header: EnquiryHeader): Standing | undefined {
  const { tag = '', demoTime, proposalSentDate, payDoneDate, enquiryStatus } = header;
  const payment = (label: string, day?: string): Standing => ({
    kind: 'payment',
    text: day ? `${label} on ${day}` : label,
  });
  if (tag === 'Payment')
    return payment('Payment requested', accountText(proposalSentDate, 'ddd, DD MMM YYYY'));
  if (tag === 'Payment Done') return payment('Payment done', payDoneDate);
  if (demoTime) return { kind: 'demo' };
  if (proposalSentDate || !tag) return undefined;
  if (tag.includes('Auto-response') && enquiryStatus !== 'CONTACTED') return { kind: 'tag', text: tag };
  if (tag.includes('Cancelled')) return { kind: 'cancelled', text: tag };
  return tag.includes('Responded') ? { kind: 'responses' } : { kind: 'tag', text: tag };
}

export type Action = 'call' | 'message' | 'schedule' | 'reschedule' | 'payment';

const DEMO_ACTIONS: Record<string, Action> = { Schedule: 'schedule', Reschedule: 'reschedule' };

/** The buttons under the status, from left to right. */
export function actionsOf({ header, detail }: EnquiryRecords, hasInternationalNumber?: boolean): Action[] {
  if (!isInFollowUp(header) && detail.buttonType !== 'SCHEDULE_DEMO') return [];
  const { enquiryStatus, isTrialClass, demoButton = '' } = header;
  const mayWrite = enquiryStatus === 'CONTACTED' || enquiryStatus === 'INBOX' || isTrialClass;
  const contact: Action[] = !hasInternationalNumber ? ['call'] : mayWrite ? ['message'] : [];
  if (header.tag === 'Payment Done') return contact;
  const demo = awaitsAcceptance(detail) ? undefined : DEMO_ACTIONS[demoButton];
  return [...contact, ...(demo ? [demo] : []), 'payment'];
}
