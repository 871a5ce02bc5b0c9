import { useWatched, Watched } from '@/platform/common/signal';
import { onOpenFromOutside } from '@/services/navigation/openFromOutside';
import { tellFailedChange } from '@/services/network/changes';
import { onSessionChange } from '@/services/session/sessionNumber';
import { ConfirmationCard, WorkingCard } from './ConfirmationCard';
import { ModalLayer } from './ModalLayer';
import { useIsTopLayer } from './topLayer';

export type Question = {
  title: string;
  /**
   * The filled button and the white one. The filled one's card spins until the promise that `onPress` returns has
   * settled; the white one closes the card first. Back and the backdrop close it without an answer.
   */
  answers: [Answer, Answer];
  /** It stays when a notification, a call or a link leads to another page. */
  isAboutNoPage?: boolean;
};

type Answer = { label: string; onPress?: () => unknown };
type Asked = { question: Question; number: number; isWorking: boolean };

const shown = new Watched<{ asked?: Asked }>({});
let questionsAsked = 0;

/** Asks a question in front of everything else, and removes it in every outcome. Hands back what takes it back. */
export function confirm(question: Question) {
  shown.replace({ asked: { question, number: ++questionsAsked, isWorking: false } });
  return () => {
    if (shown.getState().asked?.question === question) dismissConfirmation();
  };
}

export function dismissConfirmation() {
  shown.replace({});
}

onSessionChange(dismissConfirmation);
onOpenFromOutside(() => {
  if (!shown.getState().asked?.question.isAboutNoPage) dismissConfirmation();
});

/** Draws the question of `confirm`. The root holds one host and every modal another. */
export function ConfirmationHost() {
  const { asked } = useWatched(shown);
  const isInFront = useIsTopLayer('confirmation');
  if (!asked || !isInFront) return null;

  const { title, answers } = asked.question;
  const [filled, white] = answers;
  return (
    <ModalLayer visible label={title} closeOnBackdrop={!asked.isWorking} onClose={dismissConfirmation}>
      {asked.isWorking ? (
        <WorkingCard />
      ) : (
        <ConfirmationCard
          key={asked.number}
          title={title}
          positiveButtonText={filled.label}
          negetiveButtonText={white.label}
          actionOfPositiveButton={() => void carryOut(asked)}
          actionOfNegetiveButton={() => {
            if (shown.getState().asked !== asked) return;
            dismissConfirmation();
            white.onPress?.();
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
    await confirmed.question.answers[0].onPress?.();
  } catch (error) {
    tellFailedChange(error);
  }
  // The action may have asked the next question.
  if (shown.getState().asked === working) dismissConfirmation();
}
