import { isPhoneValid, type PhoneCountry } from '@/services/account/phoneCountry';
import type { Id } from '@/services/navigation/routes';
import { inputValidations } from '@/widgets';
import type { Course } from '../api';
import { topicOf } from '../courses';

/** A group that exists, or the name of one that is made with the save. */
export type GroupChoice = { id: Id; batchName?: string } | { newBatchName: string };

export type NewStudent = {
  name: string;
  phone: string;
  email: string;
  location?: keyof typeof LOCATIONS;
  chargeType: keyof typeof CHARGE_TYPES;
  numberOfClasses: string;
  price: string;
  course?: Course;
  group?: GroupChoice;
};

export const LOCATIONS = { ONLINE: 'Online', STUDENT_HOME: "Student's Home", MY_HOME: 'My Home' };

export const CHARGE_TYPES = {
  Monthly: { numberLabel: 'Number of Classes', priceLabel: 'Monthly Fee' },
  Hourly: { numberLabel: 'Total Hours', priceLabel: 'Total Fee' },
  Course: { numberLabel: 'Total Hours', priceLabel: 'Course Fee' },
};

export const BLANK_STUDENT: NewStudent = {
  name: '',
  phone: '',
  email: '',
  chargeType: 'Monthly',
  numberOfClasses: '',
  price: '',
};

export const isFormFilled = ({ name, email, phone }: NewStudent) => Boolean(name && email && phone);

/** By field, in the form's order. */
export type StudentErrors = Partial<Record<keyof NewStudent, string>>;

export function errorsOf(student: NewStudent, country: PhoneCountry): StudentErrors {
  const { group } = student;
  const checks: [field: keyof NewStudent, passes: unknown, text: string][] = [
    ['phone', isPhoneValid(student.phone, country), 'Please enter valid phone number'],
    ['email', inputValidations.email.test(student.email), 'Please enter valid student email'],
    ['location', student.location, 'Please enter a location'],
    ['numberOfClasses', /^\d/.test(student.numberOfClasses), 'Please add number of classes'],
    ['price', /^\d/.test(student.price), 'Please add price'],
    ['course', student.course, 'Please select course'],
    ['group', !group || !('newBatchName' in group) || group.newBatchName, 'Please enter a batch name'],
  ];
  return Object.fromEntries(checks.flatMap(([field, passes, text]) => (passes ? [] : [[field, text]])));
}

/** What a request says of the student's group. */
export function groupFieldsOf(group: GroupChoice | undefined) {
  if (!group) return {};
  return 'newBatchName' in group
    ? { newBatch: true, newBatchName: group.newBatchName }
    : { batchId: group.id };
}

export type NewStudentRequest = ReturnType<typeof newStudentRequest>;

export function newStudentRequest(student: NewStudent, countryId: number | undefined) {
  const { name, email, phone, course } = student;
  return {
    name,
    email,
    phone,
    countryId,
    courseId: course?.id,
    topic: course && topicOf(course),
    classLocation: student.location,
    pricingType: student.chargeType,
    duration: Number.parseInt(student.numberOfClasses, 10),
    amount: Number.parseInt(student.price, 10),
    ...groupFieldsOf(student.group),
  };
}
