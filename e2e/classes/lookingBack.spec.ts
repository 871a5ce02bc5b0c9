import { calendarEventOf } from '../../marketplace/features/calendar';
import { classesOf } from '../harness/classes';
import { scheduleClass } from '../harness/live';
import { expect, test } from '../walk';

test.use({ timezoneId: 'Asia/Kolkata' });

test('attendance is corrected, and a refusal is not shown as done', async ({
  page,
  marketplace,
  app,
  phone,
}) => {
  const { button, link, text, heading, toggle, ...classes } = classesOf(page, marketplace);
  await classes.start();
  const held = classes
    .sessions()
    .find(
      ({ kind, attendance }) =>
        kind === 'CLASS' && attendance.filter(({ isPresent }) => isPresent).length === 3,
    );
  const student = page.getByTestId(`student-${held?.attendance[0]?.studentId}`);
  await app.navigate('ConductedClassView', { sessionId: held?.id });
  await expect(heading('Class Conducted')).toBeVisible();
  await expect(text('Present - 60 mins')).toHaveCount(3);

  // A colleague has corrected one student since the page was loaded.
  Object.assign(held?.attendance[1] ?? {}, { isPresent: false });
  await link('Edit Attendance').click();
  const presence = toggle(/ was present$/);
  await presence.first().click();
  // The switches start afresh when they come back, and so does what is sent.
  await toggle('Was this class conducted?').click();
  await toggle('Was this class conducted?').click();
  await presence.last().click();
  await phone.pressNotification({ destination: 'RankingsPage' });
  await expect(heading('Your Ranking')).toBeVisible();
  await app.navigate('Dashboard');
  await marketplace.next('EDIT_CONDUCTED_CLASS', {
    body: { success: false, errMsg: 'This class is closed.' },
  });
  await button('Submit').click();
  await expect(text('This class is closed.')).toBeVisible();
  await button('Submit').dblclick();
  await expect(text('Absent')).toHaveCount(2);
  await expect(text('Present - 60 mins')).toHaveCount(1);
  expect(held?.attendance.map(({ isPresent }) => isPresent)).toEqual([true, false, false]);
  expect(await marketplace.requests('EDIT_CONDUCTED_CLASS')).toHaveLength(2);

  await link('Edit Attendance').click();
  await toggle('Was this class conducted?').click();
  await button('Submit').click();
  await expect(heading('Not Conducted')).toBeVisible();
  await app.navigate('Dashboard');
  await expect(heading('Not Conducted')).toBeHidden();
  expect(await classes.lastBody('EDIT_CONDUCTED_CLASS')).toEqual({
    sessionId: held?.id,
    classConducted: false,
  });

  await page.getByRole('tab', { name: 'Students' }).click();
  await expect(student).toContainText('3 of 20 hours completed');
});

test.describe('on a phone where the day before is not over', () => {
  test.use({ timezoneId: 'America/New_York' });

  test("what follows a class names the account's day", async ({ page, marketplace, app }) => {
    const { text, ...classes } = classesOf(page, marketplace);
    await classes.start();
    const { id } = await scheduleClass(marketplace, {
      startsAt: Date.parse('2027-03-01T08:00:00+05:30'),
      summary: { text: 'Fractions', isShared: false },
    });
    await app.navigate('MarkAttendanceView');
    await expect(text('1 Mar 2027, Monday 08:00 am - 09:00 am')).toBeVisible();
    await app.navigate('ClassSummary', { sessionId: id });
    await expect(text('Monday, 01 Mar 2027')).toBeVisible();
  });
});

test('master classes, and the hours that were taught', async ({ page, marketplace, app, phone }) => {
  const { button, link, text, heading, ...classes } = classesOf(page, marketplace);
  await classes.start();
  const world = marketplace.state();
  const [past, coming] = classes
    .sessions()
    .filter(({ kind }) => kind === 'MASTER_CLASS')
    .map((session) => calendarEventOf(world, world.accounts.named('tutor'), session));

  await marketplace.next('FETCH_DETAILS_CONDUCTED_CLASS', { status: 500 });
  await app.navigate('MasterClassView', { event: past, isPastClass: true });
  await button('Try again').click();
  await expect(heading('Master Class Conducted')).toBeVisible();
  await expect(link('3 out of 4 attended')).toBeVisible();
  await expect(link('Play Recording')).toBeVisible();
  await button('Close').click();

  await app.navigate('MasterClassView', { event: coming, isPastClass: false });
  await expect(text('Live Class will begin in')).toBeVisible();
  await link('Share').click();
  expect((await phone.log()).findLast(({ action }) => action === 'shared')?.subject).toContain(
    `/class/${coming?.courseSessionId}`,
  );
  await phone.back();

  await app.navigate('ClassHoursDetail', { hours: 0.5, totalClassesTaken: 1 });
  await button('How is "Hours Taught" Calculated?').click();
  await expect(text('Total Student Time: 0.5 hr')).toBeVisible();
  await phone.back();
  await button('Schedule your first Class').click();
  await expect(page.getByRole('tab', { name: /Calendar/, selected: true })).toBeVisible();
});
