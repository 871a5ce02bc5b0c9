import type { Route } from '@playwright/test';
import {
  addSession,
  addStudent,
  enrolledStudents,
  hoursOf,
  markAttendance,
  payInstalment,
  requestFee,
  sessionsOfStudent,
  students,
} from '../../marketplace/tables';
import { DAY } from '../../marketplace/world/clock';
import { MINUTE, partsOf, startMorning, tutorsClasses } from '../harness/live';
import { studentsOf } from '../harness/students';
import { expect, test } from '../walk';

test('three cards are answered at once, and only the last answer is taken back', async ({
  app,
  marketplace,
  page,
  signedInAs,
}) => {
  await signedInAs('tutor');
  await app.navigate('MarkAttendanceView');
  const cards = page.getByRole('group', { name: / with / });
  await expect(cards).toHaveCount(3);
  const press = (card: number, name: string) => cards.nth(card).getByRole('button', { name }).click();
  const group = await cards.nth(1).getAttribute('aria-label');

  await press(1, 'Yes');
  await cards.nth(1).getByRole('checkbox').first().click();
  const replies = [0, 1, 2].map(() => marketplace.hold('MARK_CLASS_ATTENDANCE'));
  const answers = [() => press(0, 'No'), () => press(2, 'No'), () => press(1, 'Submit')];
  for (const [earlier, answer] of answers.entries()) {
    await answer();
    await expect.poll(() => marketplace.requests('MARK_CLASS_ATTENDANCE')).toHaveLength(earlier + 1);
  }
  for (const letThrough of replies.slice(0, 2)) letThrough();
  await expect(cards).toHaveCount(1);
  await expect(cards.getByRole('checkbox').first()).not.toBeChecked();
  replies[2]?.();
  await expect(cards).toHaveCount(0);
  const answered = (await marketplace.requests('MARK_CLASS_ATTENDANCE')).map(({ body }) =>
    tutorsClasses(marketplace).find(({ id }) => id === body?.session),
  );
  expect(answered.map((session) => session?.wasConducted)).toEqual([false, false, true]);
  expect(answered[2]?.attendance.map(({ isPresent }) => isPresent).slice(0, 2)).toEqual([false, true]);

  for (const failure of [{ drop: true }, { body: { success: false, message: 'Not now.' } }]) {
    await marketplace.next('REMOVE_CLASS_ATTENDANCE', failure);
    await partsOf(page).button('Undo').click();
    await expect(partsOf(page).text(/^(Unable to reach|Not now)/)).toBeVisible();
  }
  // Taken back, though the answer is lost.
  await marketplace.next('REMOVE_CLASS_ATTENDANCE', { drop: 'reply' });
  await partsOf(page).button('Undo').click();
  await expect(cards).toHaveAccessibleName(group ?? '');
  await expect(cards).toContainText('Class conducted?');
  await press(0, 'Yes');
  await expect(cards.getByRole('checkbox').first()).not.toBeChecked();
});

test('who was absent outlasts a long way to another class and back', async ({
  app,
  marketplace,
  page,
  phone,
  signedInAs,
}) => {
  const world = marketplace.state();
  const tutor = world.accounts.named('tutor');
  const [student] = enrolledStudents(world, tutor);
  if (!student) throw new Error('No student is seeded');
  const fields = { courseId: student.courseId, studentIds: [student.id], startsAt: world.clock.now() - DAY };
  const add = (place: number) => addSession(world, tutor, { ...fields, title: `Lesson ${place}` });
  const classes = Array.from({ length: 90 }, (_, place) => add(place));
  await signedInAs('tutor');
  async function find(place: number) {
    await app.navigate('MarkAttendanceView', { pendingItem: { sessionId: classes[place]?.id } });
    const card = page.getByRole('group', { name: `Lesson ${place} with` });
    await expect(card).toBeInViewport();
    return card;
  }
  const card = await find(12);
  await card.getByRole('button', { name: 'Yes' }).click();
  await card.getByRole('checkbox').first().click();
  await find(89);
  // Newer than the list.
  classes.push(add(90));
  await find(90);
  // A notification opens the page anew.
  await phone.back();
  await find(12);
  await card.getByRole('button', { name: 'Yes' }).click();
  await expect(card.getByRole('checkbox').first()).not.toBeChecked();
});

test("a colleague's attendance is not replaced by a card that was still open", async ({
  app,
  marketplace,
  page,
  signedInAs,
}) => {
  await signedInAs('tutor');
  await app.navigate('MarkAttendanceView');
  const cards = page.getByRole('group', { name: / with / });
  await expect(cards).toHaveCount(3);
  for (const session of tutorsClasses(marketplace)) {
    if (session.wasConducted === null) markAttendance(marketplace.state(), session, []);
  }
  await cards.first().getByRole('button', { name: 'Yes' }).click();
  await cards.first().getByRole('button', { name: 'Submit' }).click();
  await expect(partsOf(page).text(/marked already/)).toBeVisible();
  await expect(cards).toHaveCount(2);
  expect(await marketplace.requests('MARK_CLASS_ATTENDANCE')).toEqual([]);
});

