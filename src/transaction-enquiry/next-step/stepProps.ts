import type { EnquiryRecords } from '@/enquiry-detail';

/** What the page does for the buttons of a step. */
export type StepActions = {
  onContact: () => void;
  /** "Contact" asks for no message first. */
  spendsCoins: boolean;
  onContactLater: () => void;
  /** For a response that the marketplace has sent in the provider's name. */
  onConfirmCall: () => void;
  isContacting: boolean;
  onCall: () => void;
  isCalling: boolean;
  onMessage: () => void;
  onAcceptDemo: () => void;
  onRequestPayment: () => void;
  onArchive: () => void;
  onReport: () => void;
};

export type StepProps = EnquiryRecords & StepActions & { hasInternationalNumber?: boolean };
