import {
  addSession,
  addStudent,
  markAttendance,
  requestFee,
  requestsOfStudent,
} from '../../marketplace/tables';
import { HOUR } from '../../marketplace/world/clock';
import { feesOf, neverAsked } from '../harness/fees';
import { studentsOf } from '../harness/students';
import { expect, test } from '../walk';

const NOW = '2030-03-06T12:00:00';

test.beforeEach(async ({ page, marketplace, signedInAs }) => {
  await page.clock.install({ time: new Date(NOW) });
  await marketplace.world('default', NOW);
  await signedInAs('tutor');
});

test('a course fee in three instalments is sent, part paid, edited and paid off', async ({
  page,
  app,
  marketplace,
  phone,
}) => {
  const { button, field, screen, confirmBoth } = feesOf(page);
  const { id: attendeeId, person } = neverAsked(marketplace);
  const request = screen('SendRequestPaymentPage');
  const pay = () => marketplace.door(`POST /dev/students/${attendeeId}/pay`);
  const open = () => app.navigate('SendRequestPaymentPage', { attendeeId, studentName: person.name });

  await open();
  await page.getByRole('combobox', { name: 'How do you charge?' }).selectOption({ label: 'Course' });
  await field('Number of Hours').fill('30');
  await field('Course Fee').fill('15000');
  await expect(button('Brivolo Charges: INR 3360')).toBeVisible();
  await page.getByRole('link', { name: '+ More Options' }).click();
  await page.getByRole('radio', { name: 'Partial Payment' }).click();
  await confirmBoth();
  await button('Send Payment Request').click();
  await expect(page.getByRole('alert')).toHaveText('Installment amount is lower than the Net Fee');
  for (const [place, ordinal] of ['1st', '2nd', '3rd'].entries()) {
    if (place > 0) {
      await page.getByRole('link', { name: 'Add Another Installment' }).click();
      await page.getByLabel(`Due date of the ${ordinal} installment`).fill(`2030-0${3 + place}-06`);
    }
    await field(`Amount of the ${ordinal} installment`).fill('5000');
    await field(`Hours of the ${ordinal} installment`).fill('10');
  }
  await field('Number of Hours').fill('1000');
  await button('Send Payment Request').click();
  const tooMany = page.getByText("Number of hours can't be more than 999.");
  await expect(tooMany).toHaveCount(2);
  await field('Number of Hours').fill('30');
  await expect(tooMany).toHaveCount(0);
  await marketplace.next('SAVE_REQUEST_PAYMENT', { body: { success: false, errorMsg: 'Not just now.' } });
  await button('Send Payment Request').click();
  await expect(page.getByRole('alert')).toHaveText('Not just now.');
  await marketplace.next('SAVE_REQUEST_PAYMENT', { drop: 'reply' });
  await button('Send Payment Request').click();
  await expect(page.getByText(/^Unable to reach Brivolo/)).toBeVisible();
  const release = marketplace.hold('SAVE_REQUEST_PAYMENT');
  await button('Send Payment Request').dblclick();
  release();
  await expect(request).toContainText('INR 15,000 in 3 installments');
  const saves = await marketplace.requests('SAVE_REQUEST_PAYMENT');
  expect(saves.map(({ body }) => 'proposal' in Object(body))).toEqual([false, false, true]);
  await button('Okay').click();

  await pay();
  await open();
  await expect(request).toContainText('INR 5000 (Paid in 1 installment)Remaining AmountINR 10000');
  await marketplace.next('SEND_REQUEST_PAYMENT_REMINDER', { body: { success: false, message: 'Too soon.' } });
  await button('Send a Reminder').click();
  await expect(page.getByText('Too soon.')).toBeVisible();
  await button('Send a Reminder').click();
  await expect(request).toContainText('Reminder Sent');
  await button('Edit').click();
  await field('Discount').fill('500');
  await button('Brivolo Charges: INR 3360').click();
  await expect(page.getByText('24% of INR 9,000(INR 15,000 - INR 6,000)')).toBeVisible();
  await phone.back();
  await button('Remove the 3rd installment').click();
  await field('Amount of the 2nd installment').fill('9500');
  await field('Hours of the 2nd installment').fill('20');
  await confirmBoth();
  await button('Send Payment Request').click();
  await expect(request).toContainText('INR 14,500 in 2 installments');
  await button('Okay').click();

  await marketplace.clock({ advance: 24 * HOUR });
  await pay();
  await app.navigate('StudentPaymentsView');
  const summary = screen('StudentPaymentsView');
  await button('Period: All Time').click();
  await page.getByRole('menuitem', { name: 'Last Month' }).click();
  await expect(summary).toContainText('Total Fees *₹ 16,000');
  await button('Period: Last Month').click();
  await page.getByRole('menuitem', { name: 'Specific Dates' }).click();
  await page.getByLabel('Start Date').fill('2030-03-07');
  await page.getByLabel('End Date').fill('2030-03-07');
  await button('Apply').click();
  await expect(summary).toContainText('Total Fees *₹ 9,500Brivolo Charges- ₹ 2,160Your Earnings₹ 7,340');
  await expect(summary.getByRole('button', { name: /Received/ })).toHaveText([
    /Installment 2 of 2.*Received: INR 9500.*Earnings: INR 7340.*Pending: INR 7340/s,
  ]);
  await page.getByRole('tab', { name: 'Account Transfers' }).click();
  await expect(summary).toContainText('No payment has been transferred to your bank account');
});

