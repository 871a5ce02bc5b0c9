import { RequestError } from '../network/RequestError';
import { onSessionChange, sessionNumber } from './sessionNumber';

const sessionEnded = () => new RequestError('sessionEnded', 'The session has ended');

/**
 * Rejects as soon as the session ends, however long `work` still takes. So whatever waits for it goes on while
 * nobody is signed in, and neither asks, tells nor opens anything in the next account.
 */
export function untilSessionEnds<Result>(work: Promise<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    const stopListening = onSessionChange(() => reject(sessionEnded()));
    void work.then(resolve, reject).finally(stopListening);
  });
}

/** What it returns throws once the session has ended. */
export function rememberSession() {
  const session = sessionNumber();
  return () => {
    if (session !== sessionNumber()) throw sessionEnded();
  };
}
