export { NpsPage } from './NpsPage';
export { ThankyouFeedbackPage } from './ThankyouFeedbackPage';
