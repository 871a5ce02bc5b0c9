import { settings } from '@/services/settings';

type TermsSection = {
  heading: string;
  paragraphs?: string[];
  bullets?: string[];
  clauses?: string[];
  /** Paragraphs by the bold title that leads each. */
  titled?: Record<string, string>;
};

const { OPERATOR_NAME, OPERATOR_ADDRESS, LISTING_DOMAIN, SUPPORT_EMAIL } = settings;

// A sample that no lawyer has read: a release supplies its own.
export const TERMS: TermsSection[] = [
  {
    heading: 'WHO MAY USE THE SERVICE',
    paragraphs: [
      'Brivolo Secure Pay is open to adults who can enter into a contract and have a Brivolo account.',
    ],
  },
  {
    heading: 'DEFINITIONS',
    bullets: [
      '"Student" is whoever pays for classes through Brivolo Secure Pay.',
      '"Tutor" is the person or institute that gives those classes.',
      '"Transaction" is one payment of a Student to a Tutor.',
      '"Customer Charge" is the whole amount that the Student pays, with taxes.',
      `"Listing Web Site" is ${LISTING_DOMAIN}.`,
      'Student and Tutor together are the "Users".',
    ],
  },
  {
    heading: 'A TECHNOLOGY PLATFORM AND INTERMEDIARY',
    paragraphs: [
      'Brivolo Secure Pay passes fees from Students to Tutors. It gives no classes and is not a bank.',
      'The agreement about the classes is between the Users alone.',
    ],
    clauses: [
      'The Users agree on the fee, the hours and the content of the classes.',
      'Brivolo may hold back a Transaction that it has reason to think fraudulent.',
    ],
  },
  {
    heading: 'OBLIGATIONS OF THE PLATFORM',
    clauses: [
      'Brivolo shows its charges before a request is sent.',
      'Brivolo keeps a record of every Transaction and shows it to the Tutor.',
    ],
  },
  {
    heading: 'OBLIGATIONS OF THE TUTOR',
    clauses: [
      'The Tutor gives the classes that were paid for, and marks attendance truthfully.',
      'The Tutor takes all later payments of that Student through Brivolo Secure Pay.',
      `The Tutor keeps the bank details up to date, and reports any misuse to ${SUPPORT_EMAIL}.`,
    ],
  },
  {
    heading: 'REPRESENTATIONS AND WARRANTIES',
    paragraphs: [
      'Each User confirms that the details given are true and that the User may accept these terms.',
    ],
  },
  {
    heading: 'DISCLAIMER OF WARRANTIES AND LIMITATION OF LIABILITY',
    paragraphs: [
      'BRIVOLO SECURE PAY IS PROVIDED AS IT IS. AS FAR AS THE LAW ALLOWS, LIABILITY IS LIMITED TO THE CHARGES ON THE TRANSACTION CONCERNED.',
    ],
  },
  {
    heading: 'CHARGEBACKS',
    paragraphs: [
      "An amount that a Student's bank takes back may be deducted from the Tutor's next transfers.",
    ],
  },
  {
    heading: 'REFUNDS',
    titled: {
      'For Students': `A refund of hours that were not taught can be asked for at ${SUPPORT_EMAIL}.`,
      'For Tutors': 'Refunded hours are not paid out. Hours that were taught are.',
    },
  },
  {
    heading: 'PAYMENT AND SETTLEMENT TERMS',
    clauses: [
      "Earnings are transferred weekly to the Tutor's bank account.",
      "Brivolo's charges and any tax collected at source are deducted first.",
      'The Tutor is responsible for all other taxes.',
    ],
  },
  {
    heading: 'GENERAL PROVISIONS',
    titled: {
      'Dormant Accounts': 'An account that has long been unused may be closed after notice.',
      Assignment: 'A User may not pass rights under these terms to anyone else.',
      'Principal-to-Principal Relationship':
        'These terms make nobody an employee, agent or partner of another.',
      Waivers: 'A right that is not used is not given up.',
      'Force Majeure': 'Nobody is liable for a delay caused by events beyond their control.',
      Arbitration: 'A dispute that talks do not settle goes to a single arbitrator.',
      Notice: `Notices go in writing to ${OPERATOR_NAME}, ${OPERATOR_ADDRESS}.`,
      'Entire Agreement': 'These terms are the whole agreement about Brivolo Secure Pay.',
      Severability: 'If one provision is void, the others still hold.',
      Jurisdiction: "The courts at the operator's registered address have jurisdiction.",
    },
  },
];
