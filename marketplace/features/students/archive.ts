import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { students } from '../../tables';

const moveStudents = (isArchived: boolean) =>
  signedIn(({ world, account, params }) => {
    const ids = [params.json<unknown[]>('attendeeList')].flat();
    const named = ids.flatMap((id) => students.find(world, account, Number(id)) ?? []);
    if (named.length < ids.length) return { success: false, message: 'This student could not be found.' };
    if (named.some(({ refusesArchive }) => refusesArchive)) {
      return { success: false, message: 'This student cannot be moved at present.' };
    }
    for (const student of named) student.isArchived = isArchived;
    return { success: true };
  });

export const studentArchive: Feature = {
  endpoints: handlers({
    ARCHIVE_ATTENDEE: moveStudents(true),
    RESTORE_ARCHIVE_ATTENDEE: moveStudents(false),
  }),
};
