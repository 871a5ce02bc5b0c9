import { sessionNumber } from '../session/sessionNumber';

/**
 * Calls with the same arguments that come while one is under way share its reply, as long as the
 * session and `version` are still the same. Callers must not change the shared reply.
 */
export function shareWhileUnderWay<Args extends unknown[], Reply>(
  request: (...args: Args) => Promise<Reply>,
  version: () => unknown = () => undefined,
) {
  const underWay = new Map<string, Promise<Reply>>();
  return (...args: Args): Promise<Reply> => {
    const key = JSON.stringify([sessionNumber(), version(), args]);
    const reply = underWay.get(key) ?? request(...args).finally(() => underWay.delete(key));
    underWay.set(key, reply);
    return reply;
  };
}
