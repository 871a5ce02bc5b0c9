import { useWatched, Watched } from '@/platform/common/signal';
import { onOpenFromOutside } from '@/services/navigation/openFromOutside';
import { tellFailure } from '@/services/network/RequestError';
import { onSessionChange } from '@/services/session/sessionNumber';
import { ConfirmationCard, WorkingCard } from './ConfirmationCard';
import { ModalLayer } from './ModalLayer';
import { useIsTopLayer } from './topLayer';

export type Question = {
  title: string;
  positiveButtonText: string;
  negetiveButtonText: string;
  /** The first button. The card spins until the promise that this returns has settled. */
  onConfirm?: () => unknown;
  /** The second button. Back and the backdrop only close the card: the second button may be the "YES". */
  onDecline?: () => void;
};

type Asked = { question: Question; number: number; isWorking: boolean };

const shown = new Watched<{ asked?: Asked }>({});
let questionsAsked = 0;

/** Asks a yes-or-no question in front of everything else, and removes it in every outcome. */
export function confirm(question: Question) {
  shown.replace({ asked: { question, number: ++questionsAsked, isWorking: false } });
}

export function dismissConfirmation() {
  shown.replace({});
}

onSessionChange(dismissConfirmation);
// It is about the page that it was asked on, and a notification, a call or a link leads to another.
onOpenFromOutside(dismissConfirmation);

/** Draws the question of `confirm`. The root holds one host and every modal another. */
export function ConfirmationHost() {
  const { asked } = useWatched(shown);
  const isInFront = useIsTopLayer('confirmation');
  if (!asked || !isInFront) return null;

  const { question } = asked;
  return (
    <ModalLayer
      visible
      label={question.title}
      closeOnBackdrop={!asked.isWorking}
      onClose={dismissConfirmation}
    >
      {asked.isWorking ? (
        <WorkingCard />
      ) : (
        <ConfirmationCard
          key={asked.number}
          title={question.title}
          positiveButtonText={question.positiveButtonText}
          negetiveButtonText={question.negetiveButtonText}
          actionOfPositiveButton={() => void carryOut(asked)}
          actionOfNegetiveButton={() => {
            if (shown.getState().asked !== asked) return;
            dismissConfirmation();
            question.onDecline?.();
          }}
        />
      )}
    </ModalLayer>
  );
}

async function carryOut(confirmed: Asked) {
  const working = { ...confirmed, isWorking: true };
  shown.replace({ asked: working });
  try {
    await confirmed.question.onConfirm?.();
  } catch (error) {
    tellFailure(error);
  }
  // The action may have asked the next question.
  if (shown.getState().asked === working) dismissConfirmation();
}
