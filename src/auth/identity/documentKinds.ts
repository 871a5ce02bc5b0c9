export type DocumentKind = { label: string; idType: string; pattern?: RegExp };

/** The documents that sign-up takes. */
export const DOCUMENT_KINDS: DocumentKind[] = [
  { label: 'Aadhar Card', idType: 'AADHAR', pattern: /^\d{12}$/ },
  { label: 'Pan Card', idType: 'PAN', pattern: /^[a-zA-Z]{5}\d{4}[a-zA-Z]$/ },
  { label: 'Driving License', idType: 'DL' },
];

/** Judged as typed, because it is sent as typed. */
export function isNumberOf({ pattern }: DocumentKind, idNumber: string) {
  return idNumber !== '' && (pattern?.test(idNumber) ?? true);
}
