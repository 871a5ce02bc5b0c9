import { extraOnDemand } from '@/widgets/status/onDemand';

export const FilterDialog = extraOnDemand(() =>
  import('./EnquiryFilterModal').then((m) => m.EnquiryFilterModal),
);
