/*
 * Plays the work with students end to end: enquiry, list, filters, classes, recordings, groups,
 * archive and chats. The tests look up records in the marketplace state, often change them
 * directly to act as a colleague, parent or other device, and expect the page to follow. Many
 * steps lose an answer after the work was done, or before it, and check that the app finds the
 * result instead of doing it twice. Clock settings and extra data have to be in place before
 * sign-in, and a fault before the press that meets it.
 */
import type { Locator } from '@playwright/test';
import {
  addGroup,
  addSession,
  courseOf,
  courses,
  markAttendance,
  payInstalment,
  removeGroup,
  requestFee,
  type Student,
  sessionsOfStudent,
} from '../../marketplace/tables';
import { startAt } from '../harness/clocks';
import { enquiryPageOf } from '../harness/enquiryPage';
import { studentsOf } from '../harness/students';
import { expect, test } from '../walk';

/**
 * A proper answer whose body refuses. The app has to show the message and leave things as they
 * were, so that the same button can be pressed again.
 */
const REFUSAL = { body: { success: false, message: 'Not just now.' } };
/**
 * Months count from 0, so this is 3 March 2027, nine o'clock in the local time of the test
 * process.
 */
const MORNING = new Date(2027, 2, 3, 9).getTime();
const MINUTE = 60_000;

