import { tellNews } from '../news';
import { showSnackBarMessage } from '../snackBar';
import { Refusal, tellFailure } from './RequestError';
import { accepted, errorText, refused, type ServerReply } from './readReply';

/** Done unless refused: for the endpoints that answer a success without any flag. For a class `tellClassChange` tells. */
export const doneUnlessRefused = <Reply extends ServerReply>(reply: Reply, tell = tellNews) =>
  settle(reply, !refused(reply), tell);

/** Done only where the reply says so. */
export const doneIfAccepted = <Reply extends ServerReply>(reply: Reply, tell = tellNews) =>
  settle(reply, accepted(reply), tell);

/** No caller has to think of a refusal, which is thrown, nor of the pages that show what is done. */
function settle<Reply extends ServerReply>(reply: Reply, isDone: boolean, tell: () => void) {
  if (!isDone) throw new Refusal(errorText(reply));
  tell();
  return reply;
}

/** For `safeToRepeat`, where a change that was found done has nothing else to tell. */
export const DONE = {};

/**
 * A change that failed may be made all the same, and a second press might change it back. So the pages ask the server
 * how things stand. Take back first what is shown already: a list keeps what is done to its rows during a reload.
 */
export function tellFailedChange(error: unknown) {
  tellFailure(error);
  tellNews();
}

/** For `useSubmitOnce`: in words of our own, and only where the server has given any. */
export const tellRefusalAs = (text: string) => (error: unknown) => {
  if (!(error instanceof Refusal)) tellFailure(error);
  else if (error.words) showSnackBarMessage('negetive', text);
};
