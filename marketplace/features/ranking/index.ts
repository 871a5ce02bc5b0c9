export { scoreBoost } from './boost';
export { gallery } from './gallery';
export { rankings } from './rankings';
export { referrals } from './referrals';
export { partnerSuccess } from './success';