test("one student's life, from the enquiry to the archive and back", async ({
  page,
  marketplace,
  signedInAs,
  app,
  phone,
}) => {
  // The marketplace and the browser get the same moment, and both before sign-in. Otherwise
  // classes would be past for one side and upcoming for the other.
  await marketplace.world('default', MORNING);
  await page.clock.install({ time: MORNING });
  await signedInAs('tutor');
  // The helpers used most get names of their own; the rest, such as `open`, `choose` and `find`,
  // stay together in `students`.
  const { button, link, tab, text, heading, card, ...students } = studentsOf(page, marketplace);
  const enquiry = enquiryPageOf(page);
  await students.showList();
  await expect(heading('22 Students')).toBeVisible();

  await tab(/^Enquiries/).click();
  await enquiry.open('CONTACTED', 5010);
  await enquiry.choose('Convert to Student');
  await page.getByRole('combobox', { name: 'How are you charging?' }).selectOption({ label: 'Course' });
  await page.getByRole('textbox', { name: 'Total Hours' }).fill('20');
  await page.getByRole('textbox', { name: 'Course Fee' }).fill('12500');
  await button('Convert').click();
  await expect(text('No Classes scheduled yet')).toBeVisible();
  // Looked up only now, because the student comes into being with the conversion. The record is
  // kept and changed directly later on.
  const student = students.find(({ enquiry }) => enquiry?.enqId === 5010);
  await button('Back').click();
  await students.showList();
  await expect(heading('23 Students')).toBeVisible();
  await expect(card(student)).toContainText('0 hour completed- No Payment');

  await students.choose('Edit', card(student));
  await expect(button('SAVE')).toBeVisible();
  // The form for this student offers no field for the phone number at all.
  await expect(page.getByRole('textbox', { name: "Student's Phone" })).toHaveCount(0);
  await button('Group').click();
  await button('Add Group').click();
  await page.getByPlaceholder('Enter a Group Name').fill('Maths & Physics');
  await button('Add Group').click();
  // A colleague has changed what is not changed here.
  Object.assign(student, { classLocation: 'STUDENT_HOME' });
  // Save is pressed three times: refused, carried out with the answer lost, and repeated. The last
  // press has to go through although the change is already stored.
  await marketplace.next('SAVE_EDIT_STUDENT_INFO', REFUSAL);
  await button('SAVE').click();
  await expect(text('Not just now.')).toBeVisible();
  await marketplace.next('SAVE_EDIT_STUDENT_INFO', { drop: 'reply' });
  await button('SAVE').click();
  await expect(text(/^Unable to reach Brivolo/)).toBeVisible();
  await button('SAVE').click();
  await expect(card(student)).toContainText('Maths & Physics');
  // The form was opened before the colleague's change. Sending every field back would have
  // overwritten the location with the old value.
  expect(student).toMatchObject({ classLocation: 'STUDENT_HOME' });

  const world = marketplace.state();
  // The fee is asked for and paid in the state itself, without the app. Its 8 hours are the total
  // that the progress figures below refer to.
  payInstalment(
    world,
    world.accounts.named('tutor'),
    requestFee(world, student, { pricing: 'PER_HOUR', hours: 8, amount: 4000 }),
    MORNING,
  );
  await students.open(student);
  await expect(text('0 of 8 hours completed')).toBeVisible();
  await button('Schedule a Class').click();
  await button('Save').click();
  // The top screen turns into the edit form once the class is saved; going back earlier could
  // leave before that.
  await expect.poll(async () => (await app.stack()).at(-1)).toBe('NewClassScheduleEditModal');
  await phone.back();
  await expect(tab('Upcoming, 1')).toBeVisible();
  await expect(text('Ongoing')).toBeVisible();

  // Attendance is marked behind the app's back, so the tabs can show it only by loading again when
  // they are opened.
  for (const session of sessionsOfStudent(world, student)) markAttendance(world, session, [student.id]);
  await tab('Past').click();
  await expect(text('1 Hour - Paid')).toBeVisible();
  // The label still has the old count when it is pressed, and loses it after the reload, because
  // no class is left to come.
  await tab('Upcoming, 1').click();
  await expect(tab('Upcoming')).toBeVisible();
  await tab('Info').click();
  await expect(link('View Enquiry')).toBeVisible();
  await tab('Schedule').click();
  // One of 8 hours is 12.5 percent, shown as 13.
  await expect(page.getByRole('img', { name: '13% completed' })).toBeVisible();
  // The student's page is open already. Navigating to it again must switch the tab, not stack a
  // second copy, which is why one Back leads home.
  await app.navigate('LiveStudentView', {
    enquiryItem: { attendeeId: student.id },
    initialRoute: 'INFO_STUDENT',
  });
  await expect(tab('Info')).toHaveAttribute('aria-selected', 'true');
  await button('Back').click();
  await expect(card(student)).toContainText('1 of 8 hours completed');
  expect(await app.stack()).toHaveLength(1);

  await students.open(student);
  // This refusal has a message of its own, which must reach the user in place of a general one.
  // The second try is answered normally.
  await marketplace.next('ARCHIVE_ATTENDEE', {
    body: { success: false, message: 'This student cannot be moved.' },
  });
  await students.choose('Archive');
  await button('YES').click();
  await expect(text('This student cannot be moved.')).toBeVisible();
  await students.choose('Archive');
  await button('YES').click();
  await expect(heading('22 Students')).toBeVisible();
  await expect(card(student)).toHaveCount(0);

  await button('Filter').click();
  await page.getByRole('radio', { name: 'Archived Students' }).click();
  await button('Apply Filters').click();
  // Three with this student, so two once the student is restored. The row has to leave even though
  // the answer to that is lost.
  await expect(heading('3 Students')).toBeVisible();
  await marketplace.next('RESTORE_ARCHIVE_ATTENDEE', { drop: 'reply' });
  await students.choose('Unarchive', card(student));
  await expect(heading('2 Students')).toBeVisible();
  await button('Filter, 1 chosen').click();
  await link('Reset').click();
  // Back to the count from before the archiving, with the group kept.
  await expect(heading('23 Students')).toBeVisible();
  await expect(card(student)).toContainText('Maths & Physics');

  await students.choose('Edit', card(student));
  await button(/^Group, /).click();
  await button('No Group').click();
  // Leaving a group is a request of its own, and its refusal must keep the form open for another
  // try.
  await marketplace.next('REMOVE_STUDENTS_FROM_GROUP', REFUSAL);
  await button('SAVE').click();
  await expect(text('Not just now.')).toBeVisible();
  await button('SAVE').click();
  await expect(card(student)).toBeVisible();
  await expect(card(student)).not.toContainText('Maths & Physics');
});