test('a refused card stays, and one leaves although the list was reloaded under its answer', async ({
  app,
  marketplace,
  page,
  signedInAs,
}) => {
  await signedInAs('tutor');
  await app.navigate('MarkAttendanceView');
  const cards = page.getByRole('group', { name: / with / });
  const answerFirst = () => cards.first().getByRole('button', { name: 'No' }).click();
  await marketplace.next('MARK_CLASS_ATTENDANCE', { body: { success: false, message: 'Not now.' } });
  await answerFirst();
  await expect(partsOf(page).text('Not now.')).toBeVisible();
  await answerFirst();
  await expect(cards).toHaveCount(2);
  const stillPending = await cards.last().getAttribute('aria-label');
  // Held on its way to the server, so that the reloaded list still has the card.
  const held: Route[] = [];
  await page.route('**/saveAttendance', (route) => void held.push(route));
  await answerFirst();
  await expect.poll(() => held).toHaveLength(1);
  await partsOf(page).button('Undo').click();
  await expect(cards).toHaveCount(3);
  await held[0]?.continue();
  await expect(cards).toHaveCount(2);
  await expect(cards.last()).toHaveAccessibleName(stillPending ?? '');
});

test('a class is claimed, its summary shared, and its recording played on', async ({
  app,
  marketplace,
  page,
  phone,
  signedInAs,
}) => {
  const { button, text } = partsOf(page);
  await signedInAs('tutor');
  const world = marketplace.state();
  const session = tutorsClasses(marketplace).findLast(
    ({ summary, attendance, recording }) =>
      summary?.isShared === false && attendance[0] && !recording?.isDeleted,
  );
  const entry = session?.attendance[0];
  if (!session || !entry) throw new Error('The world has no such class');
  Object.assign(entry, { isPaid: false, claim: null });
  const hoursUsed = () => hoursOf(world, students.own(world, session, entry.studentId)).used;
  const usedBefore = hoursUsed();
  const row = {
    sessionId: session.id,
    attendeeId: entry.studentId,
    courseItem: { sessionAttendeeInfo: entry.id },
  };

  await app.navigate('ClaimPaidClass', { ...row, showButton: 'CLAIM_CLASS_PAID' });
  await button('Continue').click();
  await page.getByRole('checkbox').click({ position: { x: 10, y: 10 } });
  await button('Submit').click();
  await expect(text('Please enter a reason')).toBeVisible();
  await page.getByPlaceholder('Type your reason here').fill('Held & agreed');
  await marketplace.next('RAISE_PAID_CLAIM', { body: { success: false, message: 'Not now.' } });
  await button('Submit').click();
  await expect(text('Not now.')).toBeVisible();
  await marketplace.next('RAISE_PAID_CLAIM', { drop: 'reply' });
  await marketplace.next('GET_PAID_CLAIM_DETAILS', { drop: true });
  await button('Submit').click();
  await expect(text(/^Unable to reach/)).toBeVisible();
  await button('Submit').click();
  await expect.poll(app.stack).toHaveLength(1);
  expect([entry.claim?.reason, hoursUsed()]).toEqual(['Held & agreed', usedBefore]);
  await marketplace.door(`PATCH /dev/claims/${entry.id}`, { account: 'tutor', status: 'AUTO_ACCEPTED' });
  await app.navigate('ClaimPaidClass', { ...row, showButton: 'CLAIM_ACCEPTED' });
  await expect(text(/^Auto-accepted/)).toBeVisible();
  expect(hoursUsed()).toBe(usedBefore + 1);
  await button('Ok').click();

  const summary = ' x < y & "z"\n\n100% done ';
  await app.navigate('ClassSummary', { sessionId: session.id });
  const field = page.getByRole('textbox', { name: 'Summary' });
  await field.fill(summary);
  const share = marketplace.hold('SAVE_AND_SHARE_CLASS_SUMMARY');
  await button('Share').click();
  await field.pressSequentially('And more');
  share();
  await button('Update').waitFor();
  await expect(field, 'what is not sent must not be taken').toHaveValue(summary);
  await phone.pressNotification({ destination: 'RankingsPage' });
  await expect.poll(async () => (await app.stack()).at(-1)).toBe('RankingsPage');
  await app.navigate('Dashboard');
  await expect.poll(app.stack, 'what is shared holds nobody up').toHaveLength(1);
  await app.navigate('ClassSummary', { sessionId: session.id });
  await button('Update').click();
  await expect.poll(app.stack).toHaveLength(1);
  expect(session.summary).toEqual({ text: summary, isShared: true });

  await app.navigate('RecordingsView', { id: session.liveClassId, courseTitle: 'Algebra' });
  const video = page.locator('video');
  await expect.poll(() => video.evaluate((film: HTMLVideoElement) => film.duration)).toBeGreaterThan(0);
  await video.evaluate((film: HTMLVideoElement) => {
    film.currentTime = film.duration - 0.2;
    return film.play();
  });
  await expect(video).toHaveAttribute('src', /_2\.mp4$/);
  await page.evaluate(() => document.fullscreenElement && document.exitFullscreen());
  await phone.back();
  const turns = async () => (await phone.log()).filter(({ action }) => action === 'locked orientation');
  await expect.poll(turns).toMatchObject([{ subject: 'landscape' }, { subject: 'portrait' }]);
});

