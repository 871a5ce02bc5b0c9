export { ArchivedStudentListPage } from './archive/ArchivedStudentListPage';
export { EditStudentPage } from './edit/EditStudentPage';
export { StudentFilterView } from './filter/StudentFilterView';
export { GroupAddStudent } from './groups/GroupAddStudent';
export { GroupCreate } from './groups/GroupCreate';
export { GroupDetails } from './groups/GroupDetails';
export { LiveStudentView } from './page/LiveStudentView';
export { StudentNavScreen } from './StudentNav';
