import { inboxOf } from '../harness/inbox';
import { stepsOf } from '../harness/steps';
import { expect, test } from '../walk';

const HOME = 'DashboardNavigationDrawer';

test('an administrator works as a member and returns, and nothing crosses over', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  const { button, field, text, sendThroughTrouble } = stepsOf(page, marketplace);
  const idOf = async (name: string) => String((await marketplace.account(name)).memberId);
  const stored = (key: string) => page.evaluate((name) => localStorage.getItem(`app:${name}`) ?? '', key);
  async function submit(memberId: string) {
    await field('Search by Member Id').fill(memberId);
    await button('SUBMIT').click();
  }

  await signedInAs('admin');
  await app.navigate('SwitchUserPage');
  await submit(' ');
  await expect(text('Please enter member id')).toBeVisible();
  await submit('7');
  await expect(text('unable to switch to this user account')).toBeVisible();
  await submit(await idOf('learner'));
  await expect(text('Sorry! We do not support student login on this app.')).toBeVisible();
  await page.getByRole('alertdialog').getByRole('button').click();
  await field('Search by Member Id').fill(await idOf('partner'));
  await sendThroughTrouble(button('SUBMIT'), 'SWITCH_TO_USER');
  await expect(page.getByRole('button', { name: /^860 coins/ })).toBeVisible();
  expect((await marketplace.requests()).at(-1)?.headers).toMatchObject({
    memberid: await idOf('partner'),
    adminmemberid: await idOf('admin'),
  });

  await inboxOf(page).choose('Filter');
  await page.getByRole('tab', { name: 'Enquiry Type' }).click();
  await page.getByRole('checkbox', { name: 'Calls' }).click();
  await button('Apply Filters').click();
  await expect.poll(() => stored('ENQUIRY_FILTER_OBJECT')).toContain('CALL');
  await app.navigate('ScriptForIntroVideo', { isEditVideo: true });
  await button('Create a script').click();
  await page.getByRole('textbox', { name: 'Part 1' }).fill('I am Rohan');
  await expect.poll(() => stored('SCRIPT_OBJECT')).toContain('Rohan');
  const [chat] = await marketplace.door<{ seekerMemberId: number }[]>('GET /dev/chats?account=partner');
  await app.navigate('NewMessageScreen', { seekerMemberId: chat?.seekerMemberId });
  await field('Type a message').fill('Not sent');
  await marketplace.next('SWITCH_TO_ADMIN', { body: { success: false } });
  await app.navigate('SwitchBackToAdminPage');
  await expect(text('Not able to switch back to Admin')).toBeVisible();
  await button('Try again').click();

  await expect(page.getByRole('button', { name: /^420 coins/ })).toBeVisible();
  expect(await app.stack()).toEqual([HOME]);
  expect(await stored('IS_TRANSACTION_TUTOR')).toBe('false');
  expect(await stored('ENQUIRY_FILTER_OBJECT')).not.toContain('CALL');
  expect(await stored('SCRIPT_OBJECT')).not.toContain('Rohan');
  await expect(page.getByText('Not sent')).toHaveCount(0);
  expect((await marketplace.requests()).at(-1)?.headers).not.toHaveProperty('adminmemberid');
  expect((await phone.log()).filter(({ action }) => action === 'reported crash')).toEqual([]);
});

test('an administrator who acts for a member in the midst of sign-up can switch back', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  const { button, link, field, text } = stepsOf(page, marketplace);
  await signedInAs('admin');
  await app.navigate('SwitchUserPage');
  await field('Search by Member Id').fill(String((await marketplace.account('newcomer')).memberId));
  await button('SUBMIT').click();
  await text('Add languages that you speak*').waitFor();
  await page.reload();
  await marketplace.next('SWITCH_TO_ADMIN', { body: { success: false } });
  await link('Switch Back').click();
  await button('Try again').waitFor();
  await phone.back();
  await text('Add languages that you speak*').waitFor();
  await link('Switch Back').click();
  await expect.poll(app.stack).toEqual([HOME]);
  await expect(link('Switch Back')).toBeHidden();
});

test('an administrator who is a student gets in as a member, and back out', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const { button, link, field } = stepsOf(page, marketplace);
  await marketplace.patchAccount('learner', { role: 'ADMIN' });
  await signedInAs('learner');
  await link('Login as another member').click();
  await field('Search by Member Id').fill(String((await marketplace.account('partner')).memberId));
  await button('SUBMIT').click();
  await expect(button(/^860 coins/)).toBeVisible();
  await page.getByRole('tab', { name: 'Account' }).click();
  await button(/^Switch Back/).click();
  await expect.poll(app.stack).toEqual(['WrongAppScreen']);
});
