import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { NavigationService } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { goToStep } from '@/services/navigation/steps';
import { Button, FormPage } from '@/widgets';
import { startApplication } from '../api';
import { PartnershipExplainer } from '../PartnershipExplainer';
import { APPLICANT_POINTS } from '../points';

export function HowBrivoloPartnership({ params: { fromDashboard } }: ScreenProps<'HowBrivoloPartnership'>) {
  const isInFront = useIsInFront();
  const [apply, isApplying] = useSubmitOnce(async () => {
    const { nextStep } = await startApplication();
    if (!isInFront()) return;
    if (fromDashboard) NavigationService.replace('AllSignUpInfo', { fromDashboard });
    else await goToStep(nextStep, { replace: true });
  });

  return (
    <FormPage>
      <PartnershipExplainer
        video="howBrivoloWorks/What+is+Brivolo+Partnership+new+end.mp4"
        points={APPLICANT_POINTS}
        showsEarnings
        closingLine="If you are ready to become a Brivolo Partner, lets continue."
      />
      <Button isSubmitting={isApplying} onPress={apply}>
        Continue
      </Button>
    </FormPage>
  );
}