test('a filter outlasts a restart until it is cleared, and only the last search counts', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('tutor');
  const { button, link, tab, text, heading, ...students } = studentsOf(page, marketplace);
  await students.showList();
  await button('Filter').click();
  await tab('Batches').click();
  await page.getByRole('checkbox', { name: /Weekend Speakers/ }).click();
  // Going back without applying must discard the tick. If it survived, the next Apply would filter
  // by both groups instead of the Board Exam Batch alone.
  await button('Back').click();
  await button('Filter').click();
  await tab('Batches').click();
  await page.getByRole('checkbox', { name: /Board Exam Batch.*3 Students/ }).click();
  await button('Apply Filters').click();
  await expect(heading('3 Students')).toBeVisible();

  // Empties the log, so that the loop below sees nothing but requests made after the restart.
  await marketplace.clearRequests();
  await page.reload();
  await students.showList();
  await expect(heading('3 Students')).toBeVisible();
  const requested = async () => (await marketplace.requests('STUDENT_LIST')).map(({ body }) => body);
  // Holds for the very first request too: the stored filter has to be read before the list is
  // asked for.
  for (const body of await requested()) expect(body?.filter).toMatchObject({ batchIds: [65001] });

  // The answer for 'a' waits while 'nobody' is searched and answered, so the older search ends
  // last.
  const release = marketplace.hold('STUDENT_LIST');
  await students.search('a');
  // Typing on before this request is out would let the hold catch the wrong search.
  await expect.poll(requested).toContainEqual(expect.objectContaining({ searchText: 'a' }));
  await page.getByPlaceholder('Search within applied filters').fill('nobody');
  await expect(text('No Students.')).toBeVisible();
  release();
  await link('Clear Filters').click();
  await expect(heading('22 Students')).toBeVisible();
  // The list grows while it is scrolled, so the last row has to be looked up again on each try.
  // With 22 students, an offset of 20 asks for the remaining two.
  await expect(async () => {
    await page
      .getByTestId(/^student-/)
      .last()
      .scrollIntoViewIfNeeded();
    expect(await requested()).toContainEqual(expect.objectContaining({ OFFSET: 20 }));
  }).toPass();
  // Clearing has to be remembered as well, or the old filter would return with the restart.
  await page.reload();
  await students.showList();
  await expect(heading('22 Students')).toBeVisible();

  // The filter names a group that is deleted next. It must go with the group, or the list would
  // stay empty or narrowed with no way to see why.
  await button('Filter').click();
  await tab('Batches').click();
  await page.getByRole('checkbox', { name: /Weekend Speakers/ }).click();
  await button('Apply Filters').click();
  await expect(heading('2 Students')).toBeVisible();
  await tab('Groups').click();
  await link(/^Weekend Speakers/).click();
  await students.choose('Delete Group');
  await button('Yes, Delete').click();
  await tab('Students').first().click();
  await expect(heading('22 Students')).toBeVisible();
});

test("a card's marks: reminder, declined request and invitation", async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('institute');
  const { button, link, text, card, ...students } = studentsOf(page, marketplace, 'institute');
  // The state decides once which student is meant. The card then stays with that student, even
  // after the mark on it has changed.
  const invited = card(students.find(({ hasJoined }) => !hasJoined));
  const waiting = card(students.find(({ confirmation }) => confirmation === 'WAITING'));
  const declined = card(students.find(({ confirmation }) => confirmation === 'DECLINED'));
  await students.showList();

  await button('Invitation pending', invited).click();
  await button('Resend Invitation', page.getByRole('dialog')).click();
  await expect(text('Invitation Sent')).toBeVisible();
  await button('Close').click();
  // After the first invitation the same card offers to send another, this time without the way
  // through 'Invitation pending'.
  await button('Resend Invitation', invited).click();
  await text(/\/join\/\d+/).click();
  await button('Close').click();

  await button('Waiting for confirmation', waiting).click();
  // The second click of the pair must not send a second reminder, which the request log confirms.
  await button('Send SMS Reminder').dblclick();
  await expect(text('1 Reminder sent')).toBeVisible();
  expect(await marketplace.requests('SEND_HIRED_REMAINDER')).toHaveLength(1);
  await button('Close').click();

  await button('Request declined', declined).click();
  await link('Click here').click();
  await button('Okay').click();
  // The card found as declined now shows the waiting mark: the request was made again for the same
  // student.
  await expect(button('Waiting for confirmation', declined)).toBeVisible();
});

