import type { EnquiryCounts } from '@/services/account/enquiryCounts';

export const closedCountOf = (counts: EnquiryCounts) => counts.data.closedCount ?? counts.closedCount;
