import { clock } from '../clock';
import { isEmpty } from '../isEmpty';
import { sessionNumber } from '../session/sessionNumber';
import { refused } from './readReply';

/** Long enough for home and all of its tabs to open on a slow phone. */
const RECENT_FOR = 5000;

/**
 * Calls with the same arguments that come while one is under way share its reply, as long as the
 * session and `version` are still the same. Callers must not change the shared reply.
 *
 * `recent` also takes a reply that has just come. It is for what opens together with other askers,
 * never for reading back something that the caller has changed.
 */
export function shareWhileUnderWay<Args extends unknown[], Reply>(
  request: (...args: Args) => Promise<Reply>,
  version: () => unknown = () => undefined,
) {
  const underWay = new Map<string, Promise<Reply>>();
  let last: { key: string; reply: Reply; at: number } | undefined;
  const keyOf = (args: Args) => JSON.stringify([sessionNumber(), version(), args]);

  function ask(...args: Args): Promise<Reply> {
    const key = keyOf(args);
    const remember = (reply: Reply) => {
      if (key === keyOf(args)) last = isWorthKeeping(reply) ? { key, reply, at: clock.moment() } : undefined;
      return reply;
    };
    const shared =
      underWay.get(key) ??
      request(...args)
        .then(remember)
        .finally(() => underWay.delete(key));
    underWay.set(key, shared);
    return shared;
  }

  function recent(...args: Args): Promise<Reply> {
    if (last?.key !== keyOf(args) || underWay.has(last.key)) return ask(...args);
    return clock.moment() - last.at < RECENT_FOR ? Promise.resolve(last.reply) : ask(...args);
  }

  return Object.assign(ask, { recent });
}

/** After an empty reply or a refusal, "try again" must really ask. */
function isWorthKeeping(reply: unknown) {
  return typeof reply === 'object' && reply !== null && !isEmpty(reply) && !refused(reply, 'success');
}