test('a class is cancelled, or launched once its time has come; content is locked and titled', async ({
  page,
  marketplace,
  signedInAs,
  app,
  phone,
}) => {
  const wait = await startAt(page, marketplace, MORNING);
  await signedInAs('tutor');
  const { button, link, tab, text, ...students } = studentsOf(page, marketplace);
  const student = students.find(({ rollNumber }) => rollNumber === 'X-01');
  // Creates the class through a development route and returns the locator of its card. `startsIn`
  // is in milliseconds from now.
  const schedule = async (startsIn: number) => {
    const fields = { account: 'tutor', studentIds: [student.id], startsIn };
    return page.getByTestId(
      `class-${(await marketplace.door<{ id: number }>('POST /dev/classes', fields)).id}`,
    );
  };
  // One class is near enough to be launched later in the test, the other is there to be cancelled.
  const [soon, later] = [await schedule(40 * MINUTE), await schedule(180 * MINUTE)];
  await app.navigate('LiveStudentView', { enquiryItem: { attendeeId: student.id } });

  await link('Cancel', later).click();
  // Cancelling travels as a rescheduling request. After the refusal the question is still open and
  // the class still listed.
  await marketplace.next('RESCHEDULE_CLASS', REFUSAL);
  await button('Yes, Cancel').click();
  await expect(text('Not just now.')).toBeVisible();
  await expect(later).toHaveCount(1);
  await button('Yes, Cancel').click();
  await expect(later).toHaveCount(0);

  await tab('Content').click();
  await link('Lock all').click();
  // The two numbers always add up to the ten items, so unlocking one gives 1 and 9.
  await expect(text('0 Unlocked | 10 Locked')).toBeVisible();
  await button('Unlock Introduction').click();
  await expect(text('1 Unlocked | 9 Locked')).toBeVisible();
  await button('Lock recording').first().click();
  await expect(button('Unlock recording')).toHaveCount(1);
  await button('Click to add Title').first().click();
  // `&`, `#`, `%` and `+` all have a meaning in an address or form body, so the title returns
  // intact only if it is encoded properly.
  await page.getByPlaceholder('Enter Class Title').fill('Q&A #2: 100% + more');
  await button('Save').click();
  await expect(button('Q&A #2: 100% + more')).toBeVisible();

  await tab('Schedule').click();
  await expect(link('Edit', soon)).toBeVisible();
  // The class starts in 40 minutes. After 30 of them, 10 are left and Launch is offered in place
  // of waiting.
  await wait(30 * MINUTE);
  const isLaunching = () => expect.poll(() => app.stack()).toContain('ZoomClassLauncher');
  await button('Launch Class', soon).click();
  await isLaunching();
  await wait(MINUTE);
  await phone.back();
  await button('Launch Class', soon).click();
  await isLaunching();
  // 30, 1 and 80 minutes make 111, which is 71 after the start. Going back must then show a list
  // without the class.
  await wait(80 * MINUTE);
  await phone.back();
  await expect(soon).toHaveCount(0);
});

test('a title that is typed for a recording outlasts a long way through the others', async ({
  page,
  marketplace,
  signedInAs,
  app,
}) => {
  const { button, tab, find } = studentsOf(page, marketplace);
  const student = find(({ rollNumber }) => rollNumber === 'X-01');
  const world = marketplace.state();
  // Comparing with `false` also passes over sessions that have no recording, where the value is
  // undefined.
  const held = sessionsOfStudent(world, student).find(({ recording }) => recording?.isDeleted === false);
  if (!held) throw new Error('No recording is seeded');
  // Enough copies for rows far out of view to be taken off the page. They have to exist before the
  // app loads the list.
  for (let place = 0; place < 150; place++) addSession(world, student, { ...held, title: `Lesson ${place}` });
  await signedInAs('tutor');
  await app.navigate('LiveStudentView', { enquiryItem: { attendeeId: student.id } });
  await tab('Content').click();

  const title = page.getByPlaceholder('Enter Class Title');
  // A positive `way` scrolls down and a negative one up. The short timeout with no pause between
  // tries makes many quick wheel steps instead of one long wait at each stop.
  async function edit(lesson: string, way: number) {
    await expect(async () => {
      await page.mouse.wheel(0, way);
      await expect(button(lesson)).toBeInViewport({ timeout: 50 });
    }).toPass({ intervals: [0] });
    await button(lesson).click();
  }
  await expect(button('Lock recording').first()).toBeAttached();
  // The wheel acts on whatever lies under the pointer, so it has to rest on the list first.
  await page.mouse.move(200, 500);
  await edit('Lesson 130', 600);
  // Typed and closed without saving; this is the draft that must last.
  await title.fill('Fractions, part 1');
  await button('Close').click();
  await edit('Lesson 2', 600);
  await button('Close').click();
  // Proves that the row has really left the page. A draft kept inside the row would be lost at
  // this point.
  await expect(button('Lesson 130')).toHaveCount(0);
  await edit('Lesson 130', -600);
  await expect(title).toHaveValue('Fractions, part 1');
});

