import { useState } from 'react';
import { tellFailedChange } from '@/services/network/changes';
import type { PagedListHandle } from '@/services/paging/usePagedList';
import type { EnquiryListItem } from '../api';
import { changeReminder } from './changeReminder';
import { ReminderDialog } from './ReminderDialog';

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

  async function change({ enqId, reminderDate, reminderString }: EnquiryListItem, at?: Date) {
    const show = (reminder: Pick<EnquiryListItem, 'reminderDate' | 'reminderString'>) =>
      changeRow(enqId, (row) => ({ ...row, ...reminder }));
    setOpened(undefined);
    show({ reminderDate: at?.toISOString(), reminderString: undefined });
    try {
      await changeReminder(enqId, at);
    } catch (error) {
      show({ reminderDate, reminderString });
      tellFailedChange(error);
    }
  }

  return {
    openReminder: setOpened,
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
