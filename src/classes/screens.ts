export { StudentAddedScreen } from './add-student/StudentAddedScreen';
