export { partnerApplication } from './application';
export { partnerTraining } from './training';
