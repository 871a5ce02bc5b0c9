import { logFailure } from '../log';
import { SOMETHING_WENT_WRONG, showSnackBarMessage } from '../snackBar';

type RequestFailure =
  /** No network, a lost connection, or the time ran out. */
  | 'noAnswer'
  /** A status other than 200, which the network service has announced already. */
  | 'badStatus'
  /** An answer that is not the JSON, or not the kind of answer, that was asked for. */
  | 'unusable'
  /** The provider stopped an upload. */
  | 'cancelled'
  /** The session was refused, or had ended when the answer came. */
  | 'sessionEnded';

export class RequestError extends Error {
  constructor(
    readonly failure: RequestFailure,
    message: string,
    readonly response?: { status: number },
  ) {
    super(message);
  }
}

export const NO_ANSWER = 'Unable to reach Brivolo. Please check your connection and try again.';

/** Tells the provider that what they asked for failed, unless they have been told or have signed out. */
export function tellFailure(error: unknown) {
  if (failedWith(error, 'cancelled')) return;
  logFailure('An action failed', error);
  if (failedWith(error, 'badStatus') || failedWith(error, 'sessionEnded')) return;
  showSnackBarMessage('', failureText(error));
}

/** One sentence for a screen that could not be loaded. */
export function failureText(error: unknown) {
  return failedWith(error, 'noAnswer') ? NO_ANSWER : SOMETHING_WENT_WRONG;
}

export function failedWith(error: unknown, failure: RequestFailure) {
  return error instanceof RequestError && error.failure === failure;
}
