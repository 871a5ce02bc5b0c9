export { accountSettings } from './accountSettings';
export { additionalClasses } from './additionalClasses';
export { contactGate } from './contactGate';
export { profileHub } from './hub';
export { partnershipChecklist } from './partnershipChecklist';
export { schools } from './schools';
