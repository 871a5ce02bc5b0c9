import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { isIos } from '@/platform/device';
import { useStatusWithCurrency } from '@/services/account/getCurrency';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { NavigationService } from '@/services/navigation/NavigationService';
import type { RouteParams, ScreenProps } from '@/services/navigation/routes';
import { useBackPress, useCloseScreen, useHeader } from '@/services/navigation/screenHooks';
import { EmptyState, LoadFrame } from '@/widgets';
import { loadPlans, type MembershipPlan } from '../shared/api';
import { OnTheWeb } from '../shared/OnTheWeb';
import { headingsOf, mustLeaveStarter, offerOf } from './chooserRules';
import { PaymentStepOnTheWeb } from './PaymentStepOnTheWeb';
import { PlanChoice } from './PlanChoice';
import { useSkipping } from './SkipPaymentDialog';

type Params = RouteParams['UpgradePlanPage'];

export function UpgradePlanPage({ params }: ScreenProps<'UpgradePlanPage'>) {
  // Asked once: this screen outlasts sign-up. Its step may also come to somebody who signed up long ago.
  const [isSigningUp] = useState(() => !NavigationService.isHomeOpen());
  if (!isIos()) return <PlanChooser params={params} isSigningUp={isSigningUp} />;
  const path =
    params.planType === 'UPGRADE_TO_HIGHER_PLAN'
      ? '/provider/switchTierPlan'
      : '/provider/upgradeToPremiumPlan';
  return isSigningUp ? <PaymentStepOnTheWeb path={path} /> : <OnTheWeb path={path} />;
}

// The newer page has no twin for sign-up.
const leadsToNewerPage = (reply: MembershipPlan) =>
  reply.isNewUiUpgradePageForApp === true && NavigationService.isHomeOpen();

async function loadUpgradePlans({ planType = 'UPGRADE', fromRecording, fromZoomLandingPage }: Params) {
  const limit = fromZoomLandingPage ? 'UpgradeMonthlyLimit' : fromRecording ? 'UpgradeRec' : undefined;
  let reply = await loadPlans(planType, limit);
  const holdsPackages = Object.values(reply.membershipPlanMap ?? {}).some(Array.isArray);
  if (mustLeaveStarter(reply) && holdsPackages && !leadsToNewerPage(reply)) {
    reply = await loadPlans('UPGRADE_TO_HIGHER_PLAN', limit);
    return { ...offerOf(reply, 'UPGRADE_TO_HIGHER_PLAN'), handsOver: false };
  }
  return { ...offerOf(reply, planType), handsOver: leadsToNewerPage(reply) };
}

function PlanChooser({ params, isSigningUp }: { params: Params; isSigningUp: boolean }) {
  const { status, data: offer, message, reload } = useLoaded(() => loadUpgradePlans(params));
  const statusWithCurrency = useStatusWithCurrency(status);
  const skipping = useSkipping();
  const close = useCloseScreen();
  const isFocused = useIsFocused();
  const handsOver = offer?.handsOver;
  const asksWhy = offer?.reply.showSkipReasonPopup && !skipping.hasToldWhy;

  useEffect(() => {
    if (handsOver && isFocused) NavigationService.replace('NewUpgradePageRedesign');
  }, [handsOver, isFocused]);

  const handleBackPress = useStableCallback(() => {
    if (asksWhy) skipping.skip();
    else if (NavigationService.openScreens().length > 1) close();
    else return false;
    return true;
  });
  useBackPress(handleBackPress, asksWhy);
  useHeader({
    title: offer ? headingsOf(offer).title : params.headerTitle,
    right: isSigningUp ? skipping.link : undefined,
    // Otherwise the header's own arrow, which is not drawn where there is no page to go back to.
    onBack: asksWhy ? handleBackPress : undefined,
  });

  return (
    <>
      <LoadFrame status={handsOver ? 'loading' : statusWithCurrency} message={message} onRetry={reload}>
        {offer?.tiers.length ? (
          <PlanChoice offer={offer} />
        ) : (
          <EmptyState icon="crown" text="There is no other plan for you right now." />
        )}
      </LoadFrame>
      {status === 'loading' ? null : skipping.dialog}
    </>
  );
}
