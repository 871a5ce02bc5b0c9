export type ReferralEntry = {
  date?: string | number;
  tutorName?: string;
  studentName?: string;
  imageUrl?: string;
};

export type PartnerSuccessItem = ReferralEntry & {
  /** What the student paid for. */
  title?: string;
  tutorSeoUrl?: string;
  partnershipTier?: string;
  isCertified?: number | boolean;
  ratings?: number;
  reviews?: number;
};

const SHORT_TITLE = 20;

export function referralTitle(entry: ReferralEntry | undefined) {
  return `${entry?.tutorName ?? ''} referred ${entry?.studentName ?? ''} to Brivolo`;
}

export function paymentTitle(
  { studentName = '', title = '' }: PartnerSuccessItem,
  limitTitleLength?: boolean,
) {
  const letters = [...title];
  const isCut = limitTitleLength && letters.length > SHORT_TITLE;
  return `${studentName} paid for ${isCut ? `${letters.slice(0, SHORT_TITLE).join('')}...` : letters.join('')}`;
}

export function reviewCount(count = 0) {
  return `${count} review${count > 1 ? 's' : ''}`;
}
