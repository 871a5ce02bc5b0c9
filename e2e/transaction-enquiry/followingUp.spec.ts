import type { Enquiry } from '../../marketplace/tables';
import { calendarOf, dragBy, startOnWednesday } from '../harness/calendar';
import { feesOf } from '../harness/fees';
import { seeded, transactionPageOf } from '../harness/transactionPage';
import { expect, test } from '../walk';

test("the header's reminder, its last call, and the way to a payment request and back", async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('partner');
  const at = transactionPageOf(page);
  const enquiry = seeded(marketplace, 'partner', 'contacted');
  const ring = (isAnswered: boolean) =>
    marketplace.door(`POST /dev/chats/${enquiry.student.seekerMemberId}/ring`, { isAnswered });
  await marketplace.door(`PATCH /dev/enquiries/${enquiry.enqId}`, { classLocPref: 'HOME' });
  await ring(false);
  await at.openRow(enquiry, 'ALL');
  await at.link('Call back').click();
  await expect(page.getByRole('dialog')).toContainText('080471');
  await at.button('Close').click();

  await at.button('Payment').click();
  await expect(page.getByRole('dialog')).toContainText('once you have either spoken to the Student');
  await at.button('Ok, Got It!').click();

  await ring(true);
  await at.button('Set reminder').click();
  await marketplace.next('SAVE_REMINDER', { body: { success: false } });
  await at.button('Save').click();
  await expect(at.alert('Something went wrong')).toBeVisible();
  await at.button('Save').click();
  await expect(at.screen).toContainText('Call connected');
  await at.button('See reminder').click();
  await expect(page.getByRole('dialog')).toContainText(`follow up with ${enquiry.student.name}`);
  await at.link('Cancel this Reminder').click();
  await expect(at.button('Set reminder')).toBeVisible();
  expect(enquiry.reminderAt).toBeNull();

  await at.button('Payment').click();
  await page.getByRole('combobox', { name: 'How do you charge?' }).selectOption({ label: 'Course' });
  await page.getByRole('textbox', { name: 'Number of Hours', exact: true }).fill('30');
  await page.getByRole('textbox', { name: 'Course Fee', exact: true }).fill('15000');
  await feesOf(page).confirmBoth();
  await at.button('Send Payment Request').click();
  await at.button('Okay').click();
  await expect(at.screen).toContainText('Payment requested on');
  expect(await app.stack()).toHaveLength(2);
});

