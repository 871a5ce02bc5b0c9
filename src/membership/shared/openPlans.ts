import { navigate } from '@/services/navigation/NavigationService';
import type { PlanType } from './packages';

export const gotoUpgradePage = (planType: PlanType, headerTitle = 'Upgrade Plan') =>
  navigate('UpgradePlanPage', { planType, headerTitle });

export const nextTierPlanType = (presentTier: string | undefined): PlanType =>
  presentTier ? 'UPGRADE_TO_HIGHER_PLAN' : 'UPGRADE';
