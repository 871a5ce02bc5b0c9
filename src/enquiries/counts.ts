import type { EnquiryCounts } from '@/services/account/enquiryCounts';

/** A figure of the counts reply; nothing where the server sent no number. */
export const figureOf = (value: unknown) => (typeof value === 'number' ? value : undefined);

export const closedCountOf = (counts: EnquiryCounts) =>
  figureOf(counts.data.closedCount) ?? figureOf(counts.closedCount);
