import type { GlyphName, IconName } from '@/theme';
// The local marketplace reads this module too, in Node.
import { Palette } from '@/theme/Palette';

/** Where a student wants the classes. */
export const ClassLocation = {
  ONLINE: 'ONLINE',
  HOME: 'HOME',
  REGULAR: 'REGULAR',
  ATINSTITUTE: 'ATINSTITUTE',
} as const;

type ClassLocationEntry = {
  label: string;
  /** A glyph of the app's own font, or a standard icon. */
  icon: { glyph: GlyphName } | { standard: IconName };
};

export const ONLINE: ClassLocationEntry = { label: 'Online Class', icon: { standard: 'screen-desktop' } };
export const HOME: ClassLocationEntry = { label: "Student's Home", icon: { glyph: 'travel' } };
export const REGULAR: ClassLocationEntry = { label: "Tutor's Home", icon: { standard: 'home' } };
export const ATINSTITUTE: ClassLocationEntry = { label: 'At The Institute', icon: { standard: 'domain' } };

/** An unknown code counts as online. A company has no home: pass its `providerType` where that shows. */
export function classLocationOf(
  code: string | null | undefined,
  providerType?: string | null,
): ClassLocationEntry {
  switch (code) {
    case ClassLocation.HOME:
      return HOME;
    case ClassLocation.REGULAR:
      return providerType === 'COMPANY' ? ATINSTITUTE : REGULAR;
    case ClassLocation.ATINSTITUTE:
      return ATINSTITUTE;
    default:
      return ONLINE;
  }
}

/** The menu on a contacted enquiry. */
export const ContactedMenuConstants = {
  START_CLASSES: 'START_CLASSES',
  REPORT_INVALID: 'REPORT_INVALID',
  ARCHIVE: 'ARCHIVE',
  UNARCHIVE: 'UNARCHIVE',
} as const;

export const chargeTypes = {
  PER_HOUR: { label: 'Per hour', value: 'PER_HOUR' },
  PER_MONTH: { label: 'Per month', value: 'PER_MONTH' },
  PACKAGE: { label: 'Per complete assignment', value: 'PACKAGE' },
  NOT_ENOUGH_INFO: { label: 'Not enough information to provide quote', value: 'NOT_ENOUGH_INFO' },
} as const;

export const PRICING_TYPES = { PER_COURSE: 'Course', PER_HOUR: 'Hourly', PER_MONTH: 'Monthly' } as const;

/** The glyph that marks each type of enquiry. Other types have no mark. */
export const enquiryTypeGlyphs: ReadonlyMap<string, GlyphName> = new Map([
  ['MESSAGE', 'message'],
  ['NUMBER_VIEWED', 'view-enquiry'],
  ['OUTGOINGCALL', 'outgoing-call'],
  ['CALL_ANSWERED', 'outgoing-call'],
  ['CALL', 'incoming-call-list'],
  ['MISSED_CALL', 'missed-call'],
  ['REQUEST_CALL_BACK', 'outgoing-call'],
]);

/** The colour of a letter avatar follows from the row's id, so the row keeps it across launches. */
export function avatarColorOf(id: number | string | null | undefined): string {
  return Palette.avatars[Number(id) % Palette.avatars.length] ?? Palette.avatars[0];
}

export const months = [
  'Jan',
  'Feb',
  'Mar',
  'Apr',
  'May',
  'Jun',
  'Jul',
  'Aug',
  'Sep',
  'Oct',
  'Nov',
  'Dec',
] as const;
