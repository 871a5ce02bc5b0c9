import {
  BLANK_STUDENT,
  groupFieldsOf,
  type NewStudent,
  type StudentErrors,
  studentErrorsOf,
} from '@/classes';
import type { CountryListReply } from '@/services/account/api';
import type { PhoneCountry } from '@/services/account/phoneCountry';
import type { SavedStudent } from './api';

export type EditedStudent = Pick<NewStudent, 'phone' | 'email' | 'location' | 'group'>;

export const editedOf = ({
  contactNumber,
  email,
  location,
  batchId,
  batchName,
}: SavedStudent): EditedStudent => ({
  phone: contactNumber ?? '',
  email: email ?? '',
  location: location?.name,
  group: batchId ? { id: batchId, batchName } : undefined,
});

export const isFormFilled = (saved: SavedStudent, { phone, email }: EditedStudent) =>
  !saved.showPhoneNumber || Boolean(phone && email);

/** A phone and an e-mail that stay as they were are not judged, nor could the provider mend hidden ones. */
export function errorsOf(saved: SavedStudent, student: EditedStudent, country: PhoneCountry): StudentErrors {
  const before = editedOf(saved);
  const { phone, email, location, group } = studentErrorsOf({ ...BLANK_STUDENT, ...student }, country);
  const errors = {
    phone: student.phone === before.phone ? undefined : phone,
    email: student.email === before.email ? undefined : email,
    location,
    group,
  };
  return Object.fromEntries(Object.entries(errors).filter(([, error]) => error));
}

/** The home country stands in only where the provider sees that it does. */
export function firstCountryOf({ countryId, showPhoneNumber }: SavedStudent, countries?: CountryListReply) {
  if (!showPhoneNumber || !countries?.countryList) return countryId;
  return countries.countryList.some(({ value }) => value === countryId) ? countryId : countries.indiaId;
}

/** A new group that an earlier save has made, although its answer was lost, is not made again. */
export const groupInPlace = ({ batchId, batchName }: SavedStudent, group: EditedStudent['group']) =>
  batchId && group && 'newBatchName' in group && group.newBatchName === batchName
    ? { id: batchId, batchName }
    : group;

export function saveRecordOf({ name, topic }: SavedStudent, { group, ...fields }: EditedStudent) {
  return {
    name,
    ...fields,
    topic: topic?.type === 'TOPIC' ? topic : { id: topic?.id, name: topic?.courseName, type: topic?.type },
    ...groupFieldsOf(group),
  };
}