test('a demo is turned down with a message that no failure loses', async ({
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  const at = transactionPageOf(page);
  const enquiry = seeded(marketplace, 'partner', 'contacted');
  const book = (isAccepted: boolean, days = 3) =>
    marketplace.door(`PATCH /dev/enquiries/${enquiry.enqId}`, {
      demo: { state: 'DEMO_SCHEDULED', at: marketplace.state().clock.now() + days * 86_400_000, isAccepted },
    });
  const reason = page.getByPlaceholder('Please mention the reason');

  await book(false);
  await marketplace.door(`PATCH /dev/enquiries/${enquiry.enqId}`, { coinsCount: 25, reducedCoins: 12 });
  await signedInAs('partner');
  const row = at.inbox.row(enquiry.enqId);
  await expect(row).toContainText('Demo yet to be accepted');
  await at.openRow(enquiry, 'ALL');
  await at.link('Reject this Demo').click();
  await expect(page.getByText(/^Please note that 12 Brivolo Coins have been deducted/)).toBeVisible();
  await reason.fill('I am away that week');
  await marketplace.door(`PATCH /dev/enquiries/${enquiry.enqId}`, { demo: null });
  await at.button('Reject this Demo').click();
  await expect(at.alert('This demo is no longer scheduled.')).toBeVisible();
  await expect(reason).toHaveValue('I am away that week');
  await phone.back();
  await phone.back();
  await expect(row).not.toContainText('Demo yet to be accepted');

  await book(false);
  await at.openRow(enquiry, 'ALL');
  await at.link('Reject this Demo').click();
  await at.button('Reject this Demo').click();
  await expect(page.getByText('Please enter reason')).toBeVisible();
  await reason.fill('I am away that week');
  await marketplace.next('REJECT_DEMO_FROM_ENQUIRY', { drop: true });
  await at.button('Reject this Demo').click();
  await expect(at.alert('Unable to reach Brivolo')).toBeVisible();
  await at.button('Reject this Demo').click();
  await expect(page.getByRole('heading', { name: 'Demo Class Rejected' })).toBeVisible();
  await phone.back();
  await expect(at.screen).toContainText('Reason: I am away that week');
  await phone.back();

  await book(true);
  await at.openRow(enquiry, 'ALL');
  await at.link('Cancel this Demo').click();
  await reason.fill('I am away that week');
  // The student moves it meanwhile, perhaps to a time that suits.
  await book(true, 9);
  await marketplace.clearRequests();
  await marketplace.next('ENQUIRY_HEADER_DETAILS', { drop: true });
  await at.button('Reject this Demo').click();
  await expect(at.alert('Unable to reach Brivolo')).toBeVisible();
  await at.button('Reject this Demo').click();
  await expect(page.getByText(/^The time of this demo has changed/)).toBeVisible();
  await expect(reason).toHaveValue('I am away that week');
  expect(await marketplace.requests('REJECT_DEMO_FROM_ENQUIRY')).toEqual([]);
  await marketplace.next('REJECT_DEMO_FROM_ENQUIRY', { drop: true });
  await at.button('Reject this Demo').click();
  await expect(at.alert('Unable to reach Brivolo')).toBeVisible();
  await marketplace.next('REJECT_DEMO_FROM_ENQUIRY', { drop: 'reply' });
  await at.button('Reject this Demo').click();
  await at.button('Continue').waitFor();
  await at.button('Continue').click();
  await expect(row).toContainText('Demo Cancelled');
});

test.describe('on a phone in another time zone', () => {
  test.use({ timezoneId: 'America/New_York' });

  test("back from booking a demo, the page shows it by the account's clock and leads to its class", async ({
    page,
    app,
    phone,
    marketplace,
    signedInAs,
  }) => {
    await startOnWednesday(page, marketplace, 'empty');
    const enquiry = await marketplace.door<Enquiry>('POST /dev/enquiries', {
      account: 'partner',
      status: 'CONTACTED',
    });
    await signedInAs('partner');
    const at = transactionPageOf(page);
    await at.openRow(enquiry, 'ALL');
    await at.button('Demo Class').click();
    await calendarOf(page).day('Thursday').click();
    const selector = page.getByRole('slider');
    await dragBy(selector, 0, 15 * 60 - Number(await selector.getAttribute('aria-valuenow')));
    await at.button('Book Demo').click();
    await page.getByRole('checkbox', { name: /I have discussed/ }).click();
    await at.button('Confirm Booking').click();

    await expect(at.button('Reschedule')).toBeVisible();
    expect(await app.stack()).toHaveLength(2);
    // Who calls about the demo that is booked moves it, and books no second one.
    await at.followUp('Call').click();
    await at.button('Schedule a Demo Class').click();
    await expect(page.getByRole('heading', { name: /^Reschedule demo class with/ })).toBeVisible();
    await phone.back();
    await at.screen.getByRole('link', { name: 'Scheduled on Thu, 18 Mar 2027 at 03:00pm' }).click();
    await expect(page.getByRole('heading', { name: 'Demo Class Booked' })).toBeVisible();

    // The first page that opens, from a server that names no zone: the account's clock is known only later.
    await page.route(/dashboardApi/, async (route) => {
      const response = await route.fetch();
      const body = (await response.text()).replace(/"2027-03-18T[\d:.]+Z"/g, '"2027-03-18T15:00:00"');
      await route.fulfill({ response, body });
    });
    const tellZone = marketplace.hold('GET_CURRENT_TIMEZONE');
    await page.reload();
    await app.navigate('TransactionEnquiryPage', { enquiryId: enquiry.enqId });
    await expect(at.screen.getByRole('timer')).toBeVisible();
    tellZone();
    await expect(at.screen.getByRole('timer')).toHaveAccessibleName(/^1 Days 1 Hours 5\d Minutes/);
    await page.unrouteAll({ behavior: 'ignoreErrors' });
  });
});

test('an attended demo leads to its class; a reported enquiry leaves the inbox', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('partner');
  const at = transactionPageOf(page);
  const attended = seeded(marketplace, 'partner', 'attended');
  await at.openRow(attended, 'ALL');
  await at.screen.getByRole('link', { name: /^Attended on/ }).click();
  await expect(page.getByTestId('screen-ConductedClassView')).toContainText(attended.student.name);
  await phone.back();
  await phone.back();

  const reported = seeded(marketplace, 'partner', 'contacted');
  await at.inbox.showTab('Contacted');
  await at.openRow(reported, 'CONTACTED');
  await at.button('Enquiry options').click();
  await page.getByRole('menuitem', { name: 'Report an Issue' }).click();
  await page.getByRole('radio').last().click();
  await page.getByPlaceholder('Describe the problem').fill('Not a student');
  await at.button('Submit').click();
  await at.button('Ok, got it').click();
  await expect.poll(app.stack).toHaveLength(1);
  await expect(at.inbox.row(reported.enqId, 'CONTACTED')).toHaveCount(0);
  await expect(at.inbox.row(reported.enqId)).toHaveCount(0);
});
