import { extraOnDemand } from '@/widgets/status/onDemand';

export const ReminderDialog = extraOnDemand(() => import('./ReminderPopup').then((m) => m.ReminderPopup));