test('a group is made, filled, emptied, renamed and deleted', async ({
  page,
  marketplace,
  signedInAs,
  app,
  phone,
}) => {
  await signedInAs('tutor');
  const { button, link, tab, text, heading, ...students } = studentsOf(page, marketplace);
  const world = marketplace.state();
  // Skips the first course and takes the second, which serves for a group of the same name.
  const [, otherCourse] = courses.of(world, world.accounts.named('tutor'));
  if (!otherCourse) throw new Error('No second course is seeded');
  // The lost answer must not be looked for in this one.
  const namesake = addGroup(world, otherCourse, { name: 'Maths & Physics', courseId: otherCourse.id });
  const boxes = page.getByRole('checkbox');
  await students.showList();
  await tab('Groups').click();
  await button('Add').click();
  await page.getByRole('combobox', { name: 'Course' }).selectOption({ index: 1 });
  // This name is taken already, so the first attempt to create the group is turned down and the
  // name has to be changed.
  await page.getByPlaceholder('Enter Group Name').fill('Board Exam Batch');
  await button('Next').click();
  await boxes.nth(0).click();
  await boxes.nth(1).click();
  await page.getByRole('searchbox').fill('nobody');
  // The search hides all rows, but the two chosen students stay chosen and can still be removed.
  await expect(boxes).toHaveCount(0);
  await expect(button(/^Remove /)).toHaveCount(2);
  await button('Add Group').click();
  await page.getByRole('textbox', { name: 'Group Name' }).fill('Maths & Physics');
  // The group is made, its answer is lost, and the list in which it could be found is dropped too.
  // The app has to admit that it does not know.
  await marketplace.next('CREATE_GROUP', { drop: 'reply' });
  await marketplace.next('GET_ALL_GROUPS', { drop: true });
  await button('Add Group').click();
  await expect(text(/^Unable to reach Brivolo/)).toBeVisible();
  await button('Add Group').dblclick();
  await expect(heading('2 Students')).toBeVisible();
  // One request for the taken name and one whose answer was lost. The double click added none,
  // because the group was found in the list by then.
  expect(await marketplace.requests('CREATE_GROUP')).toHaveLength(2);
  // Without the home screen, one page is left: the form is gone and the double click did not open
  // the group twice.
  expect((await app.stack()).slice(1)).toEqual(['GroupDetails']);
  // It would otherwise be counted among the groups and found by the search further down.
  removeGroup(world, namesake);

  await link('Add student').click();
  await boxes.first().click();
  await button('Add Student').click();
  await expect(heading('3 Students')).toBeVisible();

  await students.choose('Remove Student');
  await boxes.nth(0).click();
  // Closing has to forget the tick. That is why Remove is disabled when the choice is opened
  // again.
  await button('Close').click();
  await students.choose('Remove Student');
  await expect(button('Remove')).toBeDisabled();
  await boxes.nth(1).click();
  // The removal took place though nobody said so, and the count must still fall from 3 to 2.
  await marketplace.next('REMOVE_STUDENTS_FROM_GROUP', { drop: 'reply' });
  await button('Remove').click();
  await expect(heading('2 Students')).toBeVisible();

  await students.choose('Rename Group');
  // The taken name is refused with a reason and the field stays open for another one.
  await page.getByRole('textbox', { name: 'Group name' }).fill('Board Exam Batch');
  await button('Save').click();
  await expect(text('A group with this name already exists.')).toBeVisible();
  await page.getByRole('textbox', { name: 'Group name' }).fill('Maths & Physics 2');
  await button('Save').click();
  await expect(heading('Maths & Physics 2')).toBeVisible();
  // A name that was saved keeps nobody from home.
  await phone.pressNotification({ destination: 'RankingsPage' });
  await expect.poll(async () => (await app.stack()).at(-1)).toBe('RankingsPage');
  await app.navigate('Dashboard');
  await expect.poll(app.stack).toHaveLength(1);

  await expect(heading('3 Groups')).toBeVisible();
  // A piece from the middle of the name, with the ampersand in it, has to be enough to find the
  // group.
  await students.search('s & P');
  await expect(heading('1 Group')).toBeVisible();
  await link(/^Maths & Physics 2/).click();
  await students.choose('Delete Group');
  await marketplace.next('DELETE_GROUP', { drop: 'reply' });
  await button('Yes, Delete').click();
  // Two other groups still exist; the search alone comes up empty, so the text for having no
  // groups at all would be wrong here.
  await expect(heading('0 Group')).toBeVisible();
  await expect(text('No Groups Created')).toHaveCount(0);
});

