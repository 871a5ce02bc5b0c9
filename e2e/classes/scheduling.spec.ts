import { addGroup, classSeries, courses, groups } from '../../marketplace/tables';
import { HOUR, MINUTE } from '../../marketplace/world/clock';
import { classesOf } from '../harness/classes';
import { scheduleClass } from '../harness/live';
import { expect, test } from '../walk';

test.use({ timezoneId: 'Asia/Kolkata' });

test('a series of twelve is made, moved from the fifth on and cancelled at the ninth', async ({
  page,
  marketplace,
  app,
}) => {
  const { button, link, text, heading, input, radio, picker, search, ...classes } = classesOf(
    page,
    marketplace,
  );
  const title = 'Q&A #1';
  const nth = (place: number) => classes.sessions().filter((session) => session.title === title)[place - 1];
  await classes.start();
  await classes.openForm();
  await button('Save').click();
  await expect(text('Please add students to this class schedule')).toBeVisible();

  await button("Repeat, Doesn't Repeat").click();
  await button('Repeat this Class').click();
  // The form's day is a Tuesday, and today is a Monday. The series begins on a later weekday.
  await expect(page.getByRole('checkbox', { name: 'Tuesday' })).toBeChecked();
  for (const name of ['Tuesday', 'Thursday', 'Saturday']) await page.getByRole('checkbox', { name }).click();
  await radio('On').click();
  await input('Number of classes').fill('');
  await expect(button('Done')).toBeDisabled();
  await input('Number of classes').fill('12');
  await button('Done').click();
  // What is changed in the dialog and cancelled must not reach the server.
  await button('Repeat, Weekly on Thu,Sat(12 classes)').click();
  await button('Weekly on Thu,Sat(12 classes)').click();
  await input('Number of classes').fill('3');
  await button('Cancel').click();

  await link('Click to Add Title').click();
  await input('Class Title').fill(title);
  await search.fill('board');
  await button(/^Board Exam Batch/).click();
  // The answer is lost, but not the series.
  await marketplace.next('SAVE_BULK_CLASSES', { drop: 'reply' });
  await button('Save').dblclick();
  await expect(text(/^Unable to reach/)).toBeVisible();
  await button('Save').dblclick();
  await expect(heading('Class Scheduled')).toBeVisible();
  await expect(text('Thursday, 04 Mar 2027')).toBeVisible();
  await expect(text(/^Each student has been notified/)).toBeVisible();
  await expect(heading('0 Student + 1 Batch')).toBeVisible();
  expect(await app.stack()).not.toContain('NewClassScheduleModal');
  expect(classes.startsOf(title)).toHaveLength(12);
  await button('Close').click();

  await classes.openClass(nth(5));
  await button('Edit this class').click();
  await picker('Start time').fill('11:00');
  await picker('End time').fill('13:00');
  await expect(text('2 hour')).toBeVisible();
  await button('Change').click();
  await expect(button('Ok')).toBeDisabled();
  await expect(radio(/^All 12 Scheduled Classes\s*4 Mar - 10 Apr$/)).toBeVisible();
  await radio(/^This and following 7 classes\s*18 Mar - 10 Apr$/).click();
  await button('Ok').dblclick();
  await expect.poll(() => app.stack()).not.toContain('NewClassScheduleEditModal');
  expect(classes.startsOf(title).slice(3, 6)).toEqual(['13 Mar 09:00', '18 Mar 11:00', '20 Mar 11:00']);

  await classes.openClass(nth(9));
  await button('Edit this class').click();
  await button('Cancel this class').click();
  await expect(heading('Cancel Recurring Class')).toBeVisible();
  await radio(/^This and following 3 classes/).click();
  await marketplace.next('RESCHEDULE_BULK_CLASS', { drop: 'reply' });
  await marketplace.next('GET_CALENDAR_EVENTS', { drop: true });
  await button('Ok').click();
  await expect(text(/^Unable to reach/)).toBeVisible();
  await button('Cancel this class').click();
  await expect(button('Ok')).toBeDisabled();
  await radio(/^This and following 3 classes/).click();
  await button('Ok').click();
  await expect.poll(() => app.stack()).not.toContain('NewClassScheduleEditModal');
  await expect.poll(() => classes.startsOf(title).slice(6)).toEqual(['25 Mar 11:00', '27 Mar 11:00']);
  expect(await marketplace.requests('RESCHEDULE_BULK_CLASS')).toHaveLength(2);

  // By the clock of another zone all of its classes are a day earlier, and as long as before.
  await classes.openClass(nth(1));
  await button('Edit this class').click();
  await picker('Start time').fill('04:00');
  await picker('End time').fill('07:00');
  await button(/^Timezone, /).click();
  await page
    .getByRole('combobox', { name: 'Timezone' })
    .selectOption({ label: 'Coordinated Universal Time' });
  await page.getByRole('dialog').getByRole('button', { name: 'Save' }).click();
  await expect(picker('Start time')).toHaveValue('22:30');
  await expect(picker('End time')).toHaveValue('01:30');
  await button('Change').click();
  await radio(/^This and following 7 classes/).click();
  await button('Ok').click();
  await expect
    .poll(() => classes.startsOf(title).slice(0, 3))
    .toEqual(['3 Mar 22:30', '5 Mar 22:30', '10 Mar 22:30']);
});

