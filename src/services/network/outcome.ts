import { tellNews } from '../news';
import { SOMETHING_WENT_WRONG, showSnackBarMessage } from '../snackBar';
import { tellFailure } from './RequestError';
import { accepted, errorText, refused, type ServerReply } from './readReply';

/** The server's answer to a change. `refusal` holds its own words, and is empty when it gave none. */
export type Outcome = { isDone: boolean; refusal: string };

export const DONE: Outcome = { isDone: true, refusal: '' };

/** Done unless refused: for the endpoints that answer a success without any flag. For a class `tellClassChange` tells. */
export const tellNewsIfDone = (reply: ServerReply, tell = tellNews) => outcome(!refused(reply), reply, tell);

/** Done only where the reply says so. */
export const tellNewsIfConfirmed = (reply: ServerReply, tell = tellNews) =>
  outcome(accepted(reply), reply, tell);

/** Whatever is done is news, so that no caller has to think of the pages that show it. */
function outcome(isDone: boolean, reply: ServerReply, tell: () => void): Outcome {
  if (!isDone) return { isDone, refusal: errorText(reply) };
  tell();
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
