import moment from 'moment';

/** On the 24-hour clock. */
type TimeOfDay = { hour: number; minute: number };

/**
 * Writes a time of day by a moment pattern: the server's "HH:mm A" ("16:30 PM"), its "hh:mma" ("04:30pm"),
 * or any other. An unreadable time is "".
 */
export function clockText(time: string | Date | TimeOfDay | null | undefined, pattern = 'hh:mm A'): string {
  const known = typeof time === 'string' ? readClock(time) : time;
  if (!known) return '';
  // In UTC, where no change of the clocks makes an hour of today vanish.
  const written = known instanceof Date ? moment(known) : moment.utc(known);
  return written.isValid() ? written.format(pattern) : '';
}

/** Reads "16:30 PM", "04:30pm", "4:30 PM" and "16:30" alike. */
export function readClock(text: string | null | undefined): TimeOfDay | undefined {
  const match = /^(\d{1,2}):([0-5]\d)(?::[0-5]\d)?\s*([ap]m)?$/i.exec(text?.trim() ?? '');
  if (!match) return undefined;

  const hour = Number(match[1]);
  const minute = Number(match[2]);
  const half = match[3]?.toLowerCase();
  if (hour > 23) return undefined;
  if (!half || hour > 12) return { hour, minute };
  return { hour: (hour % 12) + (half === 'pm' ? 12 : 0), minute };
}
