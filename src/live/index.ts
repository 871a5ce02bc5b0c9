export { CourseProgressRing } from './course/CourseProgressRing';
export { type CourseUnit, courseProgressFields, unitsOf } from './course/CourseUnit';
export { CourseUnitRow } from './course/CourseUnitRow';
