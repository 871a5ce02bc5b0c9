import { useState } from 'react';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { tellFailedChange, tellRefusal } from '@/services/network/outcome';
import type { PagedListHandle } from '@/services/paging/usePagedList';
import type { EnquiryListItem } from '../api';
import { changeReminder } from './changeReminder';
import { ReminderDialog } from './ReminderDialog';

type Reminder = Pick<EnquiryListItem, 'enqId' | 'reminderDate' | 'reminderString'>;

/**
 * The reminders of a list's rows: the bell changes at once, and goes back if the server does not agree.
 * The pop-up belongs to the list, because a card's view is handed from row to row. Draw `reminderDialog` once.
 */
export function useRowReminder(
  { rows, changeRow }: Pick<PagedListHandle<EnquiryListItem>, 'rows' | 'changeRow'>,
  hint: string | undefined,
) {
  const [opened, setOpened] = useState<EnquiryListItem>();
  // A newer page may know of another time.
  const open = opened && (rows.find(({ enqId }) => enqId === opened.enqId) ?? opened);
  const [picked, setPicked] = useState<Record<number, Date>>({});
  // Two requests for one row could overtake each other.
  const [underWay] = useState(() => new Set<number>());
  const show = (reminder: Reminder) => changeRow(reminder.enqId, (row) => ({ ...row, ...reminder }));

  async function change({ enqId, reminderDate, reminderString }: EnquiryListItem, at?: Date) {
    if (underWay.has(enqId)) return;
    underWay.add(enqId);
    const before = { enqId, reminderDate, reminderString };
    setOpened(undefined);
    show({ enqId, reminderDate: at?.toISOString(), reminderString: undefined });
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
    openReminder: useStableCallback((row: EnquiryListItem) => {
      if (!underWay.has(row.enqId)) setOpened(row);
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
        onClose={() => setOpened(undefined)}
      />
    ),
  };
}
