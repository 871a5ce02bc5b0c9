import { addStudent, groups, removeGroup } from '../../marketplace/tables';
import { calendarOf } from '../harness/calendar';
import { classesOf } from '../harness/classes';
import { MINUTE, scheduleClass } from '../harness/live';
import { studentsOf } from '../harness/students';
import { expect, test } from '../walk';

test.use({ timezoneId: 'Asia/Kolkata' });

test('the calendar and the class bar follow a class that is made, moved and cancelled', async ({
  page,
  marketplace,
}) => {
  const { button, heading, picker, search, ...classes } = classesOf(page, marketplace);
  const bar = page.getByRole('region', { name: 'Live class' });
  await classes.start(() => {
    classes.cancelAll();
    return scheduleClass(marketplace, { startsIn: 0, minutes: 45 });
  });
  await calendarOf(page).open();
  await button('Add a class at 1pm').click();
  await search.fill('board');
  await button(/^Board Exam Batch/).click();
  await button('Save').click();
  await expect(heading('Class Scheduled')).toBeVisible();
  await button('Close').click();

  await button(/\b1:00pm - 2:00pm/).click();
  await button('Edit this class').click();
  await picker('End time').fill('14:30');
  await button('Change').click();
  await expect(button(/\b1:00pm - 2:30pm/)).toBeVisible();

  await expect(bar).toBeVisible();
  await button(/10:00am - 10:45am/).click();
  await button('Edit this class').click();
  await button('Cancel this class').click();
  await button('Cancel this Class').click();
  await expect(button(/\b1:00pm - 2:30pm/)).toBeVisible();
  await expect(button(/10:00am - 10:45am/)).toBeHidden();
  await expect(bar).toBeHidden();
});

test("a student's page follows a class that is moved from the class bar, or cancelled from its row", async ({
  page,
  marketplace,
  app,
}) => {
  const { button, link, text, picker, ...classes } = classesOf(page, marketplace);
  const { tab } = studentsOf(page, marketplace);
  let attendeeId = 0;
  await classes.start(() => {
    const world = marketplace.state();
    const courseId = classes.sessions()[0]?.courseId ?? 0;
    attendeeId = addStudent(world, world.accounts.named('tutor'), {
      name: 'Meera Pillai',
      courseId,
      hasJoined: true,
    }).id;
    classes.cancelAll();
    return scheduleClass(marketplace, { startsIn: 4 * MINUTE, studentIds: [attendeeId] });
  });
  await app.navigate('LiveStudentView', { enquiryItem: { attendeeId, name: 'Meera Pillai' } });
  await tab('Schedule').click();
  await expect(text(/^10:04am - 11:04am/)).toBeVisible();

  await button('View Class').click();
  await button('Edit this class').click();
  await picker('Start time').fill('13:00');
  await picker('End time').fill('14:00');
  await button('Change').click();
  await expect(text(/^01:00pm - 02:00pm/)).toBeVisible();
  await expect(tab('Upcoming, 1')).toBeVisible();

  await link('Edit').click();
  await button('Edit this class').click();
  await button('Cancel this class').click();
  await button('Cancel this Class').click();
  await expect(tab('Upcoming')).toBeVisible();
});

test('a page says so when others have taken away what it shows, also after a lost answer', async ({
  page,
  marketplace,
  app,
  phone,
}) => {
  const { button, link, text, ...classes } = classesOf(page, marketplace);
  const gone = text('This is no longer available.');
  await classes.start();
  const world = marketplace.state();
  const session = await scheduleClass(marketplace, { startsIn: 30 * MINUTE });
  await classes.openClass(session);
  await expect(text('Live Class will begin in')).toBeVisible();
  await marketplace.next('GET_CLASS_DETAILS', { drop: true });
  await marketplace.door(`DELETE /dev/classes/${session.id}`);
  await phone.push({ title: 'Class cancelled' });
  await expect(gone).toBeVisible();
  await phone.back();

  const [group] = groups.of(world, world.accounts.named('tutor'));
  await app.navigate('GroupDetails', { batchId: group?.id });
  await expect(link('Schedule Class')).toBeVisible();
  if (group) removeGroup(world, group);
  await phone.push({ title: 'Group deleted' });
  await expect(gone).toBeVisible();
  await phone.back();

  const demo = classes.sessions().findLast(({ kind }) => kind === 'DEMO');
  await classes.openClass(demo && Object.assign(demo, { isAccepted: false }));
  await link('Accept Now!').click();
  await page.getByRole('checkbox', { name: /^I will be available/ }).click();
  await page.getByRole('checkbox', { name: /^If I accept/ }).click();
  if (demo) demo.isCancelled = true;
  await button('I Accept').click();
  // The refusal says so, and soon the page too.
  await expect(gone.first()).toBeVisible();
  await phone.back();
  await expect(page.getByTestId('screen-NewClassScheduleEditModal')).toContainText(
    'This is no longer available.',
  );
});

test('without a plan a class cannot be opened to all', async ({ page, marketplace, app }) => {
  const { link, toggle, ...classes } = classesOf(page, marketplace);
  await classes.start(() => marketplace.patchAccount('tutor', { presentTier: null }));
  await classes.openForm();
  await expect(toggle('Allow any student to join')).toBeDisabled();
  await link('Premium Subscription').click();
  // The page of coin packs, which makes way for the plans of whoever has none.
  await expect.poll(async () => (await app.stack()).at(-1)).toBe('UpgradePlanPage');
});
