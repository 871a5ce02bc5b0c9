import { navigate } from '@/services/navigation/NavigationService';
import type { EnquiryListType } from '../api';
import { CARD_VARIANTS } from '../card/cardFacts';
import type { ListSettings } from '../list/listSettings';
import { rowParamsOf } from '../list/openEnquiry';

export function demoListOf(
  type: EnquiryListType,
  card = CARD_VARIANTS.demos as ListSettings['card'],
): ListSettings {
  return {
    type,
    card,
    open: (item, opener) => navigate('TransactionEnquiryPage', rowParamsOf(item, opener)),
    leavesOn: ['archive'],
    reminderHint: 'Once a reminder is set,the enquiry will be visible is Starred Tab.',
  };
}

export type SubTab = { label: string; settings: ListSettings; empty?: { title: string; text: string } };

export const SCHEDULED: SubTab = {
  label: 'Scheduled',
  settings: demoListOf('DEMO_SCHEDULED'),
  empty: {
    title: 'No Scheduled Demos Yet!',
    text: 'Schedule a demo class with an enquiry to get started. Once you do, it will appear here.',
  },
};

export const DEMO_TABS: SubTab[] = [
  SCHEDULED,
  {
    label: 'Cancelled',
    settings: demoListOf('DEMO_CANCELLED'),
    empty: {
      title: 'No Canceled Demos Yet!',
      text: 'Any demo classes that are canceled will appear here. Follow-up on your canceled demos to reschedule.',
    },
  },
  {
    label: 'Attended',
    settings: demoListOf('DEMO_ATTENDED'),
    empty: {
      title: 'No Attended Demos Yet!',
      text: 'Once an enquiry attends a demo, it will appear here. You can easily collect payment after a demo by sending a payment link.',
    },
  },
  {
    label: 'Absent',
    settings: demoListOf('DEMO_ABSENT'),
    empty: {
      title: 'No Absent Demos Yet!',
      text: 'If any enquiry misses a scheduled demo, it will appear here. Follow up with the enquiry to reschedule.',
    },
  },
];

/** The newer home has a whole tab for it. */
export const PAYMENTS: SubTab = { label: 'Payments', settings: demoListOf('PAYMENT_REQUESTED') };
