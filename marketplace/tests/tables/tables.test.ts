import assert from 'node:assert/strict';
import { test } from 'node:test';
import { findConversation } from '../../features/chat/table';
import {
  addGroup,
  addSeries,
  addSession,
  addStudent,
  attendeesOf,
  clearAttendance,
  coinLedger,
  convertToStudent,
  courseFor,
  demoStateOf,
  endOf,
  enquiriesOf,
  enrolledStudents,
  formatTime,
  hoursOf,
  listOf,
  markAttendance,
  openOrder,
  payee,
  payInstalment,
  paymentsOf,
  payOrder,
  readTime,
  removeGroup,
  requestFee,
  sessionsBetween,
  sessionsOfStudent,
  spendCoins,
  studentFor,
  students,
  sumOf,
  transferOf,
  zoned,
} from '../../tables';
import { DAY, HOUR } from '../../world/clock';
import { World, type WorldName } from '../../world/world';

function worldOf(name: WorldName, now = '2030-03-04T15:30:00', provider = 'tutor') {
  const world = new World(name, 'http://localhost', Date.parse(now));
  return { world, account: world.accounts.named(provider), now: Date.parse(now) };
}

function twoStudents() {
  const { world, account, now } = worldOf('empty');
  const courseId = courseFor(world, account, { topicId: 1, topicName: 'Chess' }).id;
  const add = (name: string) => addStudent(world, account, { name, courseId });
  return { world, account, now, courseId, asha: add('Asha'), ravi: add('Ravi') };
}

test('the seeds agree with each other, and no class is near, at whatever hour the world starts', () => {
  for (const start of ['2030-03-04T00:05:00', '2030-03-06T14:58:00', '2030-03-09T23:55:00']) {
    for (const provider of ['tutor', 'partner', 'newhome', 'institute']) {
      const { world, account, now } = worldOf('default', start, provider);
      const sessions = sessionsBetween(world, account);
      const where = `${provider} at ${start}`;

      assert.ok(!sessions.some((row) => endOf(row) > now && row.startsAt < now + 6 * HOUR), where);
      assert.ok(
        sessions.slice(1).every((row, place) => row.startsAt >= endOf(sessions[place] ?? row)),
        where,
      );
      assert.equal(
        sumOf(coinLedger.of(world, account), ({ coins }) => coins),
        account.coins,
        where,
      );
      const hours = students.of(world, account).map((student) => hoursOf(world, student));
      assert.ok(
        hours.every(({ used, bought }) => used <= bought),
        where,
      );
      assert.ok(
        hours.some(({ bought, left }) => bought > 0 && left === 0),
        where,
      );
      const transfers = paymentsOf(world, account).map((paid) => transferOf(world, account, paid).isDone);
      assert.deepEqual(new Set(transfers), new Set([true, false]), where);
      const claims = sessions.flatMap((row) => row.attendance.flatMap(({ claim }) => claim?.status ?? []));
      assert.equal(new Set(claims).size, 6, where);
    }
  }
});

test('an enquiry follows its demo, and becomes one student by paying or by being converted', () => {
  const { world, account } = worldOf('default');
  const [enquiry, other] = listOf(world, account, 'DEMO_SCHEDULED');
  assert.ok(enquiry && other);
  const before = enrolledStudents(world, account).length;
  const student = studentFor(world, enquiry);
  const [demo] = sessionsOfStudent(world, student);
  assert.ok(demo);

  markAttendance(world, demo, [student.id]);
  assert.equal(demoStateOf(enquiry), 'DEMO_ATTENDED');
  const request = requestFee(world, student, { pricing: 'PER_HOUR', hours: 4, amount: 2000 });
  assert.ok(listOf(world, account, 'PAYMENT_REQUESTED').includes(enquiry));
  payInstalment(world, account, request);
  assert.deepEqual(hoursOf(world, student), { bought: 4, used: 0, free: 0, left: 4 });
  convertToStudent(world, other);
  convertToStudent(world, other);

  assert.equal(enrolledStudents(world, account).length, before + 2);
  assert.equal(students.find(world, world.accounts.named('partner'), student.id), undefined);
});

test('a student from outside can be written to once they have joined, and stands in no inbox', () => {
  const { world, account, asha } = twoStudents();
  const conversation = () => findConversation(world, asha.person.seekerMemberId, account);
  assert.equal(conversation(), undefined);
  asha.hasJoined = true;
  assert.equal(conversation()?.enquiry.attendeeId, asha.id);
  assert.equal(conversation(), conversation());
  assert.deepEqual([enquiriesOf(world, account).length, listOf(world, account, 'ALL')], [1, []]);
  assert.equal(students.of(world, account).length, 2);
});

