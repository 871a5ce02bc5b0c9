import { tellNews, tellOwnChange } from '../news';
import { SOMETHING_WENT_WRONG, showSnackBarMessage } from '../snackBar';
import { tellFailure } from './RequestError';
import { accepted, errorText, refused, type ServerReply } from './readReply';

/** The server's answer to a change. `refusal` holds its own words, and is empty when it gave none. */
export type Outcome = { isDone: boolean; refusal: string };

export const DONE: Outcome = { isDone: true, refusal: '' };

/** Done unless refused: for the endpoints that answer a success without any flag. */
export const tellNewsIfDone = (reply: ServerReply) => outcome(!refused(reply), reply);

/** Done only where the reply says so. */
export const tellNewsIfConfirmed = (reply: ServerReply, flag?: Parameters<typeof accepted>[1]) =>
  outcome(accepted(reply, flag), reply);

/** Whatever is done is news, so that no caller has to think of the pages that show it. */
function outcome(isDone: boolean, reply: ServerReply): Outcome {
  if (!isDone) return { isDone, refusal: errorText(reply) };
  tellOwnChange();
  return DONE;
}

/**
 * A change that failed may be made all the same, and a second press might change it back. So the pages ask the server
 * how things stand. Take back first what is shown already: a list keeps what is done to its rows during a reload.
 */
export function tellFailedChange(error: unknown) {
  tellFailure(error);
  tellNews();
}

/** What is refused has often changed elsewhere, and the pages do not show it yet. */
export function tellRefusal({ refusal }: Pick<Outcome, 'refusal'>) {
  showSnackBarMessage('negetive', refusal || SOMETHING_WENT_WRONG);
  tellNews();
}
