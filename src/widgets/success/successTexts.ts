import { textOf } from '@/services/textFormats';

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
  return `${textOf(entry?.tutorName)} referred ${textOf(entry?.studentName)} to Brivolo`;
}

export function paymentTitle({ studentName, title }: PartnerSuccessItem, limitTitleLength?: boolean) {
  const letters = [...textOf(title)];
  const isCut = limitTitleLength && letters.length > SHORT_TITLE;
  return `${textOf(studentName)} paid for ${isCut ? `${letters.slice(0, SHORT_TITLE).join('')}...` : letters.join('')}`;
}

export function reviewCount(reviews: number | undefined) {
  const count = Number(reviews) || 0;
  return `${count} review${count > 1 ? 's' : ''}`;
}