test("a claim from the student's page leads to the Info tab until the student has paid", async ({
  app,
  marketplace,
  page,
  signedInAs,
}) => {
  const { button, link, tab, all } = studentsOf(page, marketplace);
  await startMorning(page, marketplace);
  const world = marketplace.state();
  const tutor = world.accounts.named('tutor');
  const courseId = all()[0]?.courseId ?? 0;
  const student = addStudent(world, tutor, { name: 'Mira Rao', courseId, hasJoined: true });
  const startsAt = world.clock.now() - 180 * MINUTE;
  markAttendance(world, addSession(world, tutor, { courseId, studentIds: [student.id], startsAt }), [
    student.id,
  ]);
  await signedInAs('tutor');
  await app.navigate('LiveStudentView', { enquiryItem: { attendeeId: student.id } });
  await tab('Past, 1').click();
  await link('Claim as Paid Class').click();
  await button('Continue').click();
  await link('View Details').click();
  await expect(tab('Info')).toHaveAttribute('aria-selected', 'true');
  expect((await app.stack()).slice(1)).toEqual(['LiveStudentView']);

  const fee = requestFee(world, student, { pricing: 'PER_HOUR', hours: 8, amount: 4000 });
  payInstalment(world, tutor, fee, world.clock.now());
  await tab('Schedule').click();
  await link('Claim as Paid Class').click();
  await button('Continue').click();
  await page.getByPlaceholder('Type your reason here').fill('It was agreed.');
  await page.getByRole('checkbox').click({ position: { x: 10, y: 10 } });
  await button('Submit').click();
  await link('Claim Submitted').click();
  await expect(page.getByText(/^We are waiting for the Student/)).toBeVisible();
});

test("attendance that is corrected from a student's page counts there, whichever way leads back", async ({
  marketplace,
  page,
  phone,
  signedInAs,
}) => {
  const { button, link, tab, text, ...students } = studentsOf(page, marketplace);
  await signedInAs('tutor');
  const student = students.find(({ rollNumber }) => rollNumber === 'X-01');
  const attended = sessionsOfStudent(marketplace.state(), student).findLast(({ attendance }) =>
    attendance.some(({ studentId, isPresent }) => studentId === student.id && isPresent),
  );
  await students.showList();
  await students.open(student);
  await expect(text('4 of 20 hours completed')).toBeVisible();
  await tab(/^Past/).click();
  await page.getByTestId(`class-${attended?.id}`).getByRole('link').first().click();
  await link('Edit Attendance').click();
  await page.getByRole('switch', { name: `${student.person.name} was present` }).click();
  await button('Submit').click();
  await expect(text('Absent')).toBeVisible();
  await phone.back();
  await expect(text('3 of 20 hours completed')).toBeVisible();
});

test('a unit of the platform course is completed only when the server takes it', async ({
  app,
  marketplace,
  page,
  signedInAs,
}) => {
  const { button, text } = partsOf(page);
  await signedInAs('tutor');
  await app.navigate('BrivoloCourse');
  await expect(text('2 of 5 units completed')).toBeVisible();
  await page.route(/\.mp4/, (route) => route.abort(), { times: 1 });
  await button('Your first demo class').click();
  await button('Try again').click();
  await button('Pause').click();
  await expect(button('Play')).toBeVisible();
  await marketplace.next('MARK_COURSE_UNIT_COMPLETE', { body: { success: false, message: 'Not now.' } });
  await button('Mark as Completed').click();
  await expect(text('Not now.')).toBeVisible();
  await button('Mark as Completed').click();
  await expect(text('60%')).toBeVisible();

  await page.route(/guide\.pdf/, (route) => route.abort(), { times: 1 });
  await button('Collecting fees with Secure Pay').click();
  await button('Try again').click();
  await expect(button('Try again')).toBeHidden();
  await button('Back').click();

  await marketplace.next('FETCH_COURSE_CONTENT_DETAIL', { body: { url: 'javascript:alert(1)' } });
  await button('Collecting fees with Secure Pay').click();
  await expect(text('Sorry, this document is unavailable.')).toBeVisible();
});