test('a new student is in the list at once, can be called, and not written to yet', async ({
  page,
  marketplace,
  signedInAs,
  app,
  phone,
}) => {
  // Of a tutor without students.
  await marketplace.next('STUDENT_LIST', { body: { data: { dataList: null, total: 0 } } });
  await signedInAs('tutor');
  const { button, tab, text, heading, card, ...students } = studentsOf(page, marketplace);
  const input = (name: string) => page.getByRole('textbox', { name, exact: true });
  // Fills in everything but the course and does not send the form, so that the caller can
  // interrupt it first.
  async function fillForm(name: string, number: string) {
    await button('Add').click();
    await input("Student's Name").fill(name);
    await input("Student's Phone").fill(number);
    await input("Student's Email").fill(`${number}@mail.example`);
    await page.getByRole('radio', { name: 'Online' }).click();
    await input('Number of Classes').fill('8');
    await input('Monthly Fee').fill('2500');
  }
  await students.showList();
  await fillForm('Meera Pillai', '9876501234');
  await phone.pressNotification({ destination: 'RankingsPage' });
  await expect(input('Monthly Fee')).toBeHidden();
  await phone.back();
  // A longer detour than a notification: it passes through a purchase and ends at the dashboard.
  // The buttons have to be pressed in this order.
  async function buyCoins() {
    await phone.pressNotification({ messageType: 'BUY_COINS' });
    for (const name of ['Select 250 coins', 'Pay Now', 'Pay', 'Continue to Dashboard'])
      await button(name).click();
  }
  await buyCoins();
  // Nothing is filled in again here. The entries have to have outlasted both the notification and
  // the purchase.
  await button('Course').click();
  await button('Spoken English').click();
  // A sister of hers is there already, and the first try is lost before it is saved.
  const isThere = (student: Student) =>
    !student.isArchived && courseOf(marketplace.state(), student).name === 'Spoken English';
  // The sister has the same phone number and a name that begins with the new student's. A loose
  // comparison would take her for the one whose answer was lost.
  Object.assign(students.find(isThere).person, { name: 'Meera Pillai Rao', phone: '9876501234' });
  await marketplace.next('SAVE_NEW_STUDENT', { drop: true });
  await button('Add Student', page.getByRole('dialog')).click();
  await expect(text(/^Unable to reach Brivolo/)).toBeVisible();
  // The first try never arrived and may be repeated. This one is stored, so the app has to
  // recognise the new student in the list and go on as if it had been told.
  await marketplace.next('SAVE_NEW_STUDENT', { drop: 'reply' });
  await button('Add Student', page.getByRole('dialog')).click();
  await expect(heading('Student Invited Successfully!')).toBeVisible();
  // The student's page lies beneath the confirmation, so one Back leads there and not to the form.
  expect((await app.stack()).slice(1)).toEqual(['LiveStudentView', 'StudentAddedScreen']);
  await phone.back();
  await button('Message Meera Pillai').click();
  await expect(text('Student has not yet joined the course.')).toBeVisible();
  await button('Close').click();
  await button('Back').click();

  await expect(heading('23 Students')).toBeVisible();
  // Compares the full name, so that the sister is not the one found.
  const meera = students.find(({ person }) => person.name === 'Meera Pillai');
  await button('Call', card(meera)).click();
  await expect.poll(async () => JSON.stringify(await phone.log())).toContain('9876501234');

  // The answer comes while the provider is busy elsewhere.
  await fillForm('Ravi Pillai', '9876501235');
  await button('Course').click();
  await button('Spoken English').click();
  const answer = marketplace.hold('SAVE_NEW_STUDENT');
  await button('Add Student', page.getByRole('dialog')).click();
  await phone.pressNotification({ destination: 'RankingsPage' });
  await expect(heading('Your Ranking')).toBeVisible();
  // Set up before the release, so that the answer cannot slip by unseen.
  const answered = page.waitForResponse(/saveCourseStudent/);
  answer();
  await (await answered).finished();
  await expect(input('Monthly Fee')).toHaveCount(0);
  // The late answer must not pull the user away from the page being read, and the finished form
  // must not come back.
  expect((await app.stack()).slice(1)).toEqual(['RankingsPage']);
  await phone.back();
  await expect(heading('24 Students')).toBeVisible();

  // Unlike a form, a search is nothing to come back to.
  await students.search('Pillai');
  // After the purchase the app ends at the enquiries. The filled form earlier was shown again at
  // this point; an open search is not.
  await buyCoins();
  await expect(page.getByRole('tab', { name: 'Enquiries', selected: true })).toBeVisible();
  await students.showList();
  await tab('Groups').click();
  await students.link(/^Weekend Speakers/).click();
  await students.link('Schedule Class').click();
  await expect(button('Save')).toBeVisible();
  await expect(text('Weekend Speakers')).toBeVisible();
  // The search in the student list must not follow into the class form either.
  await expect(page.getByRole('searchbox')).toHaveCount(0);
});

