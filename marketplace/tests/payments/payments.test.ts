import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  enquiriesOf,
  enrolledStudents,
  isInTouch,
  paymentsOf,
  requestFee,
  requestsOfStudent,
  sumOf,
} from '../../tables';
import { marketplaceUnderTest } from '../client';

const { doors, member } = marketplaceUnderTest();

type Figures = Record<string, number>;
const total = (rows: Figures[], field: string) => sumOf(rows, (row) => row[field] ?? Number.NaN);

test('the summary, both lists and the students’ settlements agree to the rupee, with tax withheld', async () => {
  const { ask } = await member('institute');
  const world = doors().state();
  for (const query of [{}, { dateEnum: 'LAST_30_DAYS' }] as Record<string, string>[]) {
    const [totals] = (await ask('GET_STUDENT_PAYMENT_HEADER', { query })).result;
    const { dataList } = await ask('GET_ALL_STUDENTS_TRANSACTIONS', { query });
    const { result: transfers } = await ask('GET_ALL_ACCOUNT_TRANSFER_TRANSACTIONS', { query });
    assert.ok(totals.tcsShare > 0 && totals.amountTransferred > 0);
    assert.equal(totals.studentPayment, total(dataList, 'moneyReceived'));
    assert.equal(totals.amountTransferred, total(transfers, 'amount'));
    assert.equal(
      totals.studentPayment - totals.totalBrivoloFees - totals.tcsShare,
      totals.amountTransferred + totals.amountPending,
    );
  }

  const payers = new Set(
    paymentsOf(world, world.accounts.named('institute')).map(({ request }) => request.studentId),
  );
  const settlements = await Promise.all(
    [...payers].map((id) =>
      ask('PROVIDER_GET_SETTLEMENT_TRANSACTIONS', { query: { attendeeId: String(id) } }),
    ),
  );
  const [totals] = (await ask('GET_STUDENT_PAYMENT_HEADER')).result;
  assert.equal(
    total(settlements, 'trainerShare') - total(settlements, 'paidToTrainer'),
    totals.amountPending,
  );
  assert.equal(total(settlements, 'moraventShare'), totals.totalBrivoloFees);
});

test('a request that does not add up, has gone stale or is another provider’s changes nothing', async () => {
  const { ask, send } = await member('tutor');
  const world = doors().state();
  const student = enrolledStudents(world, world.accounts.named('tutor')).find((each) =>
    requestsOfStudent(world, each).some(({ instalments }) => instalments.length === 3),
  );
  const [request] = student ? requestsOfStudent(world, student) : [];
  assert.ok(student && request);
  const before = structuredClone(request);
  const { id: proposal, amount, discount, hours: duration } = request;
  const body = {
    attendeeId: student.id,
    proposal,
    amount,
    discount,
    duration,
    chargeType: 'Course',
    paymentType: 'FULL',
  };

  for (const fault of [
    { proposal: undefined },
    { proposal: proposal + 1 },
    { amount: 1000 },
    { chargeType: 'Hourly' },
    {
      paymentType: 'PARTIAL',
      newInstalmentsList: [{ amount: '1', instalmentHours: '1', dueDate: '01/01/2099' }],
    },
  ]) {
    const reply = await ask('SAVE_REQUEST_PAYMENT', { body: { ...body, ...fault } });
    assert.ok(reply.success === false && reply.errorMsg, JSON.stringify(fault));
  }
  assert.equal((await (await member('partner')).send('SAVE_REQUEST_PAYMENT', { body })).status, 404);
  assert.deepEqual(request, before);

  assert.equal((await (await send('SAVE_REQUEST_PAYMENT', { body })).json()).success, true);
  assert.deepEqual(request.instalments.slice(0, 2), before.instalments.slice(0, 2));
});

test('an enquiry without an attendee is asked by its own id, and paying converts it', async () => {
  const { ask } = await member('partner');
  const world = doors().state();
  const enquiry = enquiriesOf(world, world.accounts.named('partner')).find(
    (each) => isInTouch(each) && each.attendeeId === null,
  );
  assert.ok(enquiry);
  const query = { enquiryId: String(enquiry.enqId) };
  const isPending = async () => (await ask('FETCH_PREVIOUS_PROPOSAL', { query })).showProposal;
  assert.equal(await isPending(), false);

  const body = { ...query, amount: 4000, duration: '8', chargeType: 'Monthly', paymentType: 'FULL' };
  await ask('SAVE_REQUEST_PAYMENT', { body });
  assert.deepEqual([await isPending(), enquiry.paymentRequestedAt !== null], [true, true]);

  await doors().door(`POST /dev/students/${enquiry.attendeeId}/pay`);
  assert.deepEqual([await isPending(), enquiry.status], [false, 'HIRED']);
});

test('the charges told for a fee are those taken from its payments, also with a discount', async () => {
  const { ask } = await member('tutor');
  const world = doors().state();
  const student = enrolledStudents(world, world.accounts.named('tutor')).find(
    (each) => each.hasJoined && !each.isAccountClosed && requestsOfStudent(world, each).length === 0,
  );
  assert.ok(student);
  const attendeeId = student.id;
  const { feeToCollected } = await ask('GET_BRVL_FEE', { body: { attendeeId, amount: 10_000 } });
  const shares = [3333, 3333, 2334].map((amount) => ({ amount, hours: 4, dueAt: world.clock.now() }));
  requestFee(world, student, {
    pricing: 'PER_COURSE',
    hours: 12,
    amount: 10_000,
    discount: 1000,
    instalments: shares,
  });
  for (const _ of shares) await doors().door(`POST /dev/students/${attendeeId}/pay`);
  const query = { attendeeId: String(attendeeId) };
  const settlement = await ask('PROVIDER_GET_SETTLEMENT_TRANSACTIONS', { query });
  assert.equal(settlement.moraventShare, feeToCollected);
  assert.equal(settlement.flatFee + settlement.processingPercentageFee, feeToCollected);
});
