import { randomUUID } from 'node:crypto';
import { setTimeout as sleep } from 'node:timers/promises';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { EndpointName } from '@/services/network/endpointPaths';
import type { SentFile } from '../world/uploads';
import { type Call, type Feature, type Handler, HttpError } from './feature';
import { Params } from './params';
import { endpointPaths, type LoggedRequest, type NextReply, routeOf, type Stage } from './stage';

const WEB_PAGES: EndpointName[] = ['TERMS_LINK', 'PRIVACY_LINK'];
/** The request log tells that these came, but not what they carried. */
const CONFIDENTIAL: EndpointName[] = ['UPLOAD_ID_DOCUMENT'];

/** Nobody reads what these say of a success, so it is no record. A refusal is one. */
const UNREAD: EndpointName[] = [
  'MAKE_FEEDBACK_REVIEW',
  'REGISTER_FEEDBACK_REVIEW',
  'CONFIRM_TUTOR_PARTNERSHIP',
  'JOIN_ASSURED_PARTNERSHIP',
  'UPDATE_POLICY_SCREEN_FLAG',
  'NEW_ENQUIRY_IQNORE',
  'SAVE_NEW_CATEGORY',
];

/** Serves every row of the app's endpoint table; one that no feature handles answers 501. */
export function serveEndpoints(server: FastifyInstance, stage: Stage, features: Feature[]) {
  const routes = new Map<string, { endpoint: EndpointName; handler?: Handler }>();
  for (const endpoint of Object.keys(endpointPaths) as EndpointName[]) {
    if (WEB_PAGES.includes(endpoint)) continue;
    const url = routeOf(endpoint);
    if (!routes.has(url)) routes.set(url, { endpoint });
    for (const handler of features.flatMap((feature) => feature.endpoints?.[endpoint] ?? [])) {
      if (routes.get(url)?.handler) throw new Error(`${endpoint} has two handlers`);
      routes.set(url, { endpoint, handler });
    }
  }

  for (const [url, { endpoint, handler = notBuilt }] of routes) {
    server.route({
      method: ['GET', 'POST'],
      url,
      handler: (request, reply) => answer(stage, endpoint, handler, request, reply),
    });
  }
}

function notBuilt(): never {
  throw new HttpError(501, 'The local marketplace does not serve this endpoint yet');
}

async function answer(
  stage: Stage,
  endpoint: EndpointName,
  handler: Handler,
  request: FastifyRequest,
  reply: FastifyReply,
) {
  const { body, files } = await readBody(request);
  const logged: LoggedRequest = {
    endpoint,
    method: request.method,
    query: { ...(request.query as Record<string, string>) },
    headers: request.headers,
    body: structuredClone(body),
    files: files.map(({ content, ...file }) => ({ ...file, size: content.length })),
    status: null,
  };
  if (CONFIDENTIAL.includes(endpoint)) Object.assign(logged, { body: undefined, files: [] });
  stage.requests.push(logged);

  const { world } = stage;
  const session = world.sessions.find(request.headers['x-auth-token']);
  const planned = stage.takePlanned(endpoint);
  const { status, text } =
    plannedAnswer(planned) ??
    (await run(endpoint, handler, { world, session, files, params: new Params(request.query, body) }));

  if (planned.delay) await sleep(planned.delay, undefined, { ref: false });
  await planned.until;

  logged.status = planned.drop ? (planned.status ?? 0) : status;
  if (logged.status === 0) return loseConnection(reply);
  return reply.status(logged.status).type('application/json').header('cache-control', 'no-store').send(text);
}

function plannedAnswer({ status = 200, body, drop }: NextReply) {
  if (drop === 'reply' || (!drop && status === 200 && body === undefined)) return undefined;
  return { status, text: typeof body === 'string' ? body : JSON.stringify(body === undefined ? {} : body) };
}

async function run(endpoint: EndpointName, handler: Handler, call: Call) {
  try {
    const reply = (await handler(call)) ?? {};
    if (UNREAD.includes(endpoint) && Object(reply).success) return { status: 200, text: '"Saved"' };
    const isRecord = typeof reply === 'object' && !Array.isArray(reply);
    // A real server may say more than the app reads, and something else each time.
    return { status: 200, text: JSON.stringify(isRecord ? { ...reply, requestId: randomUUID() } : reply) };
  } catch (error) {
    const isMeant = error instanceof HttpError;
    if (!isMeant) console.error(error);
    return {
      status: isMeant ? error.statusCode : 500,
      text: JSON.stringify({ success: false, message: isMeant ? error.message : String(error) }),
    };
  }
}

/** A browser quietly repeats a request whose connection closes before the first byte, so a few are sent. */
function loseConnection(reply: FastifyReply) {
  reply.hijack();
  reply.raw.socket?.end('HTTP/1.1 ');
}

async function readBody(request: FastifyRequest) {
  const files: SentFile[] = [];
  if (!request.isMultipart()) return { body: request.body as LoggedRequest['body'], files };

  const body: Record<string, unknown> = {};
  for await (const part of request.parts()) {
    if (part.type === 'field') {
      body[part.fieldname] = part.value;
    } else {
      const { fieldname: field, filename, mimetype: type } = part;
      files.push({ field, filename, type, content: await part.toBuffer() });
    }
  }
  return { body, files };
}
