import { useEffect, useMemo, useState } from 'react';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { navigate } from '@/services/navigation/NavigationService';
import { useOnReturn } from '@/services/navigation/screenHooks';
import { Refusal } from '@/services/network/RequestError';
import { refused } from '@/services/network/readReply';
import { useNews } from '@/services/news';
import { usePagedList } from '@/services/paging/usePagedList';
import { showSnackBarMessage } from '@/services/snackBar';
import { archiveMoves } from '@/widgets/students/archiveStudent';
import { useAppliedFilter } from '../filter/appliedFilter';
import type { KnownStudent } from '../routes';
import { loadStudentPage, type StudentItem, sendHiredReminder } from './api';

export type DialogKind = 'reminder' | 'verification' | 'declined';

const idOf = (row: StudentItem) => row.attendeeId;

/** The rows for the applied filter and this search, and what a provider can do with them. */
export function useStudentList(searchText: string) {
  const filter = useAppliedFilter();
  const load = useMemo(
    () => filter && (({ offset }: { offset: number }) => loadStudentPage(filter, searchText, offset)),
    [filter, searchText],
  );
  const list = useNews(usePagedList(load, idOf));
  useOnReturn(list.reload);
  const { removeRow } = list;
  useEffect(() => archiveMoves.listen((attendeeId = '') => removeRow(attendeeId)), [removeRow]);

  const openStudent = useStableCallback((student: KnownStudent & { courseName?: string }) =>
    navigate('LiveStudentView', {
      headerTitle: [student.name, student.courseName].filter(Boolean).join(' - '),
      enquiryItem: student,
    }),
  );

  const [remind, isReminding] = useSubmitOnce(async ({ attendeeId, enquiryId }: StudentItem) => {
    const reply = await sendHiredReminder(enquiryId);
    if (refused(reply)) throw new Refusal('Unable to send reminder');
    const reminderStatus = `${reply.totalReminders ?? 1} Reminder sent`;
    list.changeRow(attendeeId, (row) => ({ ...row, reminderStatus, isToShowSmsReminder: false }));
    showSnackBarMessage('positive', 'Reminder sent successfully');
  });

  // Held here, because a row's view is handed on to other students as the list moves.
  const [opened, setOpened] = useState<{ kind: DialogKind; student: StudentItem }>();
  const openDialog = useStableCallback((kind: DialogKind, student: StudentItem) =>
    setOpened({ kind, student }),
  );
  const dialog = opened && {
    kind: opened.kind,
    student: list.rows.find((row) => row.attendeeId === opened.student.attendeeId) ?? opened.student,
    remind,
    isReminding,
    onClose: () => setOpened(undefined),
  };

  return { list, openStudent, openDialog, dialog };
}
