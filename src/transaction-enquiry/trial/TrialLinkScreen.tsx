import { usePaymentLink } from '@/enquiry-detail';
import { isPresent } from '@/services/isEmpty';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { BulletList, Button, FormFooter, FormPage } from '@/widgets';
import { sendTrialLink } from '../api';
import { TrialSlots } from './TrialSlots';

const TITLE = 'Send Trial Payment Link';

/** Sends the student a link to pay for a trial class and pick its slot. */
export function TrialLinkScreen({ params }: ScreenProps<'TrialLinkScreen'>) {
  const { needId, branchId } = params.data ?? {};
  const name = params.name ?? '';
  const [send, isSending] = usePaymentLink(`trial ${needId}`, 'Trial link message sent');
  useHeader({ title: TITLE });

  function connectMessage() {
    if (isPresent(needId) && isPresent(branchId)) send(() => sendTrialLink(needId, branchId));
  }

  return (
    <FormPage>
      <BulletList
        mark="number"
        variant="lead"
        lines={[
          `This will send a trial Payment link to ${name}.`,
          `${name} can select one of the available Trial slots from your calendar.`,
        ]}
      />
      <TrialSlots slots={params.trialProviderData} />
      <FormFooter>
        <Button onPress={connectMessage} isSubmitting={isSending}>
          {TITLE}
        </Button>
      </FormFooter>
    </FormPage>
  );
}
