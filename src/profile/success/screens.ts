export { TopPerformingTutorPartners } from './TopPerformingTutorPartners';
export { TutorPartnerSuccessPage } from './TutorPartnerSuccessPage';
