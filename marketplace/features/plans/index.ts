export { planOffers } from './offers';
export { membershipPage } from './page';
export { recordingStorage } from './storage';
export { webPurchase } from './webPurchase';
