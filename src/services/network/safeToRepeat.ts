import { clock } from '../clock';
import type { Id } from '../navigation/routes';
import { tellNews } from '../news';
import { failedWith, Refusal } from './RequestError';
import { shareWhileUnderWay } from './shareWhileUnderWay';

/** A silent server has kept the provider waiting long enough. */
const LOOKS_FOR = 5000;

/**
 * For a change that must not be made twice. A request that fails may have been carried out all the same, with only its
 * answer lost. So the server is asked `wasDone`: at once, and where that tells nothing, again before the next try.
 * The first argument names what is changed: only the next try on the same thing asks first. While the same change is
 * under way, a second one waits for its outcome.
 */
export function safeToRepeat<Args extends [thing?: Id, ...how: unknown[]], Done extends object>(
  doIt: (...args: Args) => Promise<Done>,
  wasDone: (...args: Args) => Promise<Done | false | undefined>,
) {
  const unsure = new Set<string>();

  async function lookAfter(error: unknown, args: Args) {
    // That was the answer.
    if (error instanceof Refusal) unsure.delete(String(args[0]));
    // Or nobody waits for it any more.
    if (error instanceof Refusal || failedWith(error, 'sessionEnded', 'cancelled')) throw error;
    tellNews();
    const tooLate = new Promise<undefined>((giveUp) =>
      clock.session.after(LOOKS_FOR, () => giveUp(undefined)),
    );
    const done = await Promise.race([wasDone(...args), tooLate]).catch((failure) => {
      if (failedWith(failure, 'sessionEnded')) throw failure;
    });
    if (done) return done;
    throw error;
  }

  return shareWhileUnderWay(async (...args: Args): Promise<Done> => {
    const thing = String(args[0]);
    const earlier = unsure.has(thing) && (await wasDone(...args));
    unsure.add(thing);
    const done = earlier || (await doIt(...args).catch((error) => lookAfter(error, args)));
    unsure.delete(thing);
    return done;
  });
}
