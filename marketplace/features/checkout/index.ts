export { coinOffers } from './offers';
export { paying } from './paying';
