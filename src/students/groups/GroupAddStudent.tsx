import type { Id, ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useHeader } from '@/services/navigation/screenHooks';
import { addStudents } from './api';
import { GroupStudentPicker } from './GroupStudentPicker';

export function GroupAddStudent({ params: { group } }: ScreenProps<'GroupAddStudent'>) {
  const close = useCloseScreen();
  useHeader({ title: 'Add Student' });

  async function saveNewStudents(attendees: Id[]) {
    await addStudents(group?.groupId ?? '', attendees);
    close();
  }

  return (
    <GroupStudentPicker
      courseId={group?.courseId}
      batchId={group?.groupId}
      placeholder="Search Student Name"
      confirmLabel="Add Student"
      onConfirm={saveNewStudents}
    />
  );
}
