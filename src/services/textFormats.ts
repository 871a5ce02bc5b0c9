const KB = 1024;
const MB = KB * KB;
const GB = MB * KB;

/** 1 is "1st", 12 is "12th". */
export function getOrdinalSuffix(number: number): string {
  const isTeen = Math.floor(number / 10) % 10 === 1;
  return `${number}${(!isTeen && ['th', 'st', 'nd', 'rd'][number % 10]) || 'th'}`;
}

/** "FATHER" is "Father". */
export function capitalizeWord(text: string | null | undefined): string {
  return text ? text.charAt(0).toUpperCase() + text.slice(1).toLowerCase() : '';
}

/** "Father of Anand Rao". Whoever booked for themselves is nobody's relation. */
export function relationText(student: { relation?: string; accountHolderName?: string }) {
  const { relation, accountHolderName } = student;
  return relation && relation !== 'MYSELF' && accountHolderName
    ? `${capitalizeWord(relation)} of ${accountHolderName}`
    : '';
}

/** However they were typed: a keyboard leaves a blank behind, which the server may not keep. */
export const isSameName = (one = '', other = '') => one.trim().toLowerCase() === other.trim().toLowerCase();

/** "0 Group", "1 Group", "2 Groups". */
export const countText = (count: number, noun: string) => `${count} ${noun}${count > 1 ? 's' : ''}`;

/** "0 Students", "1 Student". */
export const studentCountText = (count: number) => `${count} ${count === 1 ? 'Student' : 'Students'}`;

/** 1280 is "1.3 KB". What is no number is "". */
export function convertSizeInBytes(size: number | string | null | undefined): string {
  const bytes = typeof size === 'number' ? size : Number.parseInt(size ?? '', 10);
  if (Number.isNaN(bytes)) return '';
  if (bytes < KB / 2) return `${bytes} B`;
  const [unit, name] = bytes < MB ? [KB, 'KB'] : bytes < GB ? [MB, 'MB'] : [GB, 'GB'];
  return `${Math.round((bytes / unit) * 10) / 10} ${name}`;
}

export function escapeRegExp(text: string): string {
  return text.replace(/[-[\]{}()*+?.,\\^$|#\s]/g, '\\$&');
}

/** A reply's field as text that can be drawn: "" for anything but a text or a number. */
export function textOf(value: unknown): string {
  return typeof value === 'string' || Number.isFinite(value) ? String(value) : '';
}
