import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { Refusal, tellFailure } from '@/services/network/RequestError';
import { showSnackBarMessage } from '@/services/snackBar';
import { beginErrand, errandUnderWay } from '@/services/storage/errands';
import { StoreActions, store } from '@/services/store/store';
import { confirm } from '@/widgets';

const linksInDoubt = async () => ((await errandUnderWay('paymentLinks')) ?? '').split(',');
const noteInDoubt = (links: string[]) => beginErrand('paymentLinks', links.join());

function showInConversation() {
  store.dispatch(StoreActions.updateMessageList({ type: 'REFRESH_THE_MESSAGE_LIST' }));
}

/**
 * Sends the student a link to pay, and closes the page. A second one would ask them to pay twice: the provider is asked
 * first while the last one has no answer, whichever page has sent it. `link` tells whose it is, and what it is for.
 */
export function usePaymentLink(link: string, sentText: string) {
  const close = useCloseScreen();

  const sendOnce = async (sendLink: () => Promise<unknown>, isSecondWanted = false): Promise<unknown> => {
    const inDoubt = await linksInDoubt();
    const mayHaveArrived = inDoubt.includes(link);
    if (mayHaveArrived && !isSecondWanted) {
      return confirm({
        title: 'The student may have received your last link. Do you want to send another one?',
        answers: [{ label: 'YES', onPress: () => send(sendLink, true) }, { label: 'NO' }],
      });
    }
    await noteInDoubt([...inDoubt, link]);
    const endDoubt = async () => noteInDoubt((await linksInDoubt()).filter((other) => other !== link));
    await sendLink().catch(async (error) => {
      // A refusal tells nothing of the one before.
      if (error instanceof Refusal && !mayHaveArrived) await endDoubt();
      throw error;
    });
    await endDoubt();
    showSnackBarMessage('positive', sentText);
    showInConversation();
    close();
  };
  const [send, isSending] = useSubmitOnce(sendOnce, (error) => {
    tellFailure(error);
    showInConversation();
  });
  return [send, isSending] as const;
}
