/*
 * Walks through the profile hub and its pages on a small screen: schools, photo, awards, added
 * classes, password and notification switches. Much of it is about interruptions: a notification
 * takes the user elsewhere, and navigating to the dashboard must either bring unfinished work back
 * or, when all is saved, go straight home. Locators and the helper for a refused request come from
 * `profilePagesOf`, while the marketplace state is both read for results and changed directly to
 * act as another device. Requests are held and released by hand where the moment of the answer
 * matters.
 */
import { profileOf } from '../../marketplace/tables';
import { confirmCrop, pickWith, samplePhoto } from '../harness/files';
import { loginOf } from '../harness/login';
import { profilePagesOf } from '../harness/profile';
import { expect, test } from '../walk';

/**
 * The name has a tag, an apostrophe and an ampersand. Finding it letter for letter on buttons and
 * in suggestions shows that it is treated as plain text on the whole way.
 */
const ODD_NAME = "<b>St. Mary's & Co";

// At this size a control that cannot be scrolled into view fails its click, so the tests here also
// check that the pages remain usable on a small phone.
test.use({ viewport: { width: 320, height: 568 } });

test('schools are added, created and deleted, the photo is deleted, and the hub follows', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  const { button, link, field, text, visit, refusedOnce } = profilePagesOf(page, marketplace);
  const search = page.getByRole('searchbox');
  const saved = async () => (await marketplace.requests('SAVE_SCHOOL_FOR_PROVIDER')).map(({ body }) => body);
  await signedInAs('tutor');
  const world = marketplace.state();
  await app.navigate('ProfileInformationPage');
  expect(await visit(button(/^Phone Number/))).toContain(`${marketplace.url}/provider/editPhoneNumber?`);

  // Up to nine requests are dropped, which also covers repeated tries by the app. `clearNext`
  // below removes the unused ones, or they would swallow the request of 'Try again'.
  await marketplace.next('SCHOOL_LIST', { drop: true, times: 9 });
  await button(/^Schools that.*Green Valley Public School \+1/).click();
  await button('Try again').waitFor();
  await marketplace.clearNext();
  await button('Try again').click();
  // The open bracket would be a syntax error if the search text were used as a regular expression.
  await search.fill('school (');
  await expect(button('Done')).toBeHidden();
  await search.fill('');
  await expect(button('Done')).toBeVisible();

  await search.fill('Mary');
  await button(/Add New School/).click();
  await field('School Full Name').fill(ODD_NAME);
  await button('Add').click();
  await expect(text(/pick its location/)).toBeVisible();
  await button('OK').click();
  await page.getByRole('combobox').fill('Powai');
  await page.getByRole('option').first().click();
  await field('School Website').fill('mary.org');
  // The website is optional, but 'mary.org' keeps the form from being sent, so the field is
  // emptied before Add is pressed.
  await expect(button('Add')).toBeDisabled();
  await field('School Website').fill('');
  await button('Add').click();
  await expect(button(`Delete ${ODD_NAME}`)).toBeVisible();
  await phone.pressNotification({ destination: 'RankingsPage' });
  await expect.poll(async () => (await app.stack()).at(-1)).toBe('RankingsPage');
  await app.navigate('Dashboard');
  await expect.poll(app.stack, 'a school that is added holds nobody up').toHaveLength(1);
  await app.navigate('ProfileInformationPage');
  await button(/^Schools that/).click();
  await search.fill('<b>');
  await expect(page.getByRole('group', { name: 'Suggestions' })).toContainText(ODD_NAME);
  await search.fill('');

  await button(`Delete ${ODD_NAME}`).click();
  // The dialog stays open after the refusal, so Yes can be pressed again directly.
  await refusedOnce('DELETE_SCHOOL', button('Yes'));
  await button('Yes').click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(text(ODD_NAME)).toBeHidden();

  // Each save replaces the server's list, to which another phone adds. The page shows what it has saved itself.
  for (const name of ['Lake View', 'Silver Oak']) {
    // The first list request is answered as usual and the ones after it are dropped, so the Delete
    // button cannot owe its appearance to a later reading of the list.
    await marketplace.next('SCHOOL_LIST', {});
    await marketplace.next('SCHOOL_LIST', { drop: true, times: 9 });
    await search.fill(name);
    await button(new RegExp(`^${name}`)).click();
    await expect(button(new RegExp(`^Delete ${name}`))).toBeVisible();
    await marketplace.clearNext();
    // Plays the other phone, between the two saves of this page.
    if (name === 'Lake View') profileOf(world, world.accounts.named('tutor')).schoolIds.push(3);
  }
  // School 9 is the one created above, and it is gone again in the second save. The third holds 3,
  // which this page never chose: the page must have read the list anew before adding 8, or the
  // other phone's school would be lost.
  expect(await saved()).toEqual([
    { schoolIds: [1, 4, 9] },
    { schoolIds: [1, 4, 2] },
    { schoolIds: [1, 4, 2, 3, 8] },
  ]);
  await button('Done').click();
  // Five schools are stored, 1, 4, 2, 3 and 8, so one is named and four are counted.
  await expect(button(/Green Valley Public School \+4/)).toBeVisible();

  await button(/^Profile Picture/).click();
  await button('Save').click();
  await expect(text('Please select a photo first')).toBeVisible();
  await button('OK').click();
  await link('Change Photo').click();
  await pickWith(button('Select from Library'), samplePhoto());
  await confirmCrop(page);
  // The cropped picture has to be on the page before the notification comes, or there would be no
  // unsaved photo to return to.
  await page.locator('img[src^="blob:"]').waitFor({ state: 'attached' });
  await phone.pressNotification({ destination: 'RankingsPage' });
  await expect.poll(async () => (await app.stack()).at(-1)).toBe('RankingsPage');
  await app.navigate('Dashboard');
  // Drops the new picture only.
  await link('Delete').click();
  await link('Delete').click();
  await refusedOnce('DELETE_PROFILE_PICTURE', button('Yes'));
  // Unlike the question about a school, this one has to be opened again after a refusal.
  await link('Delete').click();
  await button('Yes').click();
  await button(/^Profile Picture\s*Not uploaded/).click();
  await expect(button('Upload New Photo')).toBeVisible();

  await app.navigate('Awards');
  // An array makes the check exact: one such heading and no second one.
  await expect(text(/^July to December/)).toHaveText(['July to December 2023']);
  expect(await visit(link('Download').first())).toMatch(/certificate\?fromMobileApp=true$/);
});

