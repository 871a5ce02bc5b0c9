import type { IncomingHttpHeaders } from 'node:http';
import { type EndpointName, serverPaths, uploadServicePaths } from '@/services/network/endpointPaths';
import { World, type WorldName } from '../world/world';

export interface LoggedRequest {
  /** The endpoint constant. */
  endpoint: EndpointName;
  method: string;
  query: Record<string, string>;
  /** Names in lower case. */
  headers: IncomingHttpHeaders;
  /** The JSON body, or the text parts of a multipart request. */
  body: Record<string, unknown> | undefined;
  files: { field: string; filename: string; type: string; size: number }[];
  /** Null while the reply is held back, 0 when the connection was lost. */
  status: number | null;
}

export interface NextReply {
  /** Milliseconds. The reply is computed when the request arrives, so it is out of date when it comes. */
  delay?: number;
  /** Holds the reply back until this settles; for callers in the same process. */
  until?: Promise<unknown>;
  /** With a status other than 200, or a body, the request changes nothing. */
  status?: number;
  /** A text is sent as it is, anything else as JSON. */
  body?: unknown;
  /**
   * True loses the request on its way in; "reply" carries it out and loses the answer, or sends `status` in its place,
   * as a gateway does that has waited too long.
   */
  drop?: boolean | 'reply';
  /** How many replies; one when not given. */
  times?: number;
}

export const endpointPaths: Record<EndpointName, string> = { ...serverPaths, ...uploadServicePaths };

/** Some constants share a path, and one carries a query. */
export const routeOf = (endpoint: EndpointName) => endpointPaths[endpoint].replace(/\?.*/, '');

/** The present world, with what tests have arranged around it. */
export class Stage {
  world: World;
  requests: LoggedRequest[] = [];
  private planned: { route: string; reply: NextReply; left: number }[] = [];

  constructor(origin: string) {
    this.world = new World('default', origin, Date.now());
  }

  startWorld(name: WorldName, now = Date.now()) {
    this.world.end();
    this.world = new World(name, this.world.origin, now);
    this.requests = [];
    this.planned = [];
  }

  plan(endpoint: EndpointName, reply: NextReply) {
    this.planned.push({ route: routeOf(endpoint), reply, left: reply.times ?? 1 });
  }

  forgetPlans() {
    this.planned = [];
  }

  takePlanned(endpoint: EndpointName): NextReply {
    const plan = this.planned.find(({ route, left }) => route === routeOf(endpoint) && left > 0);
    if (plan) plan.left -= 1;
    return plan?.reply ?? {};
  }
}
