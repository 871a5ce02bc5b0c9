import { latinDigits } from '@/platform/common/plainText';

export type DocumentKind = { label: string; idType: string; pattern?: RegExp };

/** The documents that sign-up takes. */
export const DOCUMENT_KINDS: DocumentKind[] = [
  { label: 'Aadhar Card', idType: 'AADHAR', pattern: /^\d{12}$/ },
  { label: 'Pan Card', idType: 'PAN', pattern: /^[a-zA-Z]{5}\d{4}[a-zA-Z]$/ },
  { label: 'Driving License', idType: 'DL' },
];

/** The number as it is sent, if it is one of this kind. Cards print blanks and hyphens that do not belong to it. */
export function numberOf({ pattern = /./ }: DocumentKind, typed: string) {
  const written = latinDigits(typed);
  return [written, written.replace(/[\s-]/g, '')].find((number) => pattern.test(number));
}
