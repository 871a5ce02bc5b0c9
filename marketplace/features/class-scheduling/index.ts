export { heldClasses } from './heldClasses';
export { newStudents } from './newStudents';
export { timeZones } from './timeZones';
