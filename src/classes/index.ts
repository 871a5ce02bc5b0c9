export { AddNewStudentForm } from './add-student/AddNewStudentForm';
export { GroupField } from './add-student/GroupField';
export { type GroupChoice, groupFieldsOf } from './add-student/newStudent';
export { AttendanceEditor } from './held/AttendanceEditor';
export {
  type AttendanceReply,
  type ConductedClassDetails,
  loadHeldClass,
  loadSessionEvent,
} from './held/api';
export { ConductedClassBody } from './held/ConductedClassBody';
export { HeldClassFacts } from './held/HeldClassFacts';
export { HoursLine } from './invitees/HoursLine';
export { ClassDuration } from './parts/ClassDuration';
export { ClassFacts } from './parts/ClassFacts';
export { ClosableBar } from './parts/ClosableBar';
export { IconLink } from './parts/IconLink';
export type { InvitedStudent, SessionEvent } from './records';
