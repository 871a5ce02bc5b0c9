export { membership } from './membership';
export { planOffers } from './offers';
export { membershipPage } from './page';
export { recordingStorage } from './storage';
