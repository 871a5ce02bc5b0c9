import { exactText, record } from '../network/fields';
import { RequestError } from '../network/RequestError';
import { requestsOf } from '../network/replies';

export const server = requestsOf({
  GET_AUTO_LOG_IN_TOKEN: record({ _lt: exactText }),
});

export async function loadLoginToken() {
  const { _lt: token } = await server.post('GET_AUTO_LOG_IN_TOKEN');
  if (!token) throw new RequestError('unusable', 'The reply holds no login token');
  return token;
}
