import { SOMETHING_WENT_WRONG, showSnackBarMessage } from '../snackBar';
import { accepted, errorText, refused, type ServerReply } from './readReply';

/** The server's answer to a change. `refusal` holds its own words, and is empty when it gave none. */
export type Outcome = { isDone: boolean; refusal: string };

export const DONE: Outcome = { isDone: true, refusal: '' };

/** Done unless refused: for the endpoints that answer a success without any flag. */
export function outcomeOf(reply: ServerReply): Outcome {
  return refused(reply) ? { isDone: false, refusal: errorText(reply) } : DONE;
}

/** Done only where the reply says so. */
export function confirmedOutcomeOf(reply: ServerReply, flag?: Parameters<typeof accepted>[1]): Outcome {
  return accepted(reply, flag) ? DONE : { isDone: false, refusal: errorText(reply) };
}

export function tellRefusal({ refusal }: Outcome) {
  showSnackBarMessage('negetive', refusal || SOMETHING_WENT_WRONG);
}