test('attendance uses up bought hours once, gives them back, and outlives the group', () => {
  const { world, account, now, courseId, asha, ravi } = twoStudents();
  const group = addGroup(world, account, { name: 'Juniors', courseId }, [asha, ravi]);
  payInstalment(world, account, requestFee(world, asha, { pricing: 'PER_HOUR', hours: 1, amount: 500 }));
  const schedule = () =>
    addSession(world, account, {
      courseId,
      startsAt: now,
      minutes: 50,
      groupIds: [group.id],
      studentIds: [asha.id],
    });
  const [first, second, coming] = [schedule(), schedule(), schedule()];

  for (const session of [first, second, first]) markAttendance(world, session, [asha.id]);
  assert.deepEqual(hoursOf(world, asha), { bought: 1, used: 0.75, free: 0.75, left: 0.25 });
  clearAttendance(first, null);
  assert.equal(hoursOf(world, asha).left, 1);

  const late = addStudent(world, account, { name: 'Zoya', courseId, groupId: group.id });
  removeGroup(world, group);
  assert.deepEqual(attendeesOf(world, second), [asha, ravi]);
  assert.deepEqual(attendeesOf(world, coming), [asha, ravi, late]);
});

test('a series keeps its time of day across a change of the clocks, and includes its last day', () => {
  const { world, account, courseId } = twoStudents();
  zoned(account).timeZone = 'Europe/London';
  const read = (text: string) => readTime(account, text, 'DD/MM/YYYY hh:mma');
  const [startsAt = 0, until = 0] = [read('26/03/2030 11:00pm'), read('03/04/2030 12:00am')];
  const days = ['WEDNESDAY', 'SUNDAY'];

  for (const end of [{ until }, { count: 3 }]) {
    const sessions = addSeries(world, account, { days, end }, { courseId, startsAt });
    assert.deepEqual(
      sessions.map((session) => new Date(session.startsAt).toISOString().slice(5, 16)),
      ['03-27T23:00', '03-31T22:00', '04-03T22:00'],
    );
  }
  assert.equal(read('31/02/2030 11:00pm'), undefined);
});

test('instalments bear the flat fee once, and are transferred on a Tuesday when there is a bank account', () => {
  const { world, account, now, asha } = twoStudents();
  const instalments = [4500, 2500].map((amount) => ({ amount, hours: 2, dueAt: now }));
  const request = requestFee(world, asha, { pricing: 'PER_COURSE', hours: 4, amount: 7000, instalments });
  const paid = [1, 2, 3].map(() => payInstalment(world, account, request)?.payment);
  assert.deepEqual(
    paid.map((payment) => payment?.earnings),
    [3300, 2260, undefined],
  );

  const [payment] = paid;
  assert.ok(payment);
  const { at, isDone } = transferOf(world, account, payment);
  assert.deepEqual([formatTime(account, at ?? 0, 'ddd D MMM'), isDone], ['Tue 5 Mar', false]);
  world.clock.set(now + 2 * DAY);
  assert.equal(transferOf(world, account, payment).isDone, true);
  payee(account).bankAccount = null;
  assert.equal(transferOf(world, account, payment).isDone, false);
});

test('an order is credited once, and coins that are not there are not spent', () => {
  const { world, account } = worldOf('empty', undefined, 'free');
  const order = openOrder(world, account, { productName: '100 Coins', coins: 100, amount: 590 });
  assert.deepEqual([payOrder(world, account, order), payOrder(world, account, order)], [true, false]);
  assert.deepEqual(
    [101, 100].map((coins) => spendCoins(world, account, coins, 'DEMO')),
    [false, true],
  );
  assert.deepEqual(
    [account.coins, coinLedger.of(world, account).map(({ coins }) => coins)],
    [0, [100, -100]],
  );
});

test('the busy world’s rows are made when first read, and count from its start', () => {
  const { world, account, now } = worldOf('busy');
  assert.ok(world.nextId('attendee') < 405_000);
  world.clock.set(now + 400 * DAY);
  assert.equal(enrolledStudents(world, account).filter(({ isArchived }) => !isArchived).length, 5000);
  const lastWeek = sessionsBetween(world, account, now + 133 * DAY, now + 140 * DAY);
  assert.equal(lastWeek.filter(({ kind }) => kind === 'CLASS').length, 40);
});
