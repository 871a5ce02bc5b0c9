import { after, before, beforeEach } from 'node:test';
import type { EndpointName } from '@/services/network/endpointPaths';
import { doorsOf } from '../../e2e/harness/doors';
import { createMarketplace, type Marketplace } from '..';
import type { Feature } from '../core/feature';
import { endpointPaths } from '../core/stage';

interface Request {
  query?: Record<string, string>;
  /** Makes it a POST. */
  body?: object | FormData;
  headers?: Record<string, string>;
}

/** Runs a marketplace for the tests of one file, each in a fresh world, and talks to it over HTTP. */
export function marketplaceUnderTest(features?: Feature[]) {
  let marketplace: Marketplace;
  before(async () => {
    marketplace = await createMarketplace({ port: 0, features });
  });
  beforeEach(() => marketplace.stage.startWorld('default'));
  // There is none if its start failed.
  after(() => marketplace?.close());

  function caller(token: string) {
    const send = (endpoint: EndpointName, { query, body, headers }: Request = {}) => {
      const address = new URL(marketplace.url + endpointPaths[endpoint]);
      for (const [key, value] of Object.entries(query ?? {})) address.searchParams.set(key, value);
      return fetch(address, {
        method: body ? 'POST' : 'GET',
        headers: { 'X-Auth-Token': token, ...headers },
        body: body instanceof FormData ? body : JSON.stringify(body),
      });
    };
    const ask = async (endpoint: EndpointName, request?: Request) => (await send(endpoint, request)).json();
    return { token, send, ask };
  }

  const doors = () => doorsOf(marketplace);
  return {
    doors,
    visitor: caller('null'),
    member: async (name: string) => caller((await doors().startSession(name)).accessToken),
  };
}
