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

/** By field; `form` is the line above the buttons. */
export type StudentErrors = Partial<Record<'email' | 'phone' | 'course' | 'location' | 'form', string>>;

export function errorsOf(student: NewStudent): StudentErrors {
  const { course, location, group } = student;
  const errors: StudentErrors = {};
  if (!inputValidations.email.test(student.email)) errors.email = 'Please enter valid student email';
  if (!inputValidations.phone.test(student.phone)) errors.phone = 'Please enter valid phone number';
  if (!course) errors.course = 'Please select course';
  else if (!location) errors.location = 'Please select Location';
  if (group && 'newBatchName' in group && !group.newBatchName) errors.form = 'Please enter a batch name';
  if (!location) errors.form = 'Please enter a location';
  if (!/^\d/.test(student.numberOfClasses)) errors.form = 'Please add number of classes';
  if (!/^\d/.test(student.price)) errors.form = 'Please add price';
  return errors;
}

/** What a request says of the student's group. */
export function groupFieldsOf(group: GroupChoice | undefined) {
  if (!group) return {};
  return 'newBatchName' in group
    ? { newBatch: true, newBatchName: group.newBatchName }
    : { batchId: group.id };
}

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
