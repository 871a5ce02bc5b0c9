import { clock } from '../clock';
import { tellNews } from '../news';
import { shareWhileUnderWay } from './shareWhileUnderWay';

/** A silent server has kept the provider waiting long enough. */
const LOOKS_FOR = 5000;

/**
 * For a change that must not be made twice. A request that fails may have been carried out all the same, with only its
 * answer lost. So the server is asked `wasDone`: at once, and where that tells nothing, again before the next try.
 * While the same change is under way, a second one waits for its outcome.
 */
export function safeToRepeat<Args extends unknown[], Done extends object>(
  doIt: (...args: Args) => Promise<Done>,
  wasDone: (...args: Args) => Promise<Done | false | undefined>,
) {
  let isUnsure = false;

  return shareWhileUnderWay(async (...args: Args): Promise<Done> => {
    const earlier = isUnsure && (await wasDone(...args));
    isUnsure = false;
    if (earlier) return earlier;
    try {
      return await doIt(...args);
    } catch (error) {
      tellNews();
      const tooLate = new Promise<undefined>((giveUp) => clock.app.after(LOOKS_FOR, () => giveUp(undefined)));
      const done = await Promise.race([wasDone(...args), tooLate]).catch(() => undefined);
      if (done) return done;
      isUnsure = true;
      throw error;
    }
  });
}
