export { ReferralHistory } from './ReferralHistory';
export { ReferStudentsandEarn } from './ReferStudentsandEarn';
export { StudentsReferred } from './StudentsReferred';
