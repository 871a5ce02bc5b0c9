import { MINUTE } from '../../marketplace/world/clock';
import { startAt } from '../harness/clocks';
import { stepsOf } from '../harness/steps';
import { expect, test } from '../walk';

const HOME = 'DashboardNavigationDrawer';

test('the assistant answers, remembers, and hands over by office hours', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  const { button, field, text, pageOpenedBy } = stepsOf(page, marketplace);
  async function ask(question: string) {
    await field('Type a message...').fill(question);
    await button('Send').dblclick();
  }
  const wait = await startAt(page, marketplace, new Date(2027, 0, 8, 17, 20).getTime());
  await marketplace.patchAccount('tutor', { activateChat: true });
  await signedInAs('tutor');
  await app.navigate('GoogleChatbotSupport');
  await ask('  ');
  await ask(' Coins & more #1? ');
  await expect(text(/^You have 420 coins/)).toBeVisible();
  await marketplace.next('GET_GOOGLE_CHATBOT_RESPONSE', { drop: true });
  await ask('Hello');
  await expect(button('Email Support')).toBeVisible();
  expect(await marketplace.requests('GET_GOOGLE_CHATBOT_RESPONSE')).toMatchObject([
    { method: 'POST', query: { prompt: 'Coins & more #1?' } },
    { query: { prompt: 'Hello' } },
  ]);

  await ask('My camera is broken');
  await expect(button('Email Support')).toHaveCount(2);
  await phone.back();
  await app.navigate('GoogleChatbotSupport');
  await expect(text('Coins & more #1?')).toBeVisible();
  const helpdesk = await pageOpenedBy(button(/^Live Chat/));
  await expect(helpdesk.getByText('tutor@brivolo.example')).toBeVisible();
  await helpdesk.close();
  expect(await app.stack()).toEqual([HOME, 'GoogleChatbotSupport']);

  await wait(11 * MINUTE);
  await expect(button(/^Live Chat Offline/)).toBeDisabled();
  await expect(button(/^Phone Support Offline/)).toBeDisabled();
});

test('the learn page follows a booking, and joins the training', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const { button, text } = stepsOf(page, marketplace);
  await signedInAs('tutor');
  await marketplace.next('GET_TUTOR_PROGRESS_LIST', { drop: true });
  await app.navigate('MyTaskList');
  await button('Try again').click();
  await expect(text('40%')).toBeVisible();
  await button('Register').click();
  await button('Book a Live Training Session').waitFor();
  await marketplace.next('GET_AUTO_LOG_IN_TOKEN', { drop: true });
  await button('Book a Live Training Session').click();
  await button('Try again').click();
  await page
    .frameLocator('iframe[title="Book a training session"]')
    .getByRole('button', { name: /5 pm$/ })
    .click();

  await expect(page.getByRole('timer')).toBeVisible();
  expect(await app.stack()).toEqual([HOME, 'MyTaskList']);
  await button('Join Training Session').click();
  await expect(page.getByTestId('screen-ZoomClassLauncher')).toContainText('Tutor Partner Training');
});
