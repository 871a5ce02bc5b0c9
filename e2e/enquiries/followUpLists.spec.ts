import { inboxOf, listRequests } from '../harness/inbox';
import { seeded } from '../harness/transactionPage';
import { expect, test } from '../walk';

test('a reminder is set, changed and cancelled from a row; a failure puts the bell back', async ({
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  const now = new Date(2031, 2, 4, 9);
  await marketplace.world('default', now.getTime());
  // The phone is abroad.
  await marketplace.patchAccount('tutor', { timeZone: 'Asia/Kathmandu' });
  await page.clock.setSystemTime(now);
  await signedInAs('tutor');
  const inbox = inboxOf(page);
  const enquiry = () => seeded(marketplace, 'tutor', 'contacted');
  const { enqId } = enquiry();
  const bell = (name: string, list = 'ALL') => inbox.row(enqId, list).getByRole('button', { name });
  const save = page.getByRole('button', { name: 'Save' });

  await bell('Set reminder').click();
  await page.getByLabel('at time:').fill('16:30');
  const fail = marketplace.hold('SAVE_REMINDER', { drop: true });
  await save.click();
  await bell('See reminder').waitFor();
  fail();
  await bell('Set reminder').click();
  await save.click();
  await expect.poll(() => enquiry().reminderAt).toBe(new Date(2031, 2, 5, 16, 30).getTime());

  await inbox.showTab('Starred');
  await bell('See reminder', 'STARRED').click();
  await expect(page.getByRole('timer')).toHaveAccessibleName(/^1 Days 7 Hours/);
  await page.getByRole('link', { name: 'Change Reminder' }).click();
  await page.getByLabel('Send Reminder on:').fill('2031-03-25');
  await save.click();
  await expect.poll(() => enquiry().reminderAt).toBe(new Date(2031, 2, 25, 16, 30).getTime());

  await inbox.showTab('All');
  await bell('See reminder').click();
  await expect(page.getByRole('timer')).toHaveAccessibleName(/^21 Days/);
  enquiry().reminderAt = new Date(2031, 2, 14, 16, 30).getTime();
  await phone.push({ title: 'Changed by a colleague' });
  await expect(page.getByRole('timer')).toHaveAccessibleName(/^10 Days/);
  await page.getByRole('link', { name: 'Cancel this Reminder' }).click();
  await expect(bell('Set reminder')).toBeVisible();
  await inbox.showTab('Starred');
  await expect(inbox.row(enqId, 'STARRED')).toHaveCount(0);
});

test('demos by their state; a late list never shows under another sub-tab', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('partner');
  const inbox = inboxOf(page);
  const show = (name: string) =>
    page.getByRole('tablist', { name: 'Demos' }).getByRole('tab', { name }).click();
  await inbox.showTab('Demos');
  await expect(inbox.list('DEMO_SCHEDULED')).toContainText(/Training Mode.*3 conseutive.*Scheduled on/);

  await expect.poll(() => listRequests(marketplace, 'STARRED')).not.toEqual([]);
  const release = marketplace.hold('GET_ENQUIRY_DETAILS_LIST');
  await show('Absent');
  await expect.poll(() => listRequests(marketplace, 'DEMO_ABSENT')).toHaveLength(1);
  await show('Attended');
  await expect(inbox.list('DEMO_ATTENDED')).toContainText(/not yet sent a Payment Request.*Attended on/);
  release();
  await show('Payments');
  await expect(inbox.list('PAYMENT_REQUESTED')).toContainText('Payment requested on');
  await expect(page.getByText(/^Absent on/).filter({ visible: true })).toHaveCount(0);

  await marketplace.patchAccount('partner', { isUnderTrainingMode: false });
  await show('Attended');
  await expect(inbox.list('DEMO_ATTENDED')).toContainText('Attended on');
  await expect(inbox.list('DEMO_ATTENDED')).not.toContainText('Training Mode');
  await marketplace.patchAccount('newhome', { isUnderTrainingMode: true });
  await signedInAs('newhome');
  await page.getByRole('tab', { name: /^Follow-up/ }).click();
  await inbox.showTab('Demos');
  await expect(inbox.list('DEMO_SCHEDULED')).toContainText('Training Mode');
});

test('an unarchived enquiry returns to the inbox; a failed list does not claim to be empty', async ({
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('tutor');
  const inbox = inboxOf(page);
  await expect(inbox.list()).toContainText('45 Total');
  await marketplace.next('ARCHIVE_ENQUIRY_LIST', { body: {} });
  await inbox.choose('Archived Enquiries');
  await page.getByRole('button', { name: 'Try again' }).click();
  const rows = inbox.list('ARCHIVE').getByTestId(/^enquiry-/);
  await expect(rows).toHaveCount(3);
  await page.getByRole('button', { name: 'Urgent' }).click();
  await page.getByRole('button', { name: 'Close', exact: true }).click();

  await rows.first().getByRole('button', { name: 'Enquiry options' }).click();
  await expect(page.getByRole('menuitem')).toHaveText(['Convert to Student', 'Unarchive']);
  await page.getByRole('menuitem', { name: 'Unarchive' }).click();
  await expect(page.getByRole('heading', { name: 'Archived Enquiries (2)' })).toBeVisible();
  await expect(rows).toHaveCount(2);
  await phone.back();
  await expect(inbox.list()).toContainText('46 Total');

  await inbox.choose('Closed Enquiries');
  await expect(inbox.list('ARCHIVE')).toContainText(/Enquiries close when.*Class/);
  await rows.first().click();
  await page.getByTestId('screen-EnquiryDetailPage').getByRole('button', { name: 'Enquiry options' }).click();
  await page.getByRole('menuitem', { name: 'Archive' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByRole('heading', { name: 'Closed Enquiries (6)' })).toBeVisible();
  await expect(rows).toHaveCount(6);
  await phone.back();
  await inbox
    .list()
    .getByRole('link', { name: /Reduced Coins/ })
    .click();
  await expect(inbox.list('REDUCED')).toContainText(/Respond now at lower cost.*Divya Hegde/);
  await expect(page.getByRole('heading', { name: 'Reduced Coins Enquiries (4)' })).toBeVisible();
});

test('a banner leads to its cure, and one cross closes them all', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  await marketplace.patchAccount('free', { lacksAdCredits: true });
  await signedInAs('free');
  const list = inboxOf(page).list();
  await expect(list).toContainText(/Upgrade to Premium.*Buy Ad Credits!/);
  await list.getByRole('link', { name: 'Upgrade Now!' }).click();
  await expect.poll(async () => (await app.stack()).at(-1)).toBe('BuyMoreCoinsPage');
  await phone.back();
  await list.getByRole('button', { name: 'Close notice' }).last().click();
  await expect(list).not.toContainText(/Upgrade to Premium|Buy Ad Credits!/);
});
