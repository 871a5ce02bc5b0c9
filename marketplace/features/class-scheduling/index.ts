export { heldClasses } from './heldClasses';
export { inviteeSearch } from './invitees';
export { newStudents } from './newStudents';
export { scheduling } from './scheduling';
export { timeZones } from './timeZones';
