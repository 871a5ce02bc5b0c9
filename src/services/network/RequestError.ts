import { logFailure } from '../log';
import { SOMETHING_WENT_WRONG, showSnackBarMessage } from '../snackBar';

type RequestFailure =
  /** No network, a lost connection, or the time ran out. */
  | 'noAnswer'
  /** A status other than 200. */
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
const UPGRADING = 'We are performing an Upgrade... Please wait.';

/**
 * Tells the provider that what they pressed for failed, unless they have cancelled it or signed out. A page that
 * could not be loaded says so itself, and a request that nobody pressed for fails `inBackground`.
 */
export function tellFailure(error: unknown) {
  if (failedWith(error, 'cancelled')) return;
  logFailure('An action failed', error);
  if (!failedWith(error, 'sessionEnded')) showSnackBarMessage('', failureText(error));
}

/** What failed, in one sentence: for the snackbar, or for the page that could not be loaded. */
export function failureText(error: unknown) {
  if (failedWith(error, 'noAnswer')) return NO_ANSWER;
  return error instanceof RequestError && error.response?.status === 503 ? UPGRADING : SOMETHING_WENT_WRONG;
}

export function failedWith(error: unknown, failure: RequestFailure) {
  return error instanceof RequestError && error.failure === failure;
}
