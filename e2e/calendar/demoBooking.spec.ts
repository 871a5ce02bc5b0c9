import type { Page } from '@playwright/test';
import { addEnquiry } from '../../marketplace/tables';
import { HOUR } from '../../marketplace/world/clock';
import { calendarOf, march, slotPickerOf, startOnWednesday } from '../harness/calendar';
import type { Doors } from '../harness/doors';
import type { App } from '../harness/remote';
import { seeded, transactionPageOf } from '../harness/transactionPage';
import { expect, test } from '../walk';

function bookingOf(page: Page, marketplace: Doors) {
  const world = marketplace.state();
  const enquiry = addEnquiry(world, world.accounts.named('partner'), { status: 'CONTACTED', isFree: false });
  return {
    ...slotPickerOf(page),
    enquiry,
    params: (header: object) => ({
      enquiryId: enquiry.enqId,
      enquiryHeader: { ...enquiry.student, ...header },
    }),
  };
}

test('a demo is dragged to where both fit, paid once despite hasty taps, and moved', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  await startOnWednesday(page, marketplace, 'empty');
  const { enquiry, selector, discussed, dragTo } = bookingOf(page, marketplace);
  await marketplace.door('POST /dev/classes', { account: 'partner', startsAt: march(18, 14) });
  await signedInAs('partner');
  const { button, day } = calendarOf(page);
  const { followUp } = transactionPageOf(page);
  await app.navigate('TransactionEnquiryPage', { enquiryId: enquiry.enqId });
  await followUp('Demo Class').click();

  await expect(day('Tuesday')).toBeDisabled();
  await expect(button('Previous week')).toBeDisabled();
  await dragTo(12, 30);
  await expect(selector).toContainText('Select a future Date & Time');
  await expect(button('Book Demo')).toBeDisabled();
  await day('Thursday').click();
  await dragTo(11);
  await expect(selector).toContainText('Student is busy');
  await dragTo(14, 3);
  await expect(selector).toContainText('02:00pm - 03:00pm');
  await button('Book Demo').click();
  await button('No').click();
  await dragTo(15, 10);
  await selector.press('ArrowDown');

  await button('Book Demo').click();
  await expect(page.getByText('03:15pm - 04:05pm')).toBeVisible();
  await button('Confirm Booking').click();
  await expect(page.getByText('Please select "I have discussed.." checkbox')).toBeVisible();
  await discussed.click();
  await button('Confirm Booking').dblclick();
  await expect(page.getByText('Class scheduled on Thu, 18 Mar 2027')).toBeVisible();
  expect((await marketplace.requests('SCHEDULE_DEMO_CLASS')).map(({ body }) => body)).toEqual([
    {
      'slotDay-0': ['Thursday'],
      'slotStartTime-0': '03:15PM',
      'slotEndTime-0': '04:05PM',
      totalSlots: 1,
      numberOfClasses: '1',
      startDate: '18/03/2027',
      sendSms: false,
      enquiryId: enquiry.enqId,
    },
  ]);

  await followUp('Reschedule').click();
  await day('Thursday').click();
  await expect(selector).toHaveText('03:15pm - 04:05pm');
  await dragTo(15, 30);
  await button('Reschedule Demo').click();
  await discussed.click();
  await button('Confirm Booking').click();
  await expect(page.getByText('Class rescheduled on Thu, 18 Mar 2027')).toBeVisible();
  expect(enquiry.demo?.startsAt).toBe(march(18, 15, 30));
  await followUp('Reschedule').waitFor();
  await button('Back').click();
  await expect(page.getByRole('button', { name: /^840 coins/ })).toBeVisible();
});

