import { RequestError } from '../network/RequestError';
import { sessionNumber } from './sessionNumber';

/**
 * Call it before waiting for something, and what it returns afterwards. That throws if the session has ended
 * meanwhile, so that nothing begun in one account asks, tells or opens anything in the next.
 */
export function rememberSession() {
  const session = sessionNumber();
  return () => {
    if (session !== sessionNumber()) throw new RequestError('sessionEnded', 'The session has ended');
  };
}
