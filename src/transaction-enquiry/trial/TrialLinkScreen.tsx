import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { isPresent } from '@/services/isEmpty';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useHeader } from '@/services/navigation/screenHooks';
import { tellRefusal } from '@/services/network/outcome';
import { showSnackBarMessage } from '@/services/snackBar';
import { StoreActions, store } from '@/services/store/store';
import { BulletList, Button, FormFooter, FormPage } from '@/widgets';
import { sendTrialLink } from '../api';
import { TrialSlots } from './TrialSlots';

const TITLE = 'Send Trial Payment Link';

/** Sends the student a link to pay for a trial class and pick its slot. */
export function TrialLinkScreen({ params }: ScreenProps<'TrialLinkScreen'>) {
  const { needId, branchId } = params.data ?? {};
  const name = params.name ?? '';
  const close = useCloseScreen();
  useHeader({ title: TITLE });

  const [connectMessage, isSending] = useSubmitOnce(async () => {
    if (!isPresent(needId) || !isPresent(branchId)) return;
    const outcome = await sendTrialLink(needId, branchId);
    if (!outcome.isDone) return tellRefusal(outcome);
    showSnackBarMessage('positive', 'Trial link message sent');
    store.dispatch(StoreActions.updateMessageList({ type: 'REFRESH_THE_MESSAGE_LIST' }));
    close();
  });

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
