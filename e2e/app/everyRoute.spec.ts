import { leaveStepsOpen } from '../harness/openSteps';
import { expect, test } from '../walk';

const HOME = 'DashboardNavigationDrawer';
const NEVER_STAY = ['AuthLoadingScreen', 'Dashboard', 'ZendeskSupport'];

// Dealt out in hands, so that the workers share the sweep and it is never the longest walk.
const HANDS = 8;

for (let hand = 0; hand < HANDS; hand++) {
  test(`every route opens without parameters, ${hand + 1} of ${HANDS}`, async ({
    app,
    page,
    phone,
    marketplace,
    signedInAs,
  }) => {
    leaveStepsOpen(marketplace, 'tutor');
    await signedInAs('tutor');
    await expect.poll(app.stack).toEqual([HOME]);
    const routes = (await app.routes()).filter((name) => !NEVER_STAY.includes(name));
    for (const name of routes.filter((_, index) => index % HANDS === hand)) {
      await app.navigate(HOME);
      await app.navigate(name);
      await expect(page.getByTestId(`screen-${name}`)).toBeVisible();
      await expect(page.getByTestId('screen-arriving')).toHaveCount(0);
    }
    expect((await phone.log()).filter(({ action }) => action === 'reported crash')).toEqual([]);
  });
}
