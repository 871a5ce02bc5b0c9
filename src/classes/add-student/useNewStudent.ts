import { useState } from 'react';
import { loadCountries } from '@/services/account/api';
import { localNumber, phoneCountryOf } from '@/services/account/phoneCountry';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce, useTellRefusalBy } from '@/services/hooks/useSubmitOnce';
import { navigate } from '@/services/navigation/NavigationService';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { doneIfAccepted } from '@/services/network/changes';
import { type Course, loadCourses } from '../api';
import type { InvitedStudent } from '../records';
import { saveNewStudent } from './api';
import { BLANK_STUDENT, errorsOf, type NewStudent, newStudentRequest } from './newStudent';
import { useToldErrors } from './useToldErrors';

export type NewStudentHost = { addAttendee: (student: InvitedStudent) => void; hideStudentBlock: () => void };
export type NewStudentForm = ReturnType<typeof useNewStudent>;

export function useNewStudent({ addAttendee, hideStudentBlock }: NewStudentHost) {
  const countries = useLoaded(loadCountries);
  const courses = useLoaded(loadCourses);
  const [student, setStudent] = useState(BLANK_STUDENT);
  const [chosenCountryId, setCountryId] = useState<number>();
  const [refusal, setRefusal] = useState<string>();
  const isInFront = useIsInFront();
  const countryId = chosenCountryId ?? countries.data?.indiaId;
  const country = phoneCountryOf(countries.data, countryId);
  const { judge, ...judged } = useToldErrors(errorsOf(student, country));
  const change = (fields: Partial<NewStudent>) => setStudent((before) => ({ ...before, ...fields }));

  const [save, isSaving] = useSubmitOnce(async () => {
    setRefusal(undefined);
    if (!judge()) return;
    const phone = localNumber(student.phone, country);
    const request = newStudentRequest({ ...student, phone }, countryId);
    const reply = doneIfAccepted(await saveNewStudent(phone, request));
    const { attendeeId, joinUrl = '' } = reply;
    // Asked first: the host may open a screen for its new student.
    const wasInFront = isInFront();
    if (attendeeId !== undefined) addAttendee({ ...reply, attendeeId });
    if (wasInFront) navigate('StudentAddedScreen', { inviteLink: joinUrl });
    hideStudentBlock();
  }, useTellRefusalBy(setRefusal));

  return {
    student,
    change,
    ...judged,
    /** What keeps the student from being saved: the first fault, or the server's words. */
    problem: Object.values(judged.errors)[0] ?? refusal,
    courses,
    country: { options: countries.data?.countryList ?? [], value: countryId, onChange: setCountryId },
    /** A group belongs to its course, and goes with it. */
    chooseCourse: (course: Course) => course !== student.course && change({ course, group: undefined }),
    save,
    isSaving,
  };
}
