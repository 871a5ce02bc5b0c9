export { StudentAddedScreen } from './add-student/StudentAddedScreen';
export { ClassHoursDetail } from './ClassHoursDetail';
export { NewClassScheduleModal } from './form/NewClassScheduleModal';
export { ConductedClassView } from './held/ConductedClassView';
export { MasterClassView } from './scheduled/MasterClassView';
export { NewClassScheduleEditModal } from './scheduled/NewClassScheduleEditModal';
