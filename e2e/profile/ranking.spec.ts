/*
 * Follows the ranking to the boost settings, then the referral page and the lists that grow as
 * they are read. The profile and payee records of the marketplace are changed between steps to act
 * as events outside the page, such as an uploaded photo, and the page must notice on return.
 * Faults are armed before the press they are meant for, and the request log shows what was really
 * sent. The last test answers two requests in reverse order to prove that the older one is
 * ignored.
 */
import { payee, profileOf } from '../../marketplace/tables';
import { profilePagesOf } from '../harness/profile';
import { expect, test } from '../walk';

test('from the ranking to a boost, whose gate opens on return and whose failures are not shown as done', async ({
  app,
  page,
  marketplace,
  signedInAs,
}) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  // The record is altered further down, so the page and this test have to share the same profile.
  const profile = profileOf(marketplace.state(), marketplace.state().accounts.named('tutor'));
  await signedInAs('tutor');
  await app.navigate('RankingsPage');
  await expect(page.getByText(/You rank at #14 out of/)).toBeVisible();
  // The user's own rank and both neighbours must each appear exactly once.
  for (const rank of [13, 14, 15])
    await expect(page.getByRole('img', { name: `Rank ${rank}` })).toHaveCount(1);
  await button(/^Category/).click();
  await button(profile.categories[1]?.topicName ?? '').click();
  await expect(page.getByText(/You rank at #19 out of/)).toBeVisible();

  const { photo } = profile;
  // Without a photo the boost is barred. Putting it back after the upload page has opened stands
  // for an upload, and Back must then check the condition again.
  profile.photo = null;
  await page.getByRole('link', { name: 'Increase My Rank' }).click();
  await button(/Boost your Vel Score/).click();
  await button('Upload Photo').click();
  await expect(page.getByTestId('screen-UploadPhotoPage')).toBeVisible();
  profile.photo = photo;
  await button('Back').click();

  const toggle = page.getByRole('switch');
  await toggle.click();
  // The zeros have to reach the server as typed; `sent` below expects the string '007'.
  await page.getByRole('textbox', { name: 'Coins you wish to spend per day' }).fill('007');
  // The picker takes year, month, day, while the text field shows day first: 2099-01-05 becomes
  // 05/01/2099.
  await page.getByLabel('Pick the last day').fill('2099-01-05');
  const date = page.getByRole('textbox', { name: 'Boost Vel Score until' });
  await expect(date).toHaveValue('05/01/2099');
  // The shape is right but the day does not exist. A plain `Date` would quietly turn it into 3
  // March. The 28th is the last day of February 2099, which is no leap year.
  await date.fill('31/02/2099');
  await button('Save').click();
  await expect(page.getByText('Please enter valid date and coins')).toBeVisible();
  await date.fill('28/02/2099');
  // The request itself succeeds and only the body says no, so a check of the status alone would
  // congratulate the user.
  await marketplace.next('SAVE_BOOST_CONFIG', { body: { success: false, message: 'Not today.' } });
  await button('Save').click();
  await expect(page.getByText('Not today.')).toBeVisible();
  await expect(page.getByText('Congratulations')).toBeHidden();
  await button('Save').click();
  await button('Okay').click();
  const sent = { boostEnable: true, boostCoins: '007', boostExpiryDate: '28/02/2099' };
  // Two entries, the refused and the accepted one: the impossible date was never sent.
  expect(await marketplace.requests('SAVE_BOOST_CONFIG')).toMatchObject([{ body: sent }, { body: sent }]);

  await button(/Boost your Vel Score/).click();
  await expect(date).toHaveValue('28/02/2099');
  // Holding the failure leaves time to see the switch off before it returns to on.
  const fail = marketplace.hold('SAVE_BOOST_CONFIG', { status: 500 });
  await toggle.click();
  await expect(toggle).not.toBeChecked();
  fail();
  await expect(toggle).toBeChecked();

  await button('Back').click();
  await button(/Teach on Brivolo LIVE/).click();
  await expect(page.getByRole('tab', { name: /Calendar/, selected: true })).toBeVisible();
});

test('referral links are copied and shared, and the earnings lead to their lists', async ({
  app,
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  const { visit, button } = profilePagesOf(page, marketplace);
  const link = (name: string) => page.getByRole('link', { name, exact: true });
  const phoneLog = async () => JSON.stringify(await phone.log());
  await signedInAs('tutor');
  await app.navigate('ReferStudentsandEarn');
  await link('Copy Invitation').click();
  // `\S+` leaves the host open; what counts is a link that ends in the invitation path.
  await expect.poll(phoneLog).toMatch(/Rs\. 250 discount http\S+\/invite/);
  await link('View Referred Students').click();
  await expect(page.getByText('Joined to Write a Review')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await link('View Referral History').click();
  await expect(page.getByText('- ₹ 820')).toBeVisible();
  await expect(page.getByText(/A\/C \*{5}891\s+UTR# /)).toBeVisible();
  // The account disappears while the history is open, so the page below has to read it again after
  // Back.
  payee(marketplace.state().accounts.named('tutor')).bankAccount = null;
  await button('Back').click();
  await visit(button('Add Bank Account'), 'Add a bank account');
  await expect(link('Change')).toBeVisible();
  await link('Add a Student to Teach').click();
  // Limited to this screen, because a screen underneath may have headings and a Back button of its
  // own.
  const students = page.getByTestId('screen-StudentNav');
  await expect(students.getByRole('heading').first()).toHaveText('Students');
  await students.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('tab', { name: 'Refer Tutors' }).click();
  await page.getByRole('button', { name: 'Share' }).click();
  await expect.poll(phoneLog).toMatch(/unique link : http\S+\/join/);
});

test('feed and leaderboard page on in a tall window, and only the latest filter counts', async ({
  app,
  page,
  marketplace,
  signedInAs,
}) => {
  // In a window this tall the first ten entries leave room, so the next page has to be fetched
  // without any scrolling.
  await page.setViewportSize({ width: 390, height: 2400 });
  await signedInAs('tutor');
  await app.navigate('TutorPartnerSuccessPage');
  await expect
    .poll(async () =>
      (await marketplace.requests('FETCH_TUTOR_SUCCESS_COUNT')).map(({ query }) => query.offset),
    )
    .toEqual(expect.arrayContaining(['0', '10']));
  await page.getByRole('button', { name: 'View All' }).click();
  // Its last page too: one that is still on its way would be held back in place of the filter's first.
  await expect(page.getByRole('img', { name: 'Rank 31' })).toBeVisible();

  // The hold catches the request for the current year. The one for emerging tutors comes after it
  // and is answered at once.
  const answerLate = marketplace.hold('GET_LIST_OF_TOP_PERFORMING_TUTORS');
  await page.getByRole('button', { name: 'Last 30 days' }).click();
  await page.getByRole('menuitem', { name: 'Current Year' }).click();
  // The old ranks must go as soon as the filter changes, not when the answer arrives.
  await expect(page.getByRole('img', { name: /^Rank / })).toHaveCount(0);
  await page.getByRole('button', { name: 'Current Year' }).click();
  await page.getByRole('menuitem', { name: 'Emerging Tutors' }).click();
  await expect(page.getByRole('img', { name: /^Rank / })).toHaveCount(7);
  const lateReply = page.waitForResponse(/CURRENT_YEAR/);
  answerLate();
  await (await lateReply).finished();
  // The same seven as before the late answer. Had it been accepted, the ranks of the current year
  // would have replaced or joined them.
  await expect(page.getByRole('img', { name: /^Rank / })).toHaveCount(7);
});
