export { studentArchive } from './archive';
export { studentGroups } from './groups';
export { invitations } from './invitations';
export { studentList } from './list';
export { studentPage } from './page';
export { studentSchedule } from './schedule';
