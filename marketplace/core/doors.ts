import type { FastifyInstance } from 'fastify';
import type { EndpointName } from '@/services/network/endpointPaths';
import { WORLD_NAMES } from '../world/world';
import { type Feature, HttpError } from './feature';
import { Params } from './params';
import { endpointPaths, type NextReply, type Stage } from './stage';

/** The controls under /dev, for tests and for people. The app never calls them. */
export function serveDoors(server: FastifyInstance, stage: Stage, features: Feature[]) {
  for (const doors of [commonDoors(stage), ...features.map((feature) => feature.doors)]) {
    for (const [route, door] of Object.entries(doors ?? {})) {
      const [method = '', url = ''] = route.split(' ');
      server.route({
        method,
        url,
        handler: async ({ query, body, params }, reply) => {
          const result = await door({ world: stage.world, params: new Params(query, body, params) });
          return reply.type('application/json').send(JSON.stringify(result ?? {}));
        },
      });
    }
  }
}

function commonDoors(stage: Stage): Feature['doors'] {
  return {
    'POST /dev/world': ({ params }) => {
      const name = WORLD_NAMES.find((known) => known === (params.text('name') || 'default'));
      if (!name) throw new HttpError(400, `The worlds are: ${WORLD_NAMES.join(', ')}`);
      stage.startWorld(name, readTime(params));
      return { name };
    },

    'GET /dev/accounts': ({ world }) =>
      world.accounts.all.map(({ name, about, mobileNumber, email, password, memberId }) => ({
        name,
        about,
        phone: mobileNumber,
        email,
        password,
        memberId,
      })),

    'GET /dev/accounts/:account': ({ world, params }) => world.accounts.named(params.text('account')),

    'PATCH /dev/accounts/:account': ({ world, params }) => {
      const { account: name, ...fields } = params.all;
      const account = world.accounts.named(String(name));
      const unknown = Object.keys(fields).filter((field) => !(field in account));
      if (unknown.length > 0) throw new HttpError(400, `An account has no field ${unknown.join(', ')}`);
      return Object.assign(account, fields);
    },

    'DELETE /dev/accounts/:account/sessions': ({ world, params }) =>
      world.sessions.endAllOf(world.accounts.named(params.text('account'))),

    'GET /dev/codes': ({ world, params }) =>
      world.codes.lastSentTo(world.accounts.named(params.text('account'))),

    'POST /dev/next': ({ params }) => {
      const { endpoint, until: _notOverHttp, ...reply } = params.all;
      if (!Object.hasOwn(endpointPaths, String(endpoint))) {
        throw new HttpError(400, `No endpoint constant is named ${endpoint}`);
      }
      stage.plan(endpoint as EndpointName, reply as NextReply);
    },

    'DELETE /dev/next': () => stage.forgetPlans(),

    'GET /dev/requests': () => stage.requests,

    'DELETE /dev/requests': () => {
      stage.requests = [];
    },

    'POST /dev/clock': ({ world: { clock }, params }) => {
      clock.set((readTime(params) ?? clock.now()) + params.number('advance', 0));
      return { now: new Date(clock.now()).toISOString() };
    },

    'POST /dev/socket/cut': ({ world: { broker }, params }) => {
      broker.isDown = params.flag('stayDown');
      broker.cutAll();
    },

    'POST /dev/socket/restore': ({ world: { broker } }) => {
      broker.isDown = false;
    },

    'GET /dev/socket': ({ world }) => world.broker.describe(),
  };
}

/** `now` is an ISO date-time or milliseconds since 1970. */
function readTime(params: Params) {
  if (!params.has('now')) return undefined;
  const time = params.number('now') ?? Date.parse(params.text('now'));
  if (Number.isNaN(time)) throw new HttpError(400, '"now" is not a time');
  return time;
}
