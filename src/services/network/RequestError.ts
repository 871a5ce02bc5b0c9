import { logFailure } from '../log';
import { SOMETHING_WENT_WRONG, showSnackBarMessage } from '../snackBar';

type RequestFailure =
  /** No network, a lost connection, or the time ran out. */
  | 'noAnswer'
  /** A status other than 200. */
  | 'badStatus'
  /** An answer that is no JSON record, such as the page by which a Wi-Fi asks for a sign-in. */
  | 'foreign'
  /** Not the kind of answer that was asked for. */
  | 'unusable'
  /** The server has no longer what a page is about: see `orGone`. */
  | 'gone'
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

/** The server has answered, and does not do what was asked. Its `words` are for the provider, and never logged. */
export class Refusal extends Error {
  constructor(readonly words = '') {
    super('The server has refused');
  }
}

export const NO_ANSWER = 'Unable to reach Brivolo. Please check your connection and try again.';
export const GONE = 'This is no longer available.';
const UPGRADING = 'We are performing an Upgrade... Please wait.';

/**
 * Tells the provider that what they pressed for failed, unless they have cancelled it or signed out. A page that
 * could not be loaded says so itself, and a request that nobody pressed for fails `inBackground`.
 */
export function tellFailure(error: unknown) {
  if (failedWith(error, 'cancelled')) return;
  logFailure('An action failed', error);
  if (failedWith(error, 'sessionEnded')) return;
  showSnackBarMessage(error instanceof Refusal ? 'negetive' : '', failureText(error));
}

/** What failed, in one sentence: for the snackbar, or for the page that could not be loaded. */
export function failureText(error: unknown) {
  if (error instanceof Refusal) return error.words || SOMETHING_WENT_WRONG;
  if (failedWith(error, 'noAnswer')) return NO_ANSWER;
  if (failedWith(error, 'gone')) return GONE;
  return error instanceof RequestError && error.response?.status === 503 ? UPGRADING : SOMETHING_WENT_WRONG;
}

/**
 * Loads what a page is about. Status 404, or an answer without it, then means that it is gone, and the page says so in
 * place of what it showed. Any other failure leaves that on the page.
 */
export async function orGone<Thing>(load: Promise<Thing>): Promise<Thing> {
  try {
    return await load;
  } catch (error) {
    const isGone =
      failedWith(error, 'unusable') || (error instanceof RequestError && error.response?.status === 404);
    throw isGone ? new RequestError('gone', 'The server has no such thing') : error;
  }
}

export function failedWith(error: unknown, ...failures: RequestFailure[]) {
  return error instanceof RequestError && failures.includes(error.failure);
}