test('a series goes to the weekday that its class is moved to', async ({ page, marketplace, app }) => {
  const { button, link, input, radio, picker, search, text, ...classes } = classesOf(page, marketplace);
  const title = 'Algebra';
  const starts = () => classes.startsOf(title);
  const moved = async (place: number, day: string, scope: RegExp) => {
    await classes.openClass(classes.sessions().filter((session) => session.title === title)[place]);
    await button('Edit this class').click();
    await picker('Start date').fill(day);
    await button('Change').click();
    await radio(scope).click();
    await button('Ok').click();
    await expect.poll(() => app.stack()).not.toContain('NewClassScheduleEditModal');
  };
  await classes.start();
  await classes.openForm();
  await button("Repeat, Doesn't Repeat").click();
  await button('Repeat this Class').click();
  await input('Number of classes').fill('5');
  await button('Done').click();
  await picker('Start date').fill('2027-03-04');
  await expect(button('Repeat, Weekly on Thu(5 classes)')).toBeVisible();
  await picker('Start date').fill('2027-03-02');
  await link('Click to Add Title').click();
  await input('Class Title').fill(title);
  await search.fill('board');
  await button(/^Board Exam Batch/).click();

  // The save is lost, and neither a single class of that hour nor one of another day must pass for the series.
  const world = marketplace.state();
  const group = groups.of(world, world.accounts.named('tutor')).find(({ name }) => /^Board/.test(name));
  const others = ['2027-03-02', '2027-03-04'].map((day) =>
    scheduleClass(marketplace, {
      title,
      startsAt: Date.parse(`${day}T09:00:00+05:30`),
      studentIds: [],
      groupIds: [group?.id ?? 0],
    }),
  );
  const otherIds = (await Promise.all(others)).map(({ id }) => id);
  await marketplace.next('SAVE_BULK_CLASSES', { drop: true });
  await button('Save').click();
  await expect(text(/^Unable to reach/)).toBeVisible();
  await button('Save').click();
  await expect(text('Tuesday, 02 Mar 2027')).toBeVisible();
  for (const id of otherIds) await marketplace.door(`DELETE /dev/classes/${id}`);
  expect(starts()).toEqual(['2 Mar 09:00', '9 Mar 09:00', '16 Mar 09:00', '23 Mar 09:00', '30 Mar 09:00']);
  await button('Close').click();

  await moved(1, '2027-03-11', /^This and following 3 classes/);
  expect(starts()).toEqual(['2 Mar 09:00', '11 Mar 09:00', '18 Mar 09:00', '25 Mar 09:00', '1 Apr 09:00']);
  await moved(2, '2027-03-19', /^All 5 Scheduled Classes/);
  expect(starts()).toEqual(['5 Mar 09:00', '12 Mar 09:00', '19 Mar 09:00', '26 Mar 09:00', '2 Apr 09:00']);
  await moved(1, '2027-03-10', /^This Class/);
  expect(starts()[1]).toBe('10 Mar 09:00');
  const { seriesId } = classes.sessions().find((session) => session.title === title) ?? {};
  expect(classSeries.find(world, world.accounts.named('tutor'), seriesId)?.days).toEqual(['FRIDAY']);
});

