import { goToStep } from '@/services/navigation/steps';

/** The partnership's steps are not stored; only the dashboard is, since that ends onboarding. */
export const followStep = (nextStep: string | undefined, { replace = false } = {}) =>
  goToStep(nextStep, { replace, store: nextStep === 'DASHBOARD' });
