export { studentGroups } from './groups';
export { studentList } from './list';
export { studentPage } from './page';
export { studentSchedule } from './schedule';
