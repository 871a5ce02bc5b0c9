import assert from 'node:assert/strict';
import { filledRoutes, SWEEPER } from '../filledRoutes';
import { HOME, onPhones } from '../onPhones';

const PASSED_THROUGH = ['AuthLoadingScreen', 'Dashboard', 'ZendeskSupport'];
const ENOUGH_FAILURES = 10;
const chosen: string[] = process.env.PHONE_ROUTES?.split(' ').filter(Boolean) ?? [];

onPhones('draws every route', async ({ marketplace, signedInAs }) => {
  let phone = await signedInAs(SWEEPER);
  const params: Record<string, object | undefined> = await filledRoutes(marketplace);
  assert.deepEqual(params, JSON.parse(JSON.stringify(params)), 'A route is not given all that fills it');
  const all = phone
    .app()
    .routes()
    .filter((route) => !PASSED_THROUGH.includes(route));
  assert.deepEqual(
    chosen.filter((route) => !all.includes(route)),
    [],
    'There is no such route',
  );

  const failures: string[] = [];
  for (const route of chosen.length > 0 ? chosen : all) {
    try {
      // Not waited for: home would be drawn and loaded anew each time, which is most of a sweep.
      phone.app().navigate(HOME);
      await phone.open(route, params[route]);
      if (params[route]) await phone.seeGo(/^(Try again|This is no longer available\.)$/);
      assert.ok(phone.faults.size === 0, [...phone.faults].join('\n'));
    } catch (error) {
      failures.push(`${route}: ${(error as Error).message}`);
      if (failures.length === ENOUGH_FAILURES) break;
      // A crash would take every later route with it.
      phone.faults.clear();
      phone = await signedInAs(SWEEPER);
    }
  }
  assert.ok(failures.length === 0, failures.join('\n\n'));
});