test('each of two added classes is asked about, and then stands in the list', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  const { button, box, heading, text } = profilePagesOf(page, marketplace);
  await signedInAs('tutor');
  await app.navigate('AdditionalClassesyouTeach');
  await button('Add another Class').click();
  const added = ['Mathematics in Class 10 Tuition', 'Science in Class 10 Tuition'];
  for (const name of added) await box(name).click();
  await button('Save Changes').click();
  // Waits until the other page is on top, so that the following navigation starts from there.
  async function interrupt() {
    await phone.pressNotification({ destination: 'RankingsPage' });
    await expect.poll(async () => (await app.stack()).at(-1)).toBe('RankingsPage');
  }
  // Expects the questions for the named class to be open and leaves them with everything filled in
  // but not saved. The detour in the middle proves that a ticked box survives leaving.
  async function answer(name: string) {
    await expect(heading(name)).toBeVisible();
    await box(/^I can teach Live Online/).click();
    await box('CBSE').click();
    await interrupt();
    await app.navigate('Dashboard');
    await expect(box('CBSE')).toBeChecked();
    await page.getByRole('combobox', { name: /total experience/ }).selectOption('4');
  }
  for (const name of added) {
    await answer(name);
    await button('Save').click();
  }
  for (const name of added) await expect(text(name)).toBeVisible();

  await button('Add another Class').click();
  const last = 'Mathematics in Class 12 Tuition';
  await box(last).click();
  // Holds the save of the class itself, so that the notification arrives while it is under way.
  const releaseClass = marketplace.hold('SAVE_NEW_CATEGORY');
  await button('Save Changes').click();
  await interrupt();
  // The wait has to be set up before the release, or a quick answer could pass unnoticed.
  // `finished` then waits for the body as well.
  const classSaved = page.waitForResponse(/selectedTopicId/);
  releaseClass();
  await (await classSaved).finished();
  await app.navigate('Dashboard');
  // The class was saved while the user was away, yet its questions are still due, and this second
  // press leads to them.
  await button('Save Changes').click();
  await expect(heading(last)).toBeVisible();
  await interrupt();
  await app.navigate('Dashboard');
  await answer(last);
  const release = marketplace.hold('SAVE_TOPIC_DETAIL_ON_EACH_STEP');
  await button('Save').click();
  await interrupt();
  const saved = page.waitForResponse(/saveBranchTopicDetail/);
  release();
  await (await saved).finished();
  await app.navigate('Dashboard');
  await expect.poll(app.stack, 'what is saved holds nobody up').toEqual(['DashboardNavigationDrawer']);
});

test('a temporary password is replaced, and a notification switch that failed goes back', async ({
  page,
  app,
  marketplace,
}) => {
  const { button, text, refusedOnce } = profilePagesOf(page, marketplace);
  // Without `exact`, 'New Password' would match 'Confirm New Password' too.
  const password = (name: string) => page.getByLabel(name, { exact: true });
  await loginOf(page).as('temporary');
  await password('New Password').fill('a better one');
  await button('Save Changes').click();
  await expect(text('Please enter the fields')).toBeVisible();
  await password('Confirm New Password').fill('a better');
  await button('Save Changes').click();
  await expect(text('The passwords do not match.')).toBeVisible();
  await password('Confirm New Password').fill('a better one');
  // The password is changed but the app does not learn of it. The second press has to succeed
  // although the new password is already in force.
  await marketplace.next('UPDATEPASSWORD', { drop: 'reply' });
  await button('Save Changes').click();
  await expect(text(/^Unable to reach Brivolo/)).toBeVisible();
  await button('Save Changes').click();
  await expect.poll(() => app.stack()).toEqual(['DashboardNavigationDrawer']);
  expect(await marketplace.account('temporary')).toMatchObject({ password: 'a better one' });

  await app.navigate('NotificationPreferencePage');
  const questions = page.getByRole('switch', { name: 'Q&A' });
  // The switch is pressed and refused, and must then show the stored value again.
  await refusedOnce('UPDATE_NOTIFICATION_PREFERENCE', questions);
  await expect(questions).toBeChecked();
  await text('Q&A').click();
  await expect(questions).not.toBeChecked();
  // Polled, because the switch may move before the answer is in. The untouched `message` shows
  // that one switch does not change another.
  await expect
    .poll(() => marketplace.account('temporary'))
    .toMatchObject({ notifications: { qna: false, message: true } });
});
