import { card, entry, openMenu } from '../harness/accountMenu';
import { calendarOf, slotPickerOf } from '../harness/calendar';
import { chatOf, SMALL_TALK } from '../harness/chat';
import { plansOf } from '../harness/checkout';
import { classesOf } from '../harness/classes';
import { feesOf } from '../harness/fees';
import { pickWith, sampleFile } from '../harness/files';
import { newcomerOf } from '../harness/newcomer';
import { studentsOf } from '../harness/students';
import { transactionPageOf } from '../harness/transactionPage';
import { expect, test } from '../walk';

const EMAIL = 'asha@example.com';
const STUDENT = 'Priya Sharma';
const GROUP = 'Evening Speakers';
const ZONE = 'Asia/Kolkata';

/** 1 March 2027 is a Monday. Fees are transferred on Tuesday mornings. */
const march = (day: number, time: string) => Date.parse(`2027-03-0${day}T${time}:00+05:30`);

test.use({ timezoneId: ZONE });

test("a provider's whole life, by presses alone", async ({ page, marketplace, phone }) => {
  test.setTimeout(300_000);
  const { button, link, field, box, heading, text, select, pageOpenedBy, ...newcomer } = newcomerOf(
    page,
    marketplace,
    EMAIL,
  );
  const { screen, confirmBoth } = feesOf(page);
  const { tab, ...students } = studentsOf(page, marketplace, EMAIL);
  const { radio, toggle, picker } = classesOf(page, marketplace);
  const enquiry = transactionPageOf(page);
  const shop = plansOf(page);
  const calendar = calendarOf(page);
  const student = () => students.find(({ person }) => person.name === STUDENT);

  async function expectCoins(count: number) {
    await tab(/^Enquiries/).click();
    await expect(enquiry.coins(count)).toBeVisible();
    expect((await marketplace.account(EMAIL)).coins).toBe(count);
  }

  /** The app stays open meanwhile. */
  async function waitUntil(now: number) {
    await marketplace.clock({ now });
    await page.clock.fastForward(now - (await page.evaluate(() => Date.now())));
    // An answer between the two has told the app a wrong time, of which whoever takes up the phone sees nothing.
    await phone.background();
  }

  /** Each new day brings a bonus of ten coins. */
  async function comeBackOnAnotherDay(now: number) {
    await marketplace.clock({ now });
    await page.clock.setSystemTime(now);
    await page.reload();
    await expect(heading('10 Coins Credited')).toBeVisible();
    await button('Okay, got it!').click();
  }

  await marketplace.world('empty', march(1, '10:00'));
  await marketplace.door('POST /dev/chats/silence');
  await page.clock.install({ time: march(1, '10:00') });

  await test.step('sign up', async () => {
    await newcomer.signUpAsTutor('Spoken English');
    // A new account is given the zone of the machine that the marketplace runs on.
    await marketplace.patchAccount(EMAIL, { timeZone: ZONE });
    await newcomer.tellOfTeaching();
    await newcomer.writeSummary();
    await newcomer.addPhoto();
    await newcomer.addIdentity();
  });

  await test.step('become a partner', async () => {
    await button('Play testimonial 1').waitFor();
    await button('Continue').click();
    await expect(text('Pan Card abcde1234f')).toBeVisible();
    await button('Continue').click();
    await newcomer.joinPartnership();
    await expect(enquiry.inbox.list().getByTestId(/^enquiry-\d+$/)).toHaveCount(3);
  });

  await test.step('buy coins, which are sold only with a plan', async () => {
    await button('Upgrade').click();
    await shop.turnTo('Starter');
    await shop.radio(/^3 months/).click();
    await button('Next').click();
    await shop.pay('Pay Now', '2,477.00');
    await phone.back();

    await enquiry.coins(510).click();
    await link('Buy More Coins').click();
    await button('Select 250 coins').click();
    await shop.pay('Pay Now', '590.00');
    await phone.back();
    await expect(text('760')).toBeVisible();
    await button('Back').click();
    await expectCoins(760);
  });

  await test.step('answer an enquiry, once the training is over', async () => {
    await comeBackOnAnotherDay(march(2, '13:00'));
    await expectCoins(770);
    await enquiry.inbox.list().getByText(STUDENT).click();
    await expect(button('20 Coins required')).toBeVisible();
    await button('Contact').click();
    await enquiry.message.fill('I can start today.');
    await button('Send Message').click();
    await expect(page.getByRole('dialog', { name: 'Call the student' })).toBeVisible();
    await phone.back();
    await expect(enquiry.screen).toContainText('You: I can start today.');
    await button('Back').click();
    await expectCoins(750);
  });

  await test.step('chat and send a file', async () => {
    const chat = await chatOf(page, marketplace, SMALL_TALK, EMAIL);
    await chat.open();
    await expect(chat.bubble('I can start today.')).toBeVisible();
    await chat.untilLive();
    await chat.student('write', { messageInfo: 'What will we cover?' });
    await expect(chat.bubble('What will we cover?')).toBeVisible();
    await chat.send('Here is my plan.');
    await expect.poll(() => chat.stored('Here is my plan.')).toBe(1);

    await button('Attach').click();
    await pickWith(page.getByRole('menuitem', { name: 'Document' }), sampleFile('Lessons.pdf'));
    await page.getByTestId('preview').getByRole('button', { name: 'Send' }).click();
    await expect(chat.bubble('Lessons.pdf')).toBeVisible();
    expect(await chat.files()).toMatchObject([{ contentName: 'Lessons.pdf' }]);
    await button('Back').click();
  });

  await test.step('book a demo', async () => {
    const { dragTo, discussed } = slotPickerOf(page);
    await tab(/^Enquiries/).click();
    await enquiry.inbox.showTab('Contacted');
    await enquiry.inbox.list('CONTACTED').getByText(STUDENT).click();
    await enquiry.followUp('Demo Class').click();
    await calendar.day('Tuesday').click();
    await dragTo(14);
    await button('Book Demo').click();
    await discussed.click();
    await button('Confirm Booking').click();
    await expect(page.getByText('Class scheduled on Tue, 02 Mar 2027')).toBeVisible();
    await expect(text('Your Class starts in')).toBeVisible();
  });

  await test.step('hold the demo', async () => {
    await waitUntil(march(2, '14:01'));
    await expect(page.getByRole('region', { name: 'Live class' })).toContainText('Starting now');
    await button('Launch Class').click();
    await button('Join Class').click();
    await button('Join').click();
    await button('Leave').click();
    await waitUntil(march(2, '14:20'));
  });

  await test.step('ask for the fee', async () => {
    await button(`Send Payment Request to ${STUDENT}`).click();
    await select('How do you charge?', 'Hourly');
    await field('Number of Hours').fill('10');
    await field('Hourly Price').fill('700');
    await expect(button('Brivolo Charges: INR 1440')).toBeVisible();
    await confirmBoth();
    await button('Send Payment Request').click();
    await expect(screen('SendRequestPaymentPage')).toContainText('INR 7,000 in one payment');
    await button('Okay').click();
    await expect(text('Payment Request Sent')).toBeVisible();
    await link('I am Done').click();
    await button('Join Class').waitFor();
    await phone.back();
    await enquiry.followUp('Payment').waitFor();
    await button('Back').click();
    await expectCoins(730);
  });

  await test.step('see it paid, and add a bank account', async () => {
    const [asked] = await marketplace.door<{ attendeeId: number }[]>(
      `GET /dev/enquiries?account=${EMAIL}&list=PAYMENT_REQUESTED`,
    );
    await marketplace.door(`POST /dev/students/${asked?.attendeeId}/pay`);
    await openMenu(page, 'Account');
    await entry(page, 'Student Payments').click();
    const money = screen('StudentPaymentsView');
    await expect(money).toContainText('Total Fees *₹ 7,000Brivolo Charges- ₹ 1,440Your Earnings₹ 5,560');
    await expect(money).toContainText('Transferred to your Bank account₹ 0Yet to be Transferred₹ 5,560');
    await expect(button(/Received: INR 7000/)).toContainText(STUDENT);

    await tab('Account Transfers').click();
    const site = await pageOpenedBy(button('Add Bank Account'));
    await site.getByRole('button', { name: 'Add a bank account' }).click();
    await site.getByRole('status').waitFor();
    await site.close();
    await expect(button('Add Bank Account')).toBeHidden();
    await button('Back').click();
  });

  await test.step('schedule a series for a group', async () => {
    await comeBackOnAnotherDay(march(3, '10:00'));
    await expectCoins(740);
    await tab(/^Students/).click();
    await expect(students.card(student())).toContainText('0 of 10 hours completed');
    await tab('Groups').click();
    await button('Add Group').click();
    await select('Course', 'Spoken English');
    await page.getByPlaceholder('Enter Group Name').fill(GROUP);
    await button('Next').click();
    await box(new RegExp(STUDENT)).click();
    await button('Add Group').click();

    await link('Schedule Class').click();
    await picker('Start time').fill('17:00');
    await picker('End time').fill('18:00');
    await button("Repeat, Doesn't Repeat").click();
    await button('Repeat this Class').click();
    await box('Friday').click();
    await radio('After').click();
    await field('Number of classes').fill('10');
    await button('Done').click();
    await expect(button('Repeat, Weekly on Wed,Fri(10 classes)')).toBeVisible();
    await button('Save').click();
    await expect(heading('Class Scheduled')).toBeVisible();
    await expect(text('Wednesday, 03 Mar 2027')).toBeVisible();
    await button('Close').click();
    await button('Back').click();

    await calendar.open();
    await calendar.day('Friday').click();
    await expect(button(/5:00pm - 6:00pm/)).toBeAttached();
    await calendar.day('Tuesday').click();
    await expect(button(/2:00pm - 2:50pm/)).toBeAttached();
    await calendar.day('Wednesday').click();
  });

  await test.step('mark attendance', async () => {
    await waitUntil(march(3, '18:05'));
    await button(/5:00pm - 6:00pm/).click();
    await link('Edit Attendance').click();
    await toggle('Was this class conducted?').click();
    await toggle(`${STUDENT} was present`).click();
    await button('Submit').click();
    await expect(heading('Class Conducted')).toBeVisible();
    await expect(text('Present - 60 mins')).toBeVisible();
    await button('Close').click();
    await tab(/^Students/).click();
    // The groups were looked at last.
    await tab('Students').first().click();
    await expect(students.card(student())).toContainText('1 of 10 hours completed');
  });

  await test.step('see the hour counted and the fee transferred', async () => {
    await comeBackOnAnotherDay(march(9, '11:00'));
    await expectCoins(750);
    await expect(button('Paid hours taught: 1')).toBeVisible();
    await tab(/^Students/).click();
    await expect(students.card(student())).toContainText('1 of 10 hours completed');

    await openMenu(page, 'Account');
    await entry(page, 'Student Payments').click();
    await expect(screen('StudentPaymentsView')).toContainText(
      'Transferred to your Bank account₹ 5,560Yet to be Transferred₹ 0',
    );
    await tab('Account Transfers').click();
    await expect(button(/Ref#/)).toContainText(new RegExp(`${STUDENT}.*5,560`, 's'));
    await button('Back').click();
  });

  await test.step('buy a higher plan', async () => {
    await card(page).getByRole('link', { name: 'Upgrade' }).click();
    await button('Upgrade to Pro').click();
    await shop.pay('Pay Now', '1,770.00');
    await phone.back();
    await expect(card(page)).toContainText('Pro Membership');
    await expectCoins(750 + 540);
  });

  await test.step('sign out', async () => {
    await openMenu(page);
    await entry(page, 'Logout').click();
    await expect(button('LOG IN')).toBeVisible();
    await expect.poll(() => marketplace.requests('LOGOUT_USER')).toMatchObject([{ status: 200 }]);
    await page.reload();
    await expect(button('LOG IN')).toBeVisible();
  });
});
