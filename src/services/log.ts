import { isDevelopment } from './settings';

// Never hand these a token, a phone number, a typed text, or a record that may hold one.

/** What happened, for whoever develops. Silent in a release. */
export function logInfo(message: string) {
  if (isDevelopment) console.debug(message);
}

/** A failure that the app survives. Only the error's message is written, never what it carries. */
export function logFailure(what: string, error?: unknown) {
  logInfo(error instanceof Error ? `${what}: ${error.message}` : what);
}

/** A mistake in our own code. */
export function logMistake(message: string) {
  if (isDevelopment) console.warn(message);
}

/** Lets work go on without waiting for it. Its failure is logged. */
export function inBackground(work: Promise<unknown>, what = 'Background work') {
  work.catch((error) => logFailure(`${what} failed`, error));
}