test('the archive page drops a student who is brought back', async ({
  page,
  marketplace,
  signedInAs,
  app,
}) => {
  await signedInAs('tutor');
  const { button, text, choose, all } = studentsOf(page, marketplace);
  await app.navigate('ArchivedStudentListPage');
  // The first one is back, though the answer does not say so.
  await marketplace.next('RESTORE_ARCHIVE_ATTENDEE', { drop: 'reply', status: 504 });
  // The students are chosen once, before the first is restored, so the loop does not shift as
  // their state changes.
  for (const { id } of all().filter(({ isArchived }) => isArchived)) {
    await choose('Unarchive', page.getByTestId(`archived-${id}`));
    await button('YES').click();
    await expect(page.getByTestId(`archived-${id}`)).toHaveCount(0);
  }
  await expect(text('No Archived Students.')).toBeVisible();
});

test('a press reaches nobody but the student it was meant for, though others leave the list meanwhile', async ({
  page,
  marketplace,
  signedInAs,
  app,
  phone,
}) => {
  await signedInAs('tutor');
  const { button, card, all, ...students } = studentsOf(page, marketplace);
  // Two students who are in the list: one who leaves it, and one whose menu is in use meanwhile.
  const [moved, archived] = all().filter(({ isArchived }) => !isArchived);
  if (!moved || !archived) throw new Error('No such students are seeded');
  // Flips the archive mark while the menu of the row is open, which removes the row from whichever
  // of the two lists is shown. The push makes the page load again, and an orphaned menu must close
  // with its row.
  const leaveWithOpenMenu = async (row: Locator) => {
    await button('More options', row).click();
    moved.isArchived = !moved.isArchived;
    await phone.push({ title: 'News' });
    await expect(row).toHaveCount(0);
    await expect(page.getByRole('menu')).toHaveCount(0);
  };
  await students.showList();
  await leaveWithOpenMenu(card(moved));

  // The menu of one further down moves with its row.
  moved.isArchived = false;
  await phone.push({ title: 'News' });
  await expect(card(moved)).toBeVisible();
  await button('More options', card(archived)).click();
  const topOf = async (what: Locator) => (await what.boundingBox())?.y ?? Number.NaN;
  const gap = async () => Math.round((await topOf(page.getByRole('menu'))) - (await topOf(card(archived))));
  // A trial click presses nothing but waits until the item is visible and no longer moving, so the
  // distance is measured at rest.
  await page.getByRole('menuitem', { name: 'Archive' }).click({ trial: true });
  const usualGap = await gap();
  // With the row above gone, the lower one moves up, and its menu has to keep the same distance to
  // it.
  moved.isArchived = true;
  await phone.push({ title: 'News' });
  // Looks every 20 milliseconds, so that the tap below follows closely on the move.
  const soon = { intervals: [20] };
  await expect.poll(() => card(moved).count(), soon).toBe(0);
  await expect.poll(gap, soon).toBe(usualGap);
  // A press on what has just moved may do nothing yet, but closes nothing.
  const { x = 0, y = 0 } = (await page.getByRole('menuitem', { name: 'Archive' }).boundingBox()) ?? {};
  // A tap at fixed coordinates goes off at once, whereas a click on a locator would first wait for
  // the item to settle.
  await page.touchscreen.tap(x + 20, y + 20);
  await page.waitForTimeout(100);
  // Either outcome is right: the press was ignored and the menu is still open, or it counted and
  // the question is there. Back then closes whichever it is.
  await expect(page.getByRole('menu').or(button('YES'))).toBeVisible();
  await phone.back();

  // While the new list is held back, the row can disappear only by the app's own doing.
  const release = marketplace.hold('STUDENT_LIST');
  await students.choose('Archive', card(archived));
  await button('YES').click();
  await expect(card(archived)).toHaveCount(0);
  release();

  // Puts everybody into the archive, so that the same check can run there with the mark flipped
  // the other way.
  for (const student of all()) student.isArchived = true;
  await app.navigate('ArchivedStudentListPage');
  await leaveWithOpenMenu(page.getByTestId(`archived-${moved.id}`));
});

