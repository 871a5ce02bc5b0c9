import { addEnquiry, bookDemo } from '../../marketplace/tables';
import { chatOf } from '../harness/chat';
import { MINUTE, partsOf } from '../harness/live';
import { expect, test } from '../walk';

for (const [name, timezoneId, atFirst, later] of [
  ['two hours ahead', 'Asia/Kolkata', 120, 120],
  ['90 minutes behind', 'Asia/Kolkata', -90, -90],
  ['a little ahead, abroad', 'America/New_York', 7, 7],
  ['ahead and set right meanwhile, abroad', 'America/New_York', 180, 0],
  ['behind and set right meanwhile', 'Asia/Kolkata', -180, 0],
] as const) {
  test.describe(`on a phone whose clock is ${name}`, () => {
    test.use({ timezoneId });

    test('a trial class is announced and begins, and a chat goes on', async ({
      app,
      marketplace,
      page,
      phone,
      signedInAs,
    }) => {
      const { button, text } = partsOf(page);
      const now = Date.parse('2031-03-04T09:00:00Z');
      await marketplace.world('default', now);
      await marketplace.patchAccount('tutor', { timeZone: 'Asia/Kolkata' });
      await page.clock.install({ time: now + atFirst * MINUTE });
      const world = marketplace.state();
      const enquiry = addEnquiry(world, world.accounts.named('tutor'), { status: 'CONTACTED' });
      bookDemo(world, enquiry, { startsAt: now + 4 * MINUTE, minutes: 30, isAccepted: true });
      await signedInAs('tutor');
      const announced = text(/^Starting in 0[23]:\d\d min$/);
      await expect(announced).toBeVisible();

      const chat = await chatOf(page, marketplace);
      await chat.open();
      await chat.untilLive();
      // What was answered a moment ago is not asked for again.
      await page.clock.fastForward(6000);
      // Whoever comes back from the phone's settings has to wait for the server's time.
      const answer = marketplace.hold('GET_LIVE_CLASS_DETAILS_FOR_USER');
      await page.clock.setSystemTime(now + later * MINUTE);
      await phone.background();
      await page.clock.runFor(1500);
      answer();
      await expect(announced).toBeVisible();
      await chat.student('write', { messageInfo: 'Hello?' });
      await expect(chat.bubble('Hello?')).toBeVisible();

      await phone.back();
      await app.navigate('ZoomClassLauncher', { liveClassId: '', sessionId: enquiry.demo?.id });
      await button('Join Class').click();
      await button('Join').click();
      await button('Leave').click();
      expect((await app.stack()).slice(1)).toEqual(['ZoomClassLauncher']);
    });
  });
}
