import { useSyncExternalStore } from 'react';
import { createSignal } from '@/platform/common/signal';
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

let asked: Asked | undefined;
let questionsAsked = 0;
const changes = createSignal();

/** Asks a yes-or-no question in front of everything else, and removes it in every outcome. */
export function confirm(question: Question) {
  show({ question, number: ++questionsAsked, isWorking: false });
}

export function dismissConfirmation() {
  show(undefined);
}

onSessionChange(dismissConfirmation);
// It is about the page that it was asked on, and a notification, a call or a link leads to another.
onOpenFromOutside(dismissConfirmation);

/** Draws the question of `confirm`. The root holds one host and every modal another. */
export function ConfirmationHost() {
  const shown = useSyncExternalStore(changes.listen, () => asked);
  const isInFront = useIsTopLayer('confirmation');
  if (!shown || !isInFront) return null;

  const { question } = shown;
  return (
    <ModalLayer
      visible
      label={question.title}
      closeOnBackdrop={!shown.isWorking}
      onClose={dismissConfirmation}
    >
      {shown.isWorking ? (
        <WorkingCard />
      ) : (
        <ConfirmationCard
          key={shown.number}
          title={question.title}
          positiveButtonText={question.positiveButtonText}
          negetiveButtonText={question.negetiveButtonText}
          actionOfPositiveButton={() => void carryOut(shown)}
          actionOfNegetiveButton={() => {
            if (asked !== shown) return;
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
  show(working);
  try {
    await confirmed.question.onConfirm?.();
  } catch (error) {
    tellFailure(error);
  }
  // The action may have asked the next question.
  if (asked === working) dismissConfirmation();
}

function show(next: Asked | undefined) {
  asked = next;
  changes.send();
}
