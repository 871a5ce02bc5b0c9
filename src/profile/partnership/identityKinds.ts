import { DOCUMENT_KINDS, type DocumentKind } from '@/auth';

/** Those of sign-up, and the documents of tutors abroad. */
export const IDENTITY_KINDS: DocumentKind[] = [
  ...DOCUMENT_KINDS,
  { label: 'Passport', idType: 'PASSPORT', pattern: /^[A-Z\d]{6,12}$/ },
  { label: 'Residence Visa', idType: 'VISA', pattern: /^[A-Z\d]{8,12}$/ },
  { label: 'Labour Card', idType: 'LABOUR', pattern: /^[A-Z]{1,2}-?\d{7,10}$/ },
  { label: 'Emirates ID', idType: 'EMIRATES', pattern: /^\d{15}$/ },
  { label: 'National Identity Card (CNIC)', idType: 'CNIC', pattern: /^\d{5}-\d{7}-\d$/ },
  { label: 'National Identity Card (NIC)', idType: 'NIC', pattern: /^\d{9}[VX]$/ },
];
