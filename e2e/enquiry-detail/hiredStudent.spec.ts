import { type Enquiry, enquiriesOf, enrolledStudents } from '../../marketplace/tables';
import { enquiryPageOf } from '../harness/enquiryPage';
import { pullDown } from '../harness/inbox';
import { seeded } from '../harness/transactionPage';
import { expect, test } from '../walk';

test("a hired student's conversation is live, keeps a refused text, sends none twice, and pages on after a reply", async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const at = enquiryPageOf(page);
  const world = marketplace.state();
  const hired = enquiriesOf(world, world.accounts.named('tutor')).find(
    ({ status }) => status === 'HIRED',
  ) as Enquiry;
  const write = (messageInfo: string) =>
    marketplace.door(`POST /dev/chats/${hired.student.seekerMemberId}/write`, { messageInfo });
  const scrollToOldest = () =>
    expect(async () => {
      await page.getByTestId('conversation').evaluate((list) => list.scrollBy(0, -400));
      await expect(at.text('Question 1?')).toBeVisible({ timeout: 300 });
    }).toPass({ intervals: [50] });
  await marketplace.door('POST /dev/chats/silence', {});
  for (let count = 1; count <= 25; count++) await write(`Question ${count}?`);
  await signedInAs('tutor');
  await app.navigate('HiredMessageBoxPage', { enquiryId: hired.enqId, attendeeId: hired.attendeeId });
  const name = page.getByRole('heading', { name: hired.student.name });
  await expect(name).toBeInViewport();
  await expect(at.text('Question 25?')).toBeVisible();
  await write('Are you there?');
  await expect(at.text('Are you there?')).toBeVisible();
  await scrollToOldest();
  await expect(name).not.toBeInViewport();

  const input = page.getByRole('textbox', { name: 'Type a message' });
  await input.fill('Ring 9876543210');
  await at.button('Send').click();
  await expect(page.getByRole('alert')).toContainText('phone numbers');
  await expect(input).toHaveValue('Ring 9876543210');
  await input.fill('Good evening');
  await marketplace.next('MESSAGE_REPLY', { body: { success: false } });
  await at.button('Send').click();
  await expect(at.text(/^Unable to send message/)).toBeVisible();
  await at.button('Send').click();
  await expect(page.getByTestId('message').filter({ hasText: 'Good evening' })).toBeVisible();
  await expect(at.text(/^Unable to send message/)).toBeHidden();
  const answer = marketplace.hold('MESSAGE_REPLY', {
    body: { success: false, message: 'Not sent', errorsMessages: ['Not now'] },
  });
  await input.fill('See you at five');
  await at.button('Send').click();
  await at.button('Back').click();
  answer();
  await expect(at.text(`Unable to send message to ${hired.student.name}`)).toBeVisible();
  await app.navigate('HiredMessageBoxPage', { enquiryId: hired.enqId, attendeeId: hired.attendeeId });
  await expect(input).toHaveValue('See you at five');
  await expect(page.getByTestId('screen-HiredMessageBoxPage').getByRole('alert')).toHaveText('Not now');
  await marketplace.next('MESSAGE_REPLY', { drop: 'reply' });
  await scrollToOldest();
  await input.fill('Yes, I am here');
  await at.button('Send').click();
  await expect(input).toHaveValue('');
  await expect(page.getByTestId('message').filter({ hasText: 'Yes, I am here' })).toBeInViewport();
  await scrollToOldest();
  await pullDown(page.getByTestId('conversation'));
  await expect(page.getByTestId('message').filter({ hasText: 'Yes, I am here' })).toBeInViewport();

  await page.getByRole('tab', { name: 'DETAILS' }).click();
  await expect(page.getByRole('heading', { name: 'Enquiry Details' })).toBeInViewport();
  await at.button('Manage Classes').click();
  await expect(page.getByTestId('screen-LiveStudentView')).toContainText(hired.student.name);
  await at.button('Back').click();
  await at.button('Student options').click();
  await page.getByRole('menuitem', { name: 'Archive' }).click();
  await at.button('YES').click();
  await expect.poll(app.stack).toHaveLength(1);

  const outsider = enrolledStudents(world, hired).find(({ enquiry }) => !enquiry);
  await app.navigate('HiredMessageBoxPage', { attendeeId: outsider?.id });
  await expect(at.text('Chat is currently disabled for outside students')).toBeVisible();
  await app.navigate('EnquiryMessageView', {
    enquiryId: hired.enqId,
    seekerMemberId: hired.student.seekerMemberId,
    name: 'Asha',
    category: 'Maths',
    enquiryItem: {},
  });
  await expect(at.text('Enquiry - Maths')).toBeVisible();
  await expect(page.getByTestId('message').filter({ hasText: 'Yes, I am here' })).toBeVisible();
});