test('too few coins and a time that was taken meanwhile each say so', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  await startOnWednesday(page, marketplace, 'empty');
  const { discussed, params, dragTo } = bookingOf(page, marketplace);
  await signedInAs('partner');
  const { button } = calendarOf(page);
  async function chooseWith(coinBalance: number) {
    await marketplace.patchAccount('partner', { coins: coinBalance });
    await app.navigate('SlotSelectionScreen', params({ coinsNeededToBookDemo: 20, coinBalance }));
    await dragTo(14);
    await button('Book Demo').click();
  }

  await chooseWith(19);
  await expect(page.getByText('You require a minimum of 20 coins')).toBeVisible();
  await expect(button('Confirm Booking')).toBeHidden();
  await button('Buy Coins').click();
  await button(/^Select \d+ coins/)
    .first()
    .click();
  await button('Pay Now').click();
  await button('Pay').click();
  await expect(page.getByText(/has been received/)).toBeVisible();
  await phone.back();
  await expect(button('Confirm Booking')).toBeVisible();
  await button('Back').click();

  // Exactly enough.
  const coins = 20;
  await chooseWith(coins);
  await marketplace.door('POST /dev/classes', { account: 'partner', startsAt: march(17, 14, 30) });
  await discussed.click();
  await button('Confirm Booking').click();
  const refusal = page.getByText('You already have a class at this time.');
  await expect(refusal).toBeVisible();
  // Whoever has gone back by then learns of it too.
  const answer = marketplace.hold('SCHEDULE_DEMO_CLASS');
  await button('Confirm Booking').click();
  await expect.poll(() => marketplace.requests('SCHEDULE_DEMO_CLASS')).toHaveLength(2);
  await button('Back').click();
  await expect(refusal).toBeHidden();
  answer();
  await expect(refusal).toBeVisible();
  expect((await marketplace.account('partner')).coins).toBe(coins);
});

test('a demo whose booking got no answer is found by the next try, and paid once', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  await startOnWednesday(page, marketplace, 'empty');
  const { enquiry, selector, discussed } = bookingOf(page, marketplace);
  await signedInAs('partner');
  const { button, followUp } = transactionPageOf(page);
  await app.navigate('TransactionEnquiryPage', { enquiryId: enquiry.enqId });
  await followUp('Demo Class').click();
  await selector.waitFor();
  // As when the class bar takes room on a small phone.
  await page.setViewportSize({ width: 320, height: 568 });
  await expect(selector).toBeInViewport({ ratio: 1 });
  await selector.hover();
  await page.mouse.down();
  await page.mouse.move(160, 560, { steps: 8 });
  await expect(selector).toBeInViewport({ ratio: 1 });
  await page.mouse.up();
  const nowLine = page.getByTestId('screen-SlotSelectionScreen').getByTestId('now-line');
  await expect(nowLine).toBeAttached();
  await calendarOf(page).day('Thursday').click();
  await expect(nowLine).toHaveCount(0);
  await button('Book Demo').click();
  await discussed.click();
  await marketplace.next('SCHEDULE_DEMO_CLASS', { drop: 'reply' });
  await marketplace.next('GET_ENQUIRY_DETAILS_NEW', { drop: true });
  await button('Confirm Booking').click();
  await expect(page.getByText(/^Unable to reach/)).toBeVisible();
  await button('Confirm Booking').click();
  await expect(page.getByText('Class scheduled on Thu, 18 Mar 2027')).toBeVisible();
  expect(await marketplace.requests('SCHEDULE_DEMO_CLASS')).toHaveLength(1);
  await expect(followUp('Reschedule')).toBeVisible();
  expect((await marketplace.account('partner')).coins).toBe(840);
});

test('a booking that is confirmed late leaves the chat on the enquiry open, with what is typed there', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  await startOnWednesday(page, marketplace, 'default');
  await signedInAs('newhome');
  const { button, followUp, link, screen } = transactionPageOf(page);
  const { enqId } = seeded(marketplace, 'newhome', 'contacted');
  await app.navigate('TransactionEnquiryPage', { enquiryId: enqId, newEquiryPage: true });
  await followUp('Demo Class').click();
  await calendarOf(page).day('Thursday').click();
  await button('Book Demo').click();
  await slotPickerOf(page).discussed.click();
  const confirm = marketplace.hold('SCHEDULE_DEMO_CLASS');
  await button('Confirm Booking').click();
  await phone.back();

  await link('Reply').click();
  const input = page.getByRole('textbox', { name: 'Type a message' });
  await input.fill('Half a sentence');
  confirm();
  await expect(screen).toContainText('Scheduled on Thu, 18 Mar 2027');
  await expect(input).toHaveValue('Half a sentence');
});

