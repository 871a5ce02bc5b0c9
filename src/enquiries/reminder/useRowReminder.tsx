import { useState } from 'react';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { tellFailedChange, tellRefusal } from '@/services/network/outcome';
import type { EnquiryListItem } from '../api';
import { changeReminder } from './changeReminder';
import { ReminderDialog } from './ReminderDialog';

type Reminder = Pick<EnquiryListItem, 'enqId' | 'reminderDate' | 'reminderString'>;

/**
 * The reminders of a list's rows: the bell changes at once, and goes back if the server does not agree.
 * The pop-up belongs to the list, because a card's view is handed from row to row. Draw `reminderDialog` once.
 */
export function useRowReminder(
  changeRow: (id: number, change: (row: EnquiryListItem) => EnquiryListItem) => void,
  hint: string | undefined,
) {
  const [open, setOpen] = useState<Reminder>();
  const [picked, setPicked] = useState<Record<number, Date>>({});
  // Two requests for one row could overtake each other.
  const [underWay] = useState(() => new Set<number>());
  const show = (reminder: Reminder) => changeRow(reminder.enqId, (row) => ({ ...row, ...reminder }));

  async function change(before: Reminder, at?: Date) {
    const { enqId } = before;
    if (underWay.has(enqId)) return;
    underWay.add(enqId);
    const after = { enqId, reminderDate: at?.toISOString(), reminderString: undefined };
    setOpen(undefined);
    show(after);
    try {
      const outcome = await changeReminder(enqId, at);
      if (outcome.isDone) return;
      show(before);
      tellRefusal(outcome);
    } catch (error) {
      show(before);
      tellFailedChange(error);
    } finally {
      underWay.delete(enqId);
    }
  }

  return {
    openReminder: useStableCallback(({ enqId, reminderDate, reminderString }: EnquiryListItem) => {
      if (!underWay.has(enqId)) setOpen({ enqId, reminderDate, reminderString });
    }),
    reminderDialog: open && (
      <ReminderDialog
        reminderDate={open.reminderDate}
        reminderString={open.reminderString}
        hint={hint}
        picked={picked[open.enqId]}
        onPick={(at) => setPicked({ ...picked, [open.enqId]: at })}
        onSave={(at) => void change(open, at)}
        onCancelReminder={() => void change(open)}
        onClose={() => setOpen(undefined)}
      />
    ),
  };
}
