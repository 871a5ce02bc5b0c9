import { dialogOnDemand } from '@/widgets/status/onDemand';

export const FilterDialog = dialogOnDemand(() =>
  import('./EnquiryFilterModal').then((m) => m.EnquiryFilterModal),
);
