import { failedWith, tellFailure } from '@/services/network/RequestError';
import { tellNews } from '@/services/news';

/**
 * Where only the answer was lost, a star, a reminder or a way out of the archive is changed all the same, and
 * a second press would change it back. So the server is asked how things stand. Take back first what is
 * shown already: a list keeps what is done to its rows during a reload.
 */
export function tellFailedChange(error: unknown) {
  tellFailure(error);
  if (failedWith(error, 'noAnswer')) tellNews();
}
