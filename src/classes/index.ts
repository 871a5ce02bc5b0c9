export { AddNewStudentForm } from './add-student/AddNewStudentForm';
export { GroupField } from './add-student/GroupField';
export {
  BLANK_STUDENT,
  errorsOf as studentErrorsOf,
  groupFieldsOf,
  type NewStudent,
  type StudentErrors,
} from './add-student/newStudent';
export { JudgedField, LocationField, PhoneAndEmailFields } from './add-student/studentFields';
export { useToldErrors } from './add-student/useToldErrors';
export { saveClassTitle } from './api';
export { classDay } from './classTexts';
export { AttendanceEditor } from './held/AttendanceEditor';
export {
  type AttendanceReply,
  type ConductedClassDetails,
  loadHeldClass,
  loadSessionEvent,
} from './held/api';
export { HeldClassFacts } from './held/HeldClassFacts';
export { StudentName } from './invitees/StudentName';
export { openClassForm } from './openClassForm';
export { ClassDuration } from './parts/ClassDuration';
export { ClassFacts } from './parts/ClassFacts';
export { PlayRecordingLink } from './parts/PlayRecordingLink';
export type { InvitedStudent, SessionEvent } from './records';
