import { COIN_PURCHASE_PAGE } from '../records/contactPrice';
import { hasEnquiryButton } from '../records/EnquiryButton';
import type { EnquiryDetail } from '../records/EnquiryDetail';
import type { EnquiryRecords } from '../records/useEnquiry';

// What the first generation of the page offers. The second decides in another order, by a table of its own.

export type NextStep =
  | 'verifyEmail'
  | 'buyCoins'
  | 'verifyId'
  | 'upgrade'
  | 'hired'
  | 'closed'
  | 'contact'
  | 'autoApplied'
  | 'startedClasses';

type Row = {
  step: NextStep | undefined;
  when: (records: EnquiryRecords) => boolean | undefined;
  isFinal?: true;
};

const hasCode =
  (...codes: string[]) =>
  ({ detail }: EnquiryRecords) =>
    codes.includes(detail.buttonType ?? '');
const isClosed = hasCode('NEED_CLOSED');
const isHired = ({ header }: EnquiryRecords) => header.enquiryStatus === 'HIRED';
const mustPay = ({ detail }: EnquiryRecords) => detail.upgradeUrl === COIN_PURCHASE_PAGE;
const hasStartedElsewhere = (enquiry: EnquiryRecords) =>
  enquiry.detail.isStudentConvertedForNeed && !isHired(enquiry);

export const mayContact = hasCode('CONTACT', 'APPLY');

/** The first row that holds is the candidate. Without one there is no step. */
const STEPS: Row[] = [
  { step: 'verifyEmail', when: ({ detail }) => detail.emailVerified === false },
  { step: 'buyCoins', when: hasCode('BUYMORECOINS') },
  { step: 'buyCoins', when: (enquiry) => mustPay(enquiry) && !isClosed(enquiry) },
  { step: 'verifyId', when: hasCode('ID_VERIFY') },
  { step: 'upgrade', when: hasCode('UPGRADE'), isFinal: true },
  { step: 'hired', when: isHired },
  { step: 'closed', when: (enquiry) => mayContact(enquiry) && enquiry.header.isArchive, isFinal: true },
  { step: 'contact', when: mayContact },
];

/** The first row that holds replaces a candidate that is not final. */
const OVERRIDES: Row[] = [
  { step: 'autoApplied', when: ({ header }) => header.enquiryType === 'AUTO_APPLIED_NEED' },
  {
    step: undefined,
    when: (enquiry) => hasStartedElsewhere(enquiry) && enquiry.detail.enquiryStatus === 'HIRED',
  },
  { step: 'startedClasses', when: hasStartedElsewhere },
  { step: 'closed', when: (enquiry) => isClosed(enquiry) && !isHired(enquiry) && !mustPay(enquiry) },
];

export function nextStepOf(enquiry: EnquiryRecords): NextStep | undefined {
  const holds = (row: Row) => row.when(enquiry);
  const candidate = STEPS.find(holds);
  if (!candidate || candidate.isFinal) return candidate?.step;
  return (OVERRIDES.find(holds) ?? candidate).step;
}

/** Where the contact step's buttons lead. */
export function wayToContact({ header, detail }: EnquiryRecords, when: 'now' | 'later') {
  if (detail.buttonType === 'APPLY') return 'quote';
  // The bid is set in the form: "Contact Later" must never spend the full price at once.
  return header.enquiryType === 'JOB' || when === 'later' ? 'msg' : 'withoutMessage';
}

type Footer = 'reviewWait' | 'migrate' | 'idVerification' | 'pendingApproval' | 'closed' | 'buttonMessage';

const FOOTERS = new Map<string | undefined, Footer | undefined>([
  ['UPGRADE', undefined],
  ['REVIEW', 'reviewWait'],
  ['MIGRATE_TUTOR_MESSAGE', 'migrate'],
  ['CONTACT', 'idVerification'],
  ['APPLY', 'idVerification'],
  ['ID_VERIFY', 'idVerification'],
  ['PENDING_APPROVAL', 'pendingApproval'],
  ['NEED_CLOSED', 'closed'],
]);

export function footerOf({ buttonType, isTrialClass }: EnquiryDetail): Footer | undefined {
  if (isTrialClass) return undefined;
  if (FOOTERS.has(buttonType)) return FOOTERS.get(buttonType);
  return hasEnquiryButton(buttonType) ? 'buttonMessage' : undefined;
}