test("a trial link is sent once, and becomes the enquiry's last message", async ({
  page,
  marketplace,
  signedInAs,
}) => {
  const at = enquiryPageOf(page);
  const { enqId } = seeded(marketplace, 'tutor', 'contacted');
  await marketplace.door(`PATCH /dev/enquiries/${enqId}`, { phoneAccess: 'masked' });
  await signedInAs('tutor');
  const open = async () => {
    await at.button('Request payment').click();
    await at.button('Trial Class Fee').click();
  };
  await at.open('ALL', enqId);
  await open();
  await at.button('View available Trial Slots').click();
  await expect(at.text('1/5').first()).toBeVisible();
  await marketplace.next('TRIAL_MESSAGE', { body: { success: false, message: 'Not just now.' } });
  await at.button('Send Trial Payment Link').click();
  await expect(at.text('Not just now.')).toBeVisible();
  const release = marketplace.hold('TRIAL_MESSAGE');
  await at.button('Send Trial Payment Link').dblclick();
  release();
  await expect(at.text(/^You: Please book a trial class/)).toBeVisible();
  expect(await marketplace.requests('TRIAL_MESSAGE')).toHaveLength(2);

  // Another one is sent on purpose. Once its answer is lost, the next press asks, also after a restart.
  await open();
  await marketplace.next('TRIAL_MESSAGE', { drop: 'reply' });
  await at.button('Send Trial Payment Link').click();
  await expect(at.text(/^Unable to reach Brivolo/)).toBeVisible();
  await page.goto('/');
  await at.open('ALL', enqId);
  await open();
  await at.button('Send Trial Payment Link').click();
  await at.button('NO').click();
  expect(await marketplace.requests('TRIAL_MESSAGE')).toHaveLength(3);
});

test("an answer given in the chat stands under the hired student's question, also without a socket", async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const world = marketplace.state();
  const hired = enquiriesOf(world, world.accounts.named('tutor')).find(
    ({ status }) => status === 'HIRED',
  ) as Enquiry;
  const { seekerMemberId } = hired.student;
  await marketplace.door('POST /dev/chats/silence', {});
  await marketplace.door('POST /dev/socket/cut', { stayDown: true });
  await marketplace.door(`POST /dev/chats/${seekerMemberId}/write`, { messageInfo: 'At five?' });
  await signedInAs('tutor');
  await app.navigate('HiredMessageBoxPage', { enquiryId: hired.enqId, attendeeId: hired.attendeeId });
  const beneath = page.getByTestId('screen-HiredMessageBoxPage').getByTestId('message');
  await expect(beneath.filter({ hasText: 'At five?' })).toBeVisible();
  await app.navigate('NewMessageScreen', { seekerMemberId });
  const chat = page.getByTestId('screen-NewMessageScreen');
  await chat.getByRole('textbox', { name: 'Type a message' }).fill('Yes, at five');
  await chat.getByRole('button', { name: 'Send', exact: true }).click();
  const answer = chat.getByTestId('message').filter({ hasText: 'Yes, at five' });
  await expect(answer.getByRole('img', { name: 'Delivered' })).toBeVisible();
  await chat.getByRole('button', { name: 'Back' }).click();
  await expect(beneath.filter({ hasText: 'Yes, at five' })).toBeVisible();
});
