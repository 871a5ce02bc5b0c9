export { accountSettings } from './accountSettings';
export { additionalClasses } from './additionalClasses';
export { profileHub } from './hub';
export { partnershipChecklist } from './partnershipChecklist';
export { schools } from './schools';
