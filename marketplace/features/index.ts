// Every `Feature`, by its folder. Export nothing else from here.

export { account, memberSwitch, signIn, survey } from './account';
export { appRating, appVersion, devices } from './app';
export { calendar, demoAcceptance, demoAvailability, demoBooking } from './calendar';
export { attachments, chat, groupChat, sharedRecordings, studentCalls } from './chat';
export { coinOffers, paying } from './checkout';
export { heldClasses, inviteeSearch, newStudents, scheduling, timeZones } from './class-scheduling';
export { inbox } from './enquiries';
export { contactGate, enquiryPages, followUp, transactionPage } from './enquiry-pages';
export { home, inboxNotices, supportAssistant } from './home';
export { afterClass, classBar, courseContent, instantCalls, liveClasses } from './live';
export { partnerApplication, partnerTraining } from './partnership';
export { payments } from './payments';
export { membershipPage, planOffers, recordingStorage, webPurchase } from './plans';
export {
  accountSettings,
  additionalClasses,
  partnershipChecklist,
  profileHub,
  schools,
} from './profile';
export { gallery, partnerSuccess, rankings, referrals, scoreBoost } from './ranking';
export { contactChecks, formFields, registration, signUpCategories, signUpProfile } from './sign-up';
export {
  invitations,
  studentArchive,
  studentGroups,
  studentList,
  studentPage,
  studentSchedule,
} from './students';