test('a student whom another phone has asked for a fee meanwhile is not asked for two', async ({
  page,
  app,
  marketplace,
}) => {
  const { button, field, screen, confirmBoth } = feesOf(page);
  const student = neverAsked(marketplace);
  await app.navigate('SendRequestPaymentPage', { attendeeId: student.id, studentName: student.person.name });
  await field('Number of Hours').fill('12');
  await field('Monthly Fee').fill('9000');
  await confirmBoth();
  const world = marketplace.state();
  requestFee(world, student, { pricing: 'PER_MONTH', hours: 8, amount: 7000 });
  await button('Send Payment Request').click();
  await expect(page.getByRole('alert')).toHaveText(/^A payment request to this student is there already/);
  expect(requestsOfStudent(world, student)).toMatchObject([{ amount: 7000 }]);
  await button('Send Payment Request').click();
  await expect(screen('SendRequestPaymentPage')).toContainText('INR 9,000 in one payment');
  expect(requestsOfStudent(world, student)).toMatchObject([{ amount: 9000 }]);
});

test('a fee that the student pays while its form is open is not asked for again', async ({
  page,
  app,
  marketplace,
}) => {
  const { button, field, screen, confirmBoth } = feesOf(page);
  const student = neverAsked(marketplace);
  const told = page.getByText(/^(The student has paid|This request was paid or cancelled) meanwhile\./);
  const pay = () => marketplace.door(`POST /dev/students/${student.id}/pay`);
  const sendInVain = async () => {
    await button('Send Payment Request').click();
    await expect(told).toBeVisible();
    await expect(screen('SendRequestPaymentPage')).toBeHidden();
  };
  const fillIn = async () => {
    await field('Number of Hours').fill('12');
    await field('Monthly Fee').fill('9000');
    await confirmBoth();
  };
  // The second time the student has paid before.
  for (const requests of [1, 2]) {
    await app.navigate('SendRequestPaymentPage', { attendeeId: student.id });
    await fillIn();
    await marketplace.next('SAVE_REQUEST_PAYMENT', { drop: 'reply' });
    await button('Send Payment Request').click();
    await expect(page.getByText(/^Unable to reach Brivolo/)).toBeVisible();
    await pay();
    await sendInVain();
    expect(requestsOfStudent(marketplace.state(), student)).toHaveLength(requests);
  }

  const terms = { pricing: 'PER_MONTH', hours: 8, amount: 7000 } as const;
  await app.navigate('SendRequestPaymentPage', { attendeeId: student.id });
  await field('Number of Hours').fill('12');
  // From another phone, and paid before this one has a price.
  requestFee(marketplace.state(), student, terms);
  await pay();
  await fillIn();
  await sendInVain();

  const share = { amount: 3500, hours: 4, dueAt: Date.parse(NOW) };
  for (const instalments of [undefined, [share, share]]) {
    requestFee(marketplace.state(), student, { ...terms, instalments });
    await app.navigate('SendRequestPaymentPage', { attendeeId: student.id });
    await button('Edit').click();
    await confirmBoth();
    await pay();
    await sendInVain();
  }
  expect(await marketplace.requests('SAVE_REQUEST_PAYMENT')).toHaveLength(2);
});

