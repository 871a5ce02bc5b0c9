export { AllSignUpInfo } from './application/AllSignUpInfo';
export { BecomePartner } from './application/BecomePartner';
export { HowBrivoloPartnership } from './application/HowBrivoloPartnership';
export { FreeTrialInfo } from './joining/FreeTrialInfo';
export { InitialAvailability } from './joining/InitialAvailability';
export { WelcomePartnershipPage } from './joining/WelcomePartnershipPage';
export { CalendlyScreen } from './training/CalendlyScreen';
