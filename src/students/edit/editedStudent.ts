import { groupFieldsOf, type NewStudent, type StudentErrors } from '@/classes';
import type { CountryListReply } from '@/services/account/api';
import { passesValidation } from '@/widgets';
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

/** Hidden fields are not judged: the provider could not mend them. */
export function errorsOf(saved: SavedStudent, { phone, email, location, group }: EditedStudent) {
  const errors: StudentErrors = {};
  if (saved.showPhoneNumber) {
    if (!passesValidation('email', email)) errors.email = 'Please enter valid student email';
    if (!passesValidation('phone', phone)) errors.phone = 'Please enter valid phone number';
  }
  if (group && 'newBatchName' in group && !group.newBatchName) errors.form = 'Please enter a batch name';
  if (!location)
    Object.assign(errors, { location: 'Please select Location', form: 'Please enter a location' });
  return errors;
}

/** The home country stands in only where the provider sees that it does. */
export function firstCountryOf({ countryId, showPhoneNumber }: SavedStudent, countries?: CountryListReply) {
  if (!showPhoneNumber || !countries?.countryList) return countryId;
  return countries.countryList.some(({ value }) => value === countryId) ? countryId : countries.indiaId;
}

export function saveRecordOf({ name, topic }: SavedStudent, { group, ...fields }: EditedStudent) {
  return {
    name,
    ...fields,
    topic: topic?.type === 'TOPIC' ? topic : { id: topic?.id, name: topic?.courseName, type: topic?.type },
    ...groupFieldsOf(group),
  };
}
