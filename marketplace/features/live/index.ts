export { afterClass } from './afterClass';
export { instantCalls } from './calls';
export { classBar } from './classBar';
export { courseContent } from './course';
export { liveClasses } from './launch';
