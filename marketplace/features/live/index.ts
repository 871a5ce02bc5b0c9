export { afterClass } from './afterClass';
export { instantCalls } from './calls';
export { courseContent } from './course';
export { liveClasses } from './launch';