test('after a class: late charges are dropped, a full payment ignores the rows, and Back shows the request', async ({
  page,
  app,
  marketplace,
  phone,
}) => {
  const { button, field, screen, confirmBoth } = feesOf(page);
  const world = marketplace.state();
  const student = neverAsked(marketplace);
  const { courseId } = student;
  const other = addStudent(world, student, { name: 'Mira Rao', courseId, hasJoined: true });
  const studentIds = [student.id, other.id];
  const startsAt = world.clock.now() - 2 * HOUR;
  const session = addSession(world, student, { courseId, studentIds, startsAt });
  markAttendance(world, session, studentIds);
  await app.navigate('SendPaymentRequestScreen', { sessionId: session.id });
  const sent = screen('SendPaymentRequestScreen').getByText('Payment Request Sent');
  await button('Send Payment Request to Mira Rao').click();
  await expect(field('Number of Hours')).toBeVisible();
  // From another phone.
  requestFee(world, other, { pricing: 'PER_MONTH', hours: 8, amount: 7000 });
  await phone.back();
  await expect(sent).toHaveCount(1);
  await button(/^Send Payment Request to/).click();

  await page.getByRole('combobox', { name: 'How do you charge?' }).selectOption({ label: 'Hourly' });
  await field('Number of Hours').fill('10');
  const release = marketplace.hold('GET_BRVL_FEE');
  await field('Hourly Price').fill('70');
  await expect.poll(() => marketplace.requests('GET_BRVL_FEE')).toHaveLength(1);
  await field('Hourly Price').fill('700');
  await expect(button('Brivolo Charges: INR 1440')).toBeVisible();
  const lateReply = page.waitForResponse((reply) => reply.request().postDataJSON()?.amount === 700);
  release();
  await (await lateReply).finished();

  await page.getByRole('link', { name: '+ More Options' }).click();
  await page.getByRole('radio', { name: 'Partial Payment' }).click();
  await page.getByRole('radio', { name: 'Full Payment' }).click();
  await field('Number of Hours').fill('100');
  await expect(button('Brivolo Charges: INR 16560')).toBeVisible();
  await field('Number of Hours').fill('10');
  await expect(button('Brivolo Charges: INR 1440')).toBeVisible();
  await confirmBoth();
  marketplace.hold('GET_BRVL_FEE');
  await field('Number of Hours').fill('11');
  await button('Send Payment Request').click();
  await expect(page.getByRole('alert')).toHaveText(/^The Brivolo Charges had not loaded yet/);
  await button('Send Payment Request').click();
  await expect(screen('SendRequestPaymentPage')).toContainText('INR 7,700 in one payment');
  await phone.back();
  await expect(sent).toHaveCount(2);
});

test("a request from a student's page shows in both its tabs and in the summary, until the student is archived", async ({
  page,
  app,
  phone,
  marketplace,
}) => {
  const { button, field, screen, confirmBoth } = feesOf(page);
  const { link, tab, ...students } = studentsOf(page, marketplace);
  const student = neverAsked(marketplace);
  await students.showList();
  await students.search(student.person.name);
  await students.open(student);
  await tab('Info').click();
  await button('Request Payment via Secure Pay').click();
  await field('Number of Hours').fill('12');
  await field('Monthly Fee').fill('9000');
  await confirmBoth();
  await marketplace.next('SAVE_REQUEST_PAYMENT', { drop: 'reply' });
  await button('Send Payment Request').click();
  await expect(page.getByText(/^Unable to reach Brivolo/)).toBeVisible();
  await phone.back();
  await expect(screen('LiveStudentView')).toContainText('Total Fees₹ 9000');
  await expect(screen('LiveStudentView')).toContainText('Due on 06 Mar, 2030');

  await marketplace.clock({ advance: 10 * 24 * HOUR });
  await marketplace.door(`POST /dev/students/${student.id}/pay`);
  await tab('Account Transfer').click();
  await expect(screen('LiveStudentView')).toContainText('Yet to be TransferredINR 7,080');
  await tab('Student Payments').click();
  await link('All Student Payments').click();
  await button(/Received/)
    .last()
    .scrollIntoViewIfNeeded();
  await expect(button(/Received/)).toHaveCount(6);
  await button('Period: All Time').click();
  await expect(screen('StudentPaymentsView')).toContainText('Received: INR 9000');
  await marketplace.next('GET_STUDENT_PAYMENT_HEADER', { status: 500 });
  await marketplace.next('GET_ALL_STUDENTS_TRANSACTIONS', { status: 500 });
  await page.getByRole('menuitem', { name: 'Last 7 days' }).click();
  await button('Try again').click();
  await expect(screen('StudentPaymentsView')).toContainText('Total Fees *₹ 9,000Brivolo Charges- ₹ 1,920');

  await button(/Received: INR 9000/).click();
  await expect.poll(async () => (await app.stack()).slice(1)).toEqual(['LiveStudentView']);
  await expect(link('All Student Payments')).toBeVisible();
  await link('Archive this student').click();
  await button('YES').click();
  await expect(students.heading('0 Students')).toBeVisible();
});

test.describe('on a phone that writes "0,5"', () => {
  test.use({ locale: 'de-DE' });

  test('a fee and its hours are sent as they were meant', async ({ page, app, marketplace }) => {
    const { button, field, confirmBoth } = feesOf(page);
    const { id: attendeeId, person } = neverAsked(marketplace);
    await app.navigate('SendRequestPaymentPage', { attendeeId, studentName: person.name });
    await page.getByRole('combobox', { name: 'How do you charge?' }).selectOption({ label: 'Course' });
    await field('Number of Hours').pressSequentially('1,5');
    await field('Course Fee').pressSequentially('१२५०,5');
    await expect(field('Course Fee')).toHaveValue('1250.5');
    await confirmBoth();
    await button('Send Payment Request').click();
    await expect(button('Okay')).toBeVisible();
    expect((await marketplace.requests('SAVE_REQUEST_PAYMENT'))[0]?.body).toMatchObject({
      amount: 1250,
      duration: '1.5',
    });
  });
});
