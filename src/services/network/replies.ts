import { ApiEndpoints } from './ApiEndpoints';
import { createRequest, type RequestOptions } from './ApiUtil';
import type { EndpointName } from './endpointPaths';
import { type Field, isRecord, type ValueOf } from './fields';
import { type RequestParams, withQuery } from './query';
import { RequestError } from './RequestError';
import { refused, type ServerReply, serverReply } from './readReply';
import type { RequestMethod } from './requestObject';

/** The row of an endpoint where status 200 counts, whatever the server writes. Only a record may still refuse. */
export const anyAnswer: Field<ServerReply> = (given) => serverReply(given) ?? {};

/** `query` is for a POST that takes its values in the address. */
type Options = RequestOptions & { query?: RequestParams };

type Request<Rows> = <Name extends keyof Rows & EndpointName>(
  endpoint: Name,
  params?: RequestParams,
  options?: Options,
) => Promise<ValueOf<Rows[Name]>>;

/**
 * The requests of one `api.ts`: for each endpoint a row, the reader of its reply. They settle with the reply
 * as its row reads it, or with a `RequestError`. Several features may have a row for one endpoint.
 */
export function requestsOf<Rows extends object>(rows: Rows) {
  const requestBy = (method: RequestMethod) =>
    (async (endpoint: EndpointName, params?: RequestParams, options?: Options) => {
      const address = options?.query
        ? withQuery(ApiEndpoints[endpoint], options.query)
        : ApiEndpoints[endpoint];
      const response = await createRequest(address, method, params, options);
      return readByRow(rows, endpoint, response.json);
    }) as Request<Rows>;
  return { rows, get: requestBy('GET'), post: requestBy('POST') };
}

export function readByRow(rows: object, endpoint: EndpointName, body: () => unknown) {
  const read = (rows as Record<EndpointName, Field<unknown>>)[endpoint];
  const reply = read(withoutEmptyLists(read === anyAnswer ? ifReadable(body) : body()));
  if (reply === undefined) throw new RequestError('unusable', `The reply of ${endpoint} is unreadable`);
  return reply;
}

function ifReadable(body: () => unknown) {
  try {
    return body();
  } catch {
    return undefined;
  }
}

/** A refusal may name all its fields and fill none. It holds no list then, not an empty one. */
function withoutEmptyLists(sent: unknown) {
  if (!isRecord(sent) || !refused(sent)) return sent;
  return Object.fromEntries(Object.entries(sent).filter(([, value]) => value !== null));
}
