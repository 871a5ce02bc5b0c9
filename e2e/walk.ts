import { test as base, expect } from '@playwright/test';
import type { AcceptedLogin } from '@/services/account/types';
import { createMarketplace, type Marketplace } from '../marketplace';
import type { AccountName } from '../marketplace/world/namedAccounts';
import { type AppServer, serveApp } from '../scripts/lib/appServer';
import { type Doors, doorsOf } from './harness/doors';
import { type App, appOf, type Phone, phoneOf } from './harness/remote';
import { clickAsPeopleDo } from './harness/taps';

export { PASSWORD } from '../marketplace/world/accounts';
export { expect };

interface WalkFixtures {
  /** The doors of this worker's marketplace. Every walk starts in a fresh default world. */
  marketplace: Doors;
  /** Opens the app with a real session of that account, without the sign-in form. */
  signedInAs(name: AccountName): Promise<AcceptedLogin>;
  app: App;
  phone: Phone;
  /** Uncaught errors of the app; any that is left at the end fails the walk. */
  pageErrors: string[];
}

export const test = base.extend<WalkFixtures, { servers: { marketplace: Marketplace; app: AppServer } }>({
  servers: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads a fixture's needs from this pattern.
    async ({}, provide) => {
      const marketplace = await createMarketplace({ port: 0 });
      const app = await serveApp(0, marketplace.url);
      await provide({ marketplace, app });
      await Promise.all([app.close(), marketplace.close()]);
    },
    { scope: 'worker' },
  ],

  baseURL: ({ servers }, provide) => provide(servers.app.url),

  marketplace: [
    async ({ servers }, provide) => {
      servers.marketplace.stage.startWorld('default');
      await provide(doorsOf(servers.marketplace));
      const unserved = servers.marketplace.stage.requests.filter(({ status }) => status === 501);
      expect(
        unserved.map(({ endpoint }) => endpoint),
        'endpoints without a handler',
      ).toEqual([]);
    },
    { auto: true },
  ],

  pageErrors: [
    async ({ context }, provide) => {
      const errors: string[] = [];
      context.on('weberror', (event) => errors.push(event.error().stack || event.error().message));
      await provide(errors);
      expect(errors, 'uncaught errors in the page').toEqual([]);
    },
    { auto: true },
  ],

  page: async ({ page }, provide) => {
    await clickAsPeopleDo(page);
    await provide(page);
  },

  app: ({ page }, provide) => provide(appOf(page)),
  phone: ({ page }, provide) => provide(phoneOf(page)),

  signedInAs: ({ app, marketplace }, provide) =>
    provide(async (name) => {
      const reply = await marketplace.startSession(name);
      await app.signIn(reply);
      return reply;
    }),
});