async function openWaitingDemo(page: Page, app: App, marketplace: Doors) {
  const enquiry = seeded(marketplace, 'partner', 'contacted');
  const moveTo = (at: number) =>
    marketplace.door(`PATCH /dev/enquiries/${enquiry.enqId}`, {
      demo: { state: 'DEMO_SCHEDULED', at, isAccepted: false },
    });
  await moveTo(march(19, 17, 30));
  await app.navigate('TransactionEnquiryPage', { enquiryId: enquiry.enqId });
  await page.getByRole('button', { name: 'Accept this Demo' }).click();
  await expect(page.getByText('Scheduled on Fri, 19th at Mar 05:30pm')).toBeVisible();
  const tickBoth = async () => {
    await page.getByRole('checkbox', { name: 'I will be available' }).click();
    await expect(page.getByRole('button', { name: 'I Accept' })).toBeDisabled();
    await page.getByRole('checkbox', { name: 'suspended for 7 days' }).click();
  };
  await tickBoth();
  return { enquiry, moveTo, tickBoth };
}

test('a waiting demo is accepted for the time that was shown, and the enquiry knows it even when left by Back', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  await startOnWednesday(page, marketplace, 'default');
  await signedInAs('partner');
  const { button, shows } = transactionPageOf(page);
  const { enquiry, moveTo, tickBoth } = await openWaitingDemo(page, app, marketplace);
  await moveTo(march(20, 19));
  await button('I Accept').click();
  await expect(page.getByText(/^The time of this demo has changed/)).toBeVisible();
  await expect(page.getByText('Scheduled on Sat, 20th at Mar 07:00pm')).toBeVisible();
  expect(await marketplace.requests('ACCEPT_DEMO_FROM_ENQUIRY')).toEqual([]);
  await tickBoth();
  await page.getByRole('checkbox', { name: 'out of the Training Mode' }).click();
  await button('I Accept').click();
  await expect(page.getByText('Demo Class Accepted')).toBeVisible();
  expect((await marketplace.account('partner')).isUnderTrainingMode).toBe(false);

  await button('Back').click();
  await shows(enquiry);
  await expect(button('Accept this Demo')).toBeHidden();
  await marketplace.clearRequests();
  await button('Back').click();
  await expect.poll(() => marketplace.requests('GET_ENQUIRY_DETAILS_LIST')).not.toEqual([]);
});

test('a demo whose acceptance got no answer is accepted for the enquiry too, and its message opens its day', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  const wait = await startOnWednesday(page, marketplace, 'default');
  await signedInAs('partner');
  const { button, shows } = transactionPageOf(page);
  const { enquiry } = await openWaitingDemo(page, app, marketplace);
  await marketplace.next('ACCEPT_DEMO_FROM_ENQUIRY', { drop: 'reply' });
  await button('I Accept').click();
  await expect(page.getByText(/^Unable to reach/)).toBeVisible();
  await button('Back').click();
  await shows(enquiry);
  await expect(button('Accept this Demo')).toBeHidden();

  for (const minute of [0, 5, 10, 15]) {
    const startsAt = march(19, 17, minute);
    await marketplace.door('POST /dev/classes', { account: 'partner', startsAt });
  }
  // Early on Thursday, when the demo's hour lies far below the present one.
  await wait(17 * HOUR);
  await phone.pressNotification({ messageType: 'TRIAL_CLASS_BOOKED', id: enquiry.enqId });
  // The new day's coins.
  await button('Okay, got it!').click();
  const { selectedDay } = calendarOf(page);
  await expect(selectedDay).toHaveAccessibleName('Friday, 19 March, selected');
  const demo = button(/5:30pm - /);
  await expect(demo, 'beside four classes that began earlier').toBeInViewport({ ratio: 0.9 });
  await button('Add a class at 6am').scrollIntoViewIfNeeded();
  await expect(demo).not.toBeInViewport();
  await phone.pressNotification({ messageType: 'TRIAL_CLASS_BOOKED', id: enquiry.enqId });
  await expect(demo, 'for each press').toBeInViewport({ ratio: 0.9 });
  await page.getByRole('link', { name: 'Today' }).click();
  await expect(selectedDay).toHaveAccessibleName('Thursday, 18 March, today, selected');
  await expect(page.getByTestId('now-line')).toBeInViewport();
});
