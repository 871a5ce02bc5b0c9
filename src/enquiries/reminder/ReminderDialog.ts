import { dialogOnDemand } from '@/widgets/status/onDemand';

export const ReminderDialog = dialogOnDemand(() => import('./ReminderPopup').then((m) => m.ReminderPopup));