test('a student who joins while their page is open is not invited again', async ({
  app,
  phone,
  page,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('tutor');
  const { button, link, text, ...students } = studentsOf(page, marketplace);
  const student = students.find(({ hasJoined }) => !hasJoined);
  await students.showList();
  await students.open(student);
  await button(`Message ${student.person.name}`).click();
  await expect(text('Student has not yet joined the course.')).toBeVisible();
  await button('Close').click();
  // Changed after the page was loaded, so the page still believes that an invitation is due.
  student.hasJoined = true;
  await app.navigate('SettingsPage');
  // Set up before going back, which is what makes the student's page load again.
  const reloaded = page.waitForResponse(/attendeeDetail/);
  await phone.back();
  await (await reloaded).finished();
  await link('Schedule Class').click();
  // Straight to the class form: with the old data the press would have led to the invitation
  // instead.
  await expect.poll(async () => (await app.stack()).at(-1)).toBe('NewClassScheduleModal');
});

test('the chat with a parent leads to the child who is meant, and a search for messages finds each', async ({
  app,
  phone,
  page,
  marketplace,
  signedInAs,
}) => {
  await marketplace.world('default', MORNING);
  await page.clock.install({ time: MORNING });
  await signedInAs('tutor');
  const { button, heading, link, text, ...students } = studentsOf(page, marketplace);
  // Two children of one parent. The cast is needed because `map` gives an array of unknown length.
  const [sister, brother] = ['Fatima', 'Tarun'].map((name) =>
    students.find(({ person }) => person.name === `${name} Fernandes`),
  ) as [Student, Student];
  const { seekerMemberId } = sister.person;
  // Both children share the parent's member id, so this one message belongs to the chat of either.
  await marketplace.door(`POST /dev/chats/${seekerMemberId}/write`, { messageInfo: 'Is Monday free?' });
  await students.showList();
  await students.search('Fernandes');
  await students.open(sister);
  await button('Message Fatima Fernandes').click();
  await expect(text('Is Monday free?')).toBeVisible();
  // The next notification about him gives no more than his name.
  for (const enquiryItem of [{ attendeeId: brother.id, name: sister.person.name }, undefined]) {
    // The first round gives the brother's id together with the sister's name, so the id has to
    // win. The second gives no student at all, and the brother must still be remembered.
    await phone.pressNotification({
      destination: 'CONTACTED_CHAT_BOX',
      customData: JSON.stringify({ seekerMemberId, headerTitle: 'Tarun', enquiryItem }),
    });
    await expect(heading('Tarun')).toBeVisible();
  }
  await heading('Tarun').click();
  // Pages opened earlier may still be in the document, so the last match is the one on top.
  await link('Schedule Class').last().click();
  await button('Save').click();
  await expect(heading('Class Scheduled')).toBeVisible();
  const classes = [sister, brother].map((child) => sessionsOfStudent(marketplace.state(), child).length);
  // No class for the sister and one for the brother: the chat led to the right child.
  expect(classes).toEqual([0, 1]);

  await phone.back();
  await button('Message Tarun Fernandes').click();
  await heading('Tarun Fernandes').click();
  const studentPage = page.getByTestId('screen-LiveStudentView').last();
  await expect(studentPage.getByRole('heading', { name: 'Tarun Fernandes' })).toBeVisible();

  await app.navigate('NewMessageList');
  await students.search('Fernandes');
  const threads = page.getByTestId('screen-NewMessageList').getByTestId('thread');
  // Exactly two threads in this order, one for each child, although they share a parent.
  await expect(threads).toHaveText([/Fatima Fernandes/, /Tarun Fernandes/]);

  await phone.share([{ text: 'Revise chapter 4' }]);
  const sharing = page.getByTestId('screen-ShareContentScreen');
  // Everything in this part is looked up inside the sharing screen, because the message list
  // underneath has a search of its own.
  await button('Search', sharing).click();
  await sharing.getByRole('searchbox').fill('Tarun');
  await sharing.getByRole('checkbox', { name: 'Tarun Fernandes' }).click();
  await button('Send', sharing).click();
  await expect(page.getByTestId('screen-NewMessageScreen').last()).toContainText('Tarun Fernandes');

  // With the messages held back, the app cannot tell which student the chat belongs to.
  const release = marketplace.hold('GET_TUTOR_MESSAGES');
  const other = { seekerMemberId: students.all()[0]?.person.seekerMemberId, headerTitle: 'Somebody else' };
  await phone.pressNotification({ destination: 'CONTACTED_CHAT_BOX', customData: JSON.stringify(other) });
  await heading('Somebody else').click();
  // The press on the heading must do nothing for now instead of opening the page of a guessed
  // student.
  expect((await app.stack()).at(-1), 'nobody knows yet whose page it is').toBe('NewMessageScreen');
  release();
});
