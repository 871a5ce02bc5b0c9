import { clock, hearTime } from '../clock';
import { inBackground } from '../log';
import { endSession } from '../session/endSession';
import { rememberSession, untilSessionEnds } from '../session/untilSessionEnds';
import { ApiEndpoints } from './ApiEndpoints';
import type { RequestParams } from './query';
import { RequestError } from './RequestError';
import { getRequestObject, type RequestMethod, type RequestObject } from './requestObject';

/** An answer that has arrived whole. */
type ServerResponse = {
  status: number;
  statusText: string;
  text: string;
  /** Throws unless the body is a JSON record or list. */
  json(): unknown;
};

export type RequestOptions = {
  timeout?: number;
  /** A request that it gives up fails like one that got no answer. */
  signal?: AbortSignal;
  /** Status 403 refuses only what is asked for, and does not end the session. */
  keepsSession?: boolean;
};

const TIMEOUT = 30_000;

/** About the installation and not the account, so their answers hold across a sign-in or sign-out. */
const SESSIONLESS = [ApiEndpoints.GET_UPGRADE_DETAIL, ApiEndpoints.REGISTER_DEVICE];

/**
 * The one way to the server. It always settles: with the response for status 200, else with a
 * `RequestError`. An answer that comes after its session has ended never reaches the caller.
 */
export async function createRequest(
  endPoint: string,
  method: RequestMethod = 'GET',
  params?: RequestParams,
  options?: RequestOptions,
): Promise<ServerResponse> {
  const requireSession = rememberSession();
  const isSessionless = SESSIONLESS.includes(endPoint);

  const request = await getRequestObject(endPoint, method, params);
  if (!isSessionless) requireSession();
  const sent = sendQuietly(request, options);
  const response = await (isSessionless ? sent : untilSessionEnds(sent));
  if (response.status === 200) return response;
  requireSession();
  throw checkStatus(response, request, options?.keepsSession);
}

/** Sends a request as it is: no status rule, no sign-out. */
export async function sendQuietly(
  { url, method, headers, body }: Pick<RequestObject, 'url'> & Partial<RequestObject>,
  { timeout = TIMEOUT, signal }: RequestOptions = {},
): Promise<ServerResponse> {
  const abort = new AbortController();
  const givenUp = new Promise<never>((_, reject) => abort.signal.addEventListener('abort', reject));
  const cancelTimeout = clock.app.after(timeout, () => abort.abort());
  if (signal?.aborted) abort.abort();
  signal?.addEventListener('abort', () => abort.abort());
  try {
    // A redirect would take the session headers, or a password, wherever it leads. On phones this `fetch` is
    // Expo's, which obeys; React Native's own (EXPO_PUBLIC_USE_RN_FETCH) ignores the option.
    const redirect = headers && 'X-Auth-Token' in headers ? 'error' : 'follow';
    const answer = fetch(url, { method, headers, body, redirect, signal: abort.signal });
    // On Android the text of an answer that is given up may never end.
    const text = await Promise.race([answer.then((reply) => reply.text()), givenUp]);
    const reply = await answer;
    hearTime(reply.headers.get('date'));
    return { status: reply.status, statusText: reply.statusText, text, json: () => parseReply(text) };
  } catch {
    // The client's own error is left behind: it can name the address, and with it a token.
    throw new RequestError('noAnswer', abort.signal.aborted ? 'No answer in time' : 'No connection');
  } finally {
    cancelTimeout();
  }
}

export function parseReply(text: string): object {
  try {
    const reply = JSON.parse(text);
    if (typeof reply === 'object' && reply !== null) return reply;
  } catch {
    // Told below, without the text.
  }
  // Of an answer that broke off, Android hands over the beginning.
  if (/^[[{]/.test(text)) throw new RequestError('noAnswer', 'The reply broke off');
  throw new RequestError('foreign', 'The reply is not a JSON record');
}

function checkStatus(response: ServerResponse, request: RequestObject, keepsSession = false): RequestError {
  const message = response.statusText || 'Server Exception';
  if (response.status === 403 && !keepsSession) {
    // Without a token there is no session to end, and a form in the sign-in stack keeps what was typed.
    if (request.headers['X-Auth-Token'] === 'null') return new RequestError('unusable', message, response);
    inBackground(endSession());
    return new RequestError('sessionEnded', message, response);
  }
  return new RequestError('badStatus', message, response);
}
