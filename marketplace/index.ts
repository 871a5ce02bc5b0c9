import { once } from 'node:events';
import { createServer, type Server } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import cors from '@fastify/cors';
import multipart from '@fastify/multipart';
import Fastify, { type FastifyInstance, type FastifyRequest } from 'fastify';
import { serveChatSocket } from './core/chatSocket';
import { serveDoors } from './core/doors';
import { serveEndpoints } from './core/endpoints';
import { type Feature, HttpError } from './core/feature';
import { Stage } from './core/stage';
import * as allFeatures from './features';
import { serveFiles } from './web/files';
import { serveGateway } from './web/gateway';
import { serveInvoices } from './web/invoices';
import { servePages } from './web/pages';
import { servePlaces } from './web/places';

export interface Marketplace {
  /** For example "http://127.0.0.1:8090". */
  url: string;
  stage: Stage;
  close(): Promise<void>;
}

interface Options {
  /** 0 takes any free port. */
  port: number;
  features?: Feature[];
}

const LOOPBACK_ORIGIN = /^https?:\/\/(127\.0\.0\.1|localhost)(:\d+)?$/;
const LARGEST_UPLOAD = 200 * 1024 * 1024;

/** Starts a local stand-in of the marketplace's server, on loopback only. */
export async function createMarketplace({
  port,
  features = Object.values(allFeatures),
}: Options): Promise<Marketplace> {
  // The port comes first, because a world's links hold the marketplace's own address.
  const http = createServer({ keepAliveTimeout: 120_000 });
  await once(http.listen(port, '127.0.0.1'), 'listening');
  const url = `http://127.0.0.1:${(http.address() as AddressInfo).port}`;
  const stage = new Stage(url);

  try {
    await serve(http, stage, features);
  } catch (error) {
    // An open port would keep the process alive, and a test would hang instead of failing.
    http.close();
    throw error;
  }

  // Held replies and upgraded sockets would otherwise keep the server from closing.
  const connections = new Set<Socket>();
  http.on('connection', (connection) => {
    connections.add(connection);
    connection.on('close', () => connections.delete(connection));
  });

  return {
    url,
    stage,
    async close() {
      stage.world.end();
      for (const connection of connections) connection.destroy();
      await once(http.close(), 'close');
    },
  };
}

async function serve(http: Server, stage: Stage, features: Feature[]) {
  const server = Fastify({ exposeHeadRoutes: false });
  server.addHook('onRequest', refuseStrangers);
  // The app goes by it where the phone's clock is wrong.
  server.addHook('onSend', async (_request, reply) => {
    reply.header('date', new Date(stage.world.clock.now()).toUTCString());
  });
  await server.register(cors, {
    origin: LOOPBACK_ORIGIN,
    methods: ['GET', 'POST', 'PATCH', 'PUT', 'DELETE'],
    exposedHeaders: ['Date'],
    credentials: true,
    maxAge: 7200,
  });
  await server.register(multipart, { limits: { fileSize: LARGEST_UPLOAD } });
  readBodies(server);

  serveEndpoints(server, stage, features);
  serveDoors(server, stage, features);
  serveFiles(server, stage);
  servePlaces(server);
  serveGateway(server);
  serveInvoices(server, stage);
  servePages(server, stage, features);
  await server.ready();
  http.on('request', server.routing);
  serveChatSocket(http, stage, features);
}

/**
 * Any web page can send requests to this machine, and point a name of its own at it. Only at the controls does
 * the origin tell a stranger: a sandboxed page of the app posts as "null" too.
 */
async function refuseStrangers({ headers: { host, origin }, routeOptions }: FastifyRequest) {
  const isControl = routeOptions.url?.startsWith('/dev/');
  if (!LOOPBACK_ORIGIN.test(`http://${host}`) || (isControl && origin && !LOOPBACK_ORIGIN.test(origin))) {
    throw new HttpError(403, 'The local marketplace serves this machine only');
  }
}

function readBodies(server: FastifyInstance) {
  // The app sends its JSON content type on a POST without a body too, and curl calls JSON a form.
  server.removeContentTypeParser(['application/json', 'text/plain']);
  server.addContentTypeParser(
    '*',
    { parseAs: 'string' },
    async (_request: unknown, body: string | Buffer) => {
      try {
        return body === '' ? undefined : JSON.parse(String(body));
      } catch {
        throw new HttpError(400, 'The body is not JSON');
      }
    },
  );
}
