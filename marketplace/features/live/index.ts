export { courseContent } from './course';
