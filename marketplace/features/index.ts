// One line for each feature. Export nothing else from here.
export { account } from './account';
export { appRating } from './appRating';
export { appVersion } from './appVersion';
export { calendar, demoAvailability } from './calendar';
export { chat, studentCalls } from './chat';
export { heldClasses, newStudents, timeZones } from './class-scheduling';
export { classes } from './classes';
export { devices } from './devices';
export { inbox } from './enquiries';
export { enquiryPages, transactionPage } from './enquiry-pages';
export { formFields } from './formFields';
export { home } from './home';
export { invitations } from './invitations';
export { courseContent } from './live';
export { membership } from './membership';
export { payments } from './payments';
export { signIn } from './signIn';
export { studentArchive } from './studentArchive';
