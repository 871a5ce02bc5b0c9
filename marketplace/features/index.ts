// One line for each feature. Export nothing else from here.
export { account } from './account';
export { appRating } from './appRating';
export { appVersion } from './appVersion';
export { calendar, demoAcceptance, demoAvailability, demoBooking } from './calendar';
export { attachments, chat, groupChat, sharedRecordings, studentCalls } from './chat';
export { coinOffers, paying } from './checkout';
export { heldClasses, inviteeSearch, newStudents, scheduling, timeZones } from './class-scheduling';
export { classes } from './classes';
export { devices } from './devices';
export { inbox } from './enquiries';
export { enquiryPages, followUp, transactionPage } from './enquiry-pages';
export { formFields } from './formFields';
export { home } from './home';
export { inboxNotices } from './inboxNotices';
export { invitations } from './invitations';
export { afterClass, courseContent, instantCalls, liveClasses } from './live';
export { memberSwitch } from './memberSwitch';
export { membership } from './membership';
export { partnerApplication, partnerTraining } from './partnership';
export { payments } from './payments';
export { membershipPage, planOffers, recordingStorage } from './plans';
export {
  accountSettings,
  additionalClasses,
  contactGate,
  partnershipChecklist,
  profileHub,
  schools,
} from './profile';
export { gallery, partnerSuccess, rankings, referrals, scoreBoost } from './ranking';
export { contactChecks, registration, signUpCategories, signUpProfile } from './sign-up';
export { signIn } from './signIn';
export { studentArchive } from './studentArchive';
export { studentGroups, studentList, studentPage, studentSchedule } from './students';
export { supportAssistant } from './supportAssistant';
export { survey } from './survey';
