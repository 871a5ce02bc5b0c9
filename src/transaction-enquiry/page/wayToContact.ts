import type { EnquiryRecords } from '@/enquiry-detail';

/** Where a contact button leads. Whoever asks to write or to bid is never charged for a contact without a message. */
export function wayToContact({ header, detail }: EnquiryRecords, asksToWrite: boolean) {
  if (header.accountDeactivated) return 'deactivated';
  if (detail.buttonType === 'ID_VERIFY') return 'verifyId';
  const needsMessage = detail.buttonType === 'APPLY' || detail.enquiryType === 'JOB';
  return needsMessage || asksToWrite ? 'composer' : 'withoutMessage';
}