test('a class is changed from how it stands by now, not from how it was shown', async ({
  page,
  marketplace,
  app,
}) => {
  const { button, text, picker, search, ...classes } = classesOf(page, marketplace);
  await classes.start();
  await classes.openForm();
  await search.fill('board');
  await button(/^Board Exam Batch/).click();
  // One of its members is invited alone, too.
  const member = classes.students().find(({ groupId }) => groupId)?.person.name ?? '';
  await search.fill(member);
  await button(new RegExp(`^${member}`)).click();
  await marketplace.next('SAVE_BULK_CLASSES', { drop: 'reply' });
  await button('Save').click();
  await expect(text(/^Unable to reach/)).toBeVisible();
  // By then the account has another time zone, too.
  await button(/^Timezone, /).click();
  await page.getByRole('combobox', { name: 'Timezone' }).selectOption({ label: 'Gulf Standard Time' });
  await page.getByRole('dialog').getByRole('button', { name: 'Save' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await picker('End time').fill('11:00');
  await button('Save').click();
  await expect(text(/^This class was saved without your last changes/)).toBeVisible();

  const startsAt = Date.parse('2027-03-02T14:00:00+05:30');
  const made = classes.sessions().find((session) => session.startsAt === startsAt - 5 * HOUR);
  await marketplace.next('GET_CLASS_DETAILS', { drop: true });
  await button('Edit this class').click();
  await expect(text(/^Unable to reach/)).toBeVisible();
  // A colleague moves the class.
  Object.assign(made ?? {}, { startsAt });
  await button('Edit this class').click();
  await expect(picker('Start time')).toHaveValue('12:30');
  await button('Change').click();
  await expect.poll(() => app.stack()).not.toContain('NewClassScheduleEditModal');
  expect(made).toMatchObject({ startsAt, minutes: 60 });
});

test('the form keeps what it holds through failures, and saves a class that ends at midnight', async ({
  page,
  marketplace,
}) => {
  const { button, text, heading, picker, search, ...classes } = classesOf(page, marketplace);
  await classes.start();
  await page.setViewportSize({ width: 320, height: 568 });
  await classes.openForm();
  const repeat = button("Repeat, Doesn't Repeat");
  await repeat.click();
  await expect(button('Repeat this Class')).toBeInViewport({ ratio: 1 });
  await repeat.click();

  const releaseOlder = marketplace.hold('GET_ATTENDEE_URL');
  await search.fill('a');
  await expect.poll(() => marketplace.requests('GET_ATTENDEE_URL')).toHaveLength(1);
  await search.fill('weekend');
  await expect(button(/^Weekend Speakers/)).toBeInViewport({ ratio: 1 });
  const older = page.waitForResponse(/findAttendeesForMember/);
  releaseOlder();
  await older;
  await button('Save').click();
  await expect(button(/hours completed/)).toHaveCount(1);
  const thousands = Array.from({ length: 3000 }, (_, attendeeId) => ({
    attendeeId,
    attendeeName: attendeeId < 2999 ? 'Asha' : 'Ash',
  }));
  await marketplace.next('GET_ATTENDEE_URL', { body: thousands });
  await search.fill('ash');
  await expect(button(/^Ash/)).toHaveCount(30);
  await expect(button(/^Ash/).first()).not.toContainText('Asha');
  await search.fill('');
  await expect(button(/hours completed/).nth(1)).toBeVisible();
  await button(/^Weekend Speakers/).click();

  await marketplace.next('GET_GROUP_STUDENTS', { status: 500 });
  await button('Expand Weekend Speakers').click();
  await expect(text(/^Oops!/)).toBeVisible();
  await button('Expand Weekend Speakers').click();
  await expect(button(/^Remove /)).toHaveCount(2);
  await expect(text('Closed Account')).toBeVisible();

  await picker('Start time').fill('23:00');
  await expect(picker('End time')).toHaveValue('00:00');
  await expect(picker('End date')).toHaveValue('2027-03-03');
  await picker('End date').fill('2027-03-02');
  await picker('End time').fill('22:00');
  await button('Save').click();
  await expect(text('The end time must be after the start time.')).toBeVisible();
  await picker('End time').fill('00:00');
  await picker('End date').fill('2027-03-03');
  await marketplace.next('SAVE_BULK_CLASSES', { status: 500 });
  await button('Save').click();
  await expect(text(/^Oops!/)).toBeVisible();
  await marketplace.next('GET_CLASS_DETAILS', { status: 500 });
  await button('Save').click();
  await button('Try again').click();
  await expect(text('11:00pm IST')).toBeVisible();
  await expect(heading('2 Students')).toBeVisible();

  await button('Edit this class').click();
  await button('Cancel this class').click();
  await expect(text('11:00 PM 60 mins')).toBeVisible();
  const before = classes.sessions().length;
  await button('Cancel this Class').dblclick();
  await expect.poll(() => classes.sessions().length).toBe(before - 1);
});

test('a student from outside is added on the way to an open class', async ({ page, marketplace, phone }) => {
  const { button, link, text, heading, input, radio, toggle, search, ...classes } = classesOf(
    page,
    marketplace,
  );
  await classes.start();
  await classes.openForm();
  await toggle('Allow any student to join').click();
  await input('Class Title').fill('Idioms');
  await link(/Add a new Student/).click();
  await input("Student's Name").waitFor();
  await phone.back();
  await link(/Add a new Student/).click();

  await input("Student's Name").fill('Meera Pillai');
  await page.getByRole('combobox', { name: 'Country' }).selectOption('Singapore(+65)');
  await input("Student's Phone").fill('+65 8123 4567');
  await input("Student's Email").fill('meera@mail.example');
  await button('Add Student').click();
  await expect(text('Please add price')).toBeVisible();
  await radio('Online').click();
  await input('Number of Classes').fill('8');
  await input('Monthly Fee').fill('2500.75');
  await expect(text('Please add price'), 'an error goes when it is mended').toBeHidden();
  await button('Course').click();
  await button('Spoken English').click();
  await button('Group').click();
  await button('Weekend Speakers').click();
  await button('Course, Spoken English').click();
  await button('Python Training').click();
  await expect(text('No Group')).toBeVisible();
  await button('Group').click();
  await button('Add Group').click();
  await search.fill('Evening Coders');
  await button('Add Group').click();
  await button('Add Student').dblclick();

  await button('Copy').click();
  await expect(button('Copied')).toBeVisible();
  expect((await phone.log()).findLast(({ action }) => action === 'copied')?.subject).toContain('/join/');
  expect(await marketplace.requests('SAVE_NEW_STUDENT')).toMatchObject([
    { body: { amount: 2500, newBatch: true } },
  ]);
  await button('Continue').click();
  await expect(button('Remove Meera Pillai')).toBeVisible();
  await expect(input('Class Title')).toHaveValue('Idioms');

  await button('Choose Category').click();
  await button('Spoken English').click();
  await button('Total students including my students').click();
  await button('6').click();
  await button('Save').click();
  await expect(text(/^Please enter a title with a minimum of 5 words/)).toBeVisible();
  await input('Class Title').fill('Learn daily use English idioms');
  await button('Save').click();
  await expect(heading('Class Scheduled')).toBeVisible();
  await expect(text('6')).toBeVisible();
  await button('Message Meera Pillai').click();
  await expect(text('Student has not yet joined the course.')).toBeVisible();
});

test('a class whose only group was emptied keeps it through a change, and is cancelled without it', async ({
  page,
  marketplace,
  app,
}) => {
  const { button, text, heading, ...classes } = classesOf(page, marketplace);
  await classes.start();
  const [member] = classes.students().filter(({ groupId }) => groupId);
  const groupIds = [member?.groupId];
  const world = marketplace.state();
  const tutor = world.accounts.named('tutor');
  const group = groups.of(world, tutor).find(({ id }) => id === member?.groupId);
  const otherCourse = courses.of(world, tutor).find(({ id }) => id !== group?.courseId);
  addGroup(world, tutor, { name: group?.name ?? '', courseId: otherCourse?.id ?? 0 });
  for (const student of classes.students()) if (student.groupId === groupIds[0]) student.groupId = null;
  const startsAt = Date.parse('2027-03-02T14:00:00+05:30');
  const session = await marketplace.door<{ id: number; startsAt: number }>('POST /dev/classes', {
    account: 'tutor',
    startsAt,
    courseId: group?.courseId,
    studentIds: [],
    groupIds,
  });
  const saved = () => classes.sessions().find(({ id }) => id === session.id);

  // The students' tab asks for the groups too.
  await expect.poll(() => marketplace.requests('FETCH_BATCH_FILTER')).toHaveLength(1);
  await marketplace.next('FETCH_BATCH_FILTER', { drop: true });
  await classes.openClass(session);
  await expect(text(/^Unable to reach Brivolo/)).toBeVisible();
  await expect(heading(/Batch/)).toBeHidden();
  await button('Edit this class').click();
  await button('Change').click();
  await expect.poll(() => app.stack()).not.toContain('NewClassScheduleEditModal');
  expect(saved()).toMatchObject({ startsAt, groupIds });

  await classes.openClass(session);
  await expect(heading('0 Student + 1 Batch')).toBeVisible();
  await button('Edit this class').click();
  await button(/^Remove /).click();
  await button('Change').click();
  await expect(text('Please add students to this class schedule')).toBeVisible();
  await button('Cancel this class').click();
  await button('Cancel this Class').click();
  await expect.poll(saved).toBeUndefined();
});

test('a class counts down to its launch, and its title is saved on its own', async ({
  page,
  marketplace,
  app,
}) => {
  const { button, link, text, input, ...classes } = classesOf(page, marketplace);
  const wait = await classes.start();
  const session = await marketplace.door<{ id: number; startsAt: number }>('POST /dev/classes', {
    account: 'tutor',
    startsAt: Date.parse('2027-03-01T10:20:00+05:30'),
  });
  await classes.openClass(session);
  await expect(text('Live Class will begin in')).toBeVisible();
  await expect(button('Launch Class')).toBeHidden();
  await wait(6 * MINUTE);
  await expect(button('Launch Class')).toBeVisible();
  await wait(15 * MINUTE);
  await expect(text('Class is Scheduled to start now')).toBeVisible();
  await button('Launch Class').click();
  await expect.poll(async () => (await app.stack()).slice(1)).toEqual(['ZoomClassLauncher']);

  await classes.openClass(session);
  await button('Edit this class').click();
  await button(/^Remove /).click();
  await expect(text('You cannot delete a student')).toBeVisible();
  await link('Click to Add Title').click();
  await input('Class Title').fill('R&D #2');
  await button('Save').click();
  await button('Edit title').click();
  await input('Class Title').fill('Never meant');
  await link('Cancel').click();
  await button('Change').click();
  await expect.poll(() => classes.lastBody('RESCHEDULE_BULK_CLASS')).toMatchObject({ classTitle: 'R&D #2' });
  expect(classes.startsOf('R&D #2')).toEqual(['1 Mar 10:20']);
});

test.describe('on a phone whose clocks go forward on 14 March', () => {
  test.use({ timezoneId: 'America/New_York' });

  test("times are those of the account's zone, which can be changed", async ({ page, marketplace }) => {
    const { button, link, text, input, picker, search, ...classes } = classesOf(page, marketplace);
    await classes.start();
    await classes.openForm();
    await button(/^Timezone, India Standard Time \(10:0\dam\)$/).click();
    const zone = page.getByRole('combobox', { name: 'Timezone' });
    const saveZone = page.getByRole('dialog').getByRole('button', { name: 'Save' });
    await zone.selectOption({ label: 'Select a timezone' });
    await expect(saveZone).toBeDisabled();
    await zone.selectOption({ label: 'Gulf Standard Time' });
    await saveZone.click();
    await expect(text(/^Gulf Standard Time \(08:3\dam\)$/)).toBeVisible();

    await picker('Start date').fill('2027-03-14');
    await picker('End date').fill('2027-03-14');
    await picker('Start time').fill('02:30');
    await picker('End time').fill('03:30');
    await link('Click to Add Title').click();
    await input('Class Title').fill('Early');
    await search.fill('board');
    await button(/^Board Exam Batch/).click();
    await button('Save').click();
    await expect(text('02:30am GST')).toBeVisible();
    expect(classes.startsOf('Early')).toEqual(['14 Mar 02:30']);
    await expect(page.getByRole('timer', { name: /^12 Days 17 Hours 5\d Minutes/ })).toBeVisible();

    // A scheduled class stays when it is, also where the connection is lost at the change, and the dialog closed.
    await button('Edit this class').click();
    await button(/^Timezone, /).click();
    await zone.selectOption({ label: 'India Standard Time' });
    await marketplace.next('CHANGE_TIMEZONE', { drop: 'reply' });
    await marketplace.next('GET_CURRENT_TIMEZONE', { drop: true });
    await saveZone.click();
    await expect(text(/^Unable to reach/)).toBeVisible();
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
    await button('Change').click();
    await expect.poll(() => marketplace.requests('RESCHEDULE_BULK_CLASS')).toHaveLength(1);
    expect(classes.startsOf('Early')).toEqual(['14 Mar 04:00']);
  });

  test("a class is found by the phone's time of day, and launched by the account's", async ({
    page,
    marketplace,
    app,
  }) => {
    const { button, text, ...classes } = classesOf(page, marketplace);
    await classes.start();
    const { id } = await scheduleClass(marketplace, { startsAt: Date.parse('2027-03-01T10:14:00+05:30') });
    await app.navigate('NewClassScheduleEditModal', { courseSessionId: id, startTime: '23:44 PM' });
    await expect(text('10:14am IST')).toBeVisible();
    await expect(button('Launch Class')).toBeVisible();
  });
});

test('a demo cannot be edited, and leads to its acceptance, its enquiry and its chat', async ({
  page,
  marketplace,
  app,
  phone,
}) => {
  const { button, link, heading, ...classes } = classesOf(page, marketplace);
  await classes.start();
  const demo = classes.sessions().findLast(({ kind }) => kind === 'DEMO');
  await classes.openClass(demo && Object.assign(demo, { isAccepted: false }));
  await expect(heading('Demo Class Booked')).toBeVisible();
  await expect(button('Edit this class')).toBeHidden();
  await expect(link(/^Share Invite/)).toBeHidden();

  for (const [control, route] of [
    [link('Accept Now!'), 'AcceptDemoClass'],
    [link(/^Open /), 'TransactionEnquiryPage'],
    [button(/^Message /), 'NewMessageScreen'],
  ] as const) {
    await control.click();
    await expect.poll(async () => (await app.stack()).at(-1)).toBe(route);
    await phone.back();
  }
});
