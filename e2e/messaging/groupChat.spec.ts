import { groupThreadOf } from '../../marketplace/features/chat/groupThreads';
import { enrolledStudents, type Group, groups, membersOf, type Student } from '../../marketplace/tables';
import { chatOf } from '../harness/chat';
import type { Doors } from '../harness/doors';
import { studentsOf } from '../harness/students';
import { expect, test } from '../walk';

const SEND = 'STUDENT_SEND_MESSAGE_REQUEST';

function seededGroup(marketplace: Doors) {
  const world = marketplace.state();
  const tutor = world.accounts.named('tutor');
  const group = groups.of(world, tutor)[0] as Group;
  return {
    group,
    members: membersOf(world, group),
    student: enrolledStudents(world, tutor).find(
      ({ hasJoined, groupId, enquiry, isArchived }) => hasJoined && !groupId && !enquiry && !isArchived,
    ) as Student,
    stored: (text: string) =>
      groupThreadOf(world, group).messages.filter((message) =>
        (message.messageInfo ?? message.attachmentDetails)?.includes(text),
      ).length,
  };
}

test('a group talks live, and its unsent text is not that of a student with the same id', async ({
  page,
  marketplace,
  signedInAs,
  app,
  phone,
}) => {
  const { group, members, student, stored } = seededGroup(marketplace);
  student.person.seekerMemberId = group.id;
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  const { button } = studentsOf(page, marketplace);
  await page.getByRole('tab', { name: /^Students/ }).click();
  await page.getByRole('tab', { name: 'Groups' }).click();
  await page.getByRole('link', { name: group.name }).click();
  const sendMessages = marketplace.hold('GET_TUTOR_MESSAGES');
  await button(new RegExp(`^Message ${group.name}`)).click();
  await expect(page.getByRole('heading', { name: group.name })).toBeVisible();
  sendMessages();
  await expect(page.getByText(members.map(({ person }) => person.name).join(','))).toBeVisible();
  await expect.poll(chat.topics).toEqual([`/topic/socketChat/batch${group.id}-1001`]);

  await marketplace.door(`POST /dev/groups/${group.id}/type`, { isTyping: true });
  await expect(page.getByText(/^\w+ is typing\.\.\.$/)).toBeVisible();
  await marketplace.next(SEND, { drop: 'reply' });
  await chat.send('Reply lost');
  await expect(chat.input).toHaveValue('');
  // It comes only if the server took the typing events, or it would have closed the socket.
  await marketplace.door(`POST /dev/groups/${group.id}/write`, { messageInfo: 'Present!' });
  await expect(chat.bubble('Present!')).toContainText(members[0]?.person.name ?? '?');
  const { messages } = groupThreadOf(marketplace.state(), group);
  const { msgId } = messages.find((message) => message.messageInfo === 'Present!') ?? {};
  const messageInfo = `<a href="/virtualCall?msgId=${msgId}&index=0">Call me</a>`;
  await marketplace.door(`POST /dev/groups/${group.id}/write`, { messageInfo });
  await page.getByRole('link', { name: 'Call me' }).click();
  const call = page.getByRole('dialog', { name: 'Call the student' });
  await call.getByRole('button', { name: 'Get another number' }).click();
  await expect(call).toContainText('080471');
  await expect(call).not.toContainText('Mobile Data');
  expect(await marketplace.requests('VIRTUAL_NUMBER_FOR_MEMBER')).toHaveLength(2);
  await phone.back();
  await marketplace.next(SEND, { drop: true });
  await chat.send('Request lost');
  await expect(page.getByText('Failed to send.')).toHaveCount(1);

  await app.navigate('NewMessageScreen', { seekerMemberId: group.id, headerTitle: 'Twin' });
  await expect(page.getByText('Start a conversation with Twin')).toBeVisible();
  await button('Back').click();
  await chat.bubble('Request lost').getByText('Retry').click();
  await expect.poll(() => [stored('Reply lost'), stored('Request lost')]).toEqual([1, 1]);

  await button('Attach').click();
  await page.getByRole('menuitem', { name: 'Brivolo Files' }).click();
  for (const name of [/Revision/, /Worksheet/, /Listening/])
    await page.getByRole('checkbox', { name }).click();
  await button('Next').click();
  await page.getByTestId('preview').getByRole('button', { name: 'Send' }).click();
  await expect.poll(() => stored('unitId')).toBe(3);
});

test("a group's chat outlives its socket, reads only what is seen, and leaves the thread list up to date", async ({
  page,
  marketplace,
  signedInAs,
  app,
}) => {
  const { group } = seededGroup(marketplace);
  const write = (messageInfo: string) =>
    marketplace.door(`POST /dev/groups/${group.id}/write`, { messageInfo });
  await write('Now ours is the newest thread');
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await page.getByRole('tab', { name: /^Messages/ }).click();
  const thread = page.getByTestId('thread').filter({ hasText: group.name });
  await thread.click();
  const untilLive = () =>
    expect.poll(chat.topics, { timeout: 15_000 }).toEqual([`/topic/socketChat/batch${group.id}-1001`]);
  await untilLive();
  await marketplace.door('POST /dev/socket/cut');
  await write('Written in the dark');
  await untilLive();
  await write('Written live');
  await expect(chat.bubble(/Written/)).toHaveCount(2);

  await chat.send('Homework: page 12');
  await expect(chat.bubble('Homework').getByRole('img', { name: 'Delivered' })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(thread).toContainText('You: Homework: page 12');

  await thread.click();
  await expect(chat.bubble('Homework')).toBeVisible();
  await untilLive();
  await app.navigate('NewMessageScreen', { seekerMemberId: chat.seekerMemberId });
  await write('Written unseen');
  await expect(chat.bubble('Written unseen')).toBeAttached();
  await page.reload();
  await page.getByRole('tab', { name: /^Messages/ }).click();
  await expect(thread.getByLabel('1 unread')).toBeVisible();
});

test('the enrolled-student chat keeps a failed text in its input, and shares its messages with the chat', async ({
  page,
  marketplace,
  signedInAs,
  app,
}) => {
  const { student } = seededGroup(marketplace);
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await app.navigate('StudentMessageScreen', {
    enquiryItem: { attendeeId: student.id },
    headerTitle: 'Asha',
  });
  await marketplace.next(SEND, { drop: true });
  await chat.send('See you at five');
  await expect(page.getByText(/went wrong/i)).toBeVisible();
  await expect(chat.input).toHaveValue('See you at five');
  await marketplace.next(SEND, { drop: 'reply' });
  await page.getByRole('button', { name: 'Send', exact: true }).click();
  await expect(chat.bubble('See you at five')).toBeVisible();
  await expect(chat.input).toHaveValue('');
  expect(await chat.topics()).toEqual([]);
  await app.navigate('NewMessageScreen', { seekerMemberId: student.person.seekerMemberId });
  await expect(page.getByRole('button', { name: 'Attach' })).toBeVisible();
  await expect(chat.bubble('See you at five').filter({ visible: true })).toHaveCount(1);
});

test('a text shared while signed out waits, and reaches each once though the network drops', async ({
  page,
  marketplace,
  signedInAs,
  phone,
  app,
}) => {
  const { group, members, stored } = seededGroup(marketplace);
  const chat = await chatOf(page, marketplace);
  const { button } = studentsOf(page, marketplace);
  await expect.poll(app.stack).toEqual(['HomeScreen']);
  await phone.share([{ text: 'Revise chapter 4' }]);
  await marketplace.next('GET_SENDERS_LIST', {});
  await marketplace.next('GET_SENDERS_LIST', { status: 500, times: 9 });
  await signedInAs('tutor');
  const people = members.slice(0, 2).map(({ person }) => person);
  for (const { name } of [group, ...people]) await page.getByRole('checkbox', { name }).first().click();
  await expect(page.getByTestId('chosen')).toContainText(`${group.name}, ${people[0]?.name} +1`);
  // What ends the list can be pressed above the bar.
  await page.getByRole('checkbox').last().scrollIntoViewIfNeeded();
  await page.getByRole('link', { name: 'Try again' }).click({ trial: true });
  await marketplace.clearNext();

  await marketplace.next(SEND, { drop: true });
  await marketplace.next(SEND, { drop: 'reply' });
  await button('Send').click();
  await expect(page.getByText(/Your message was not sent to /)).toBeVisible();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(1);
  await button('Send').click();
  await expect.poll(async () => (await app.stack()).at(-1)).toBe('NewMessageList');
  expect(stored('Revise chapter 4')).toBe(1);
  for (const { seekerMemberId } of people) {
    expect(await marketplace.door(`GET /dev/chats/${seekerMemberId}`)).toMatchObject([
      { messageInfo: '\nRevise chapter 4\n' },
    ]);
  }

  await phone.share(
    ['a', 'b', 'c'].map((name) => ({
      filePath: `data:,${name}`,
      fileName: `${name}.txt`,
      mimeType: 'text/plain',
    })),
  );
  await page.getByRole('checkbox', { name: group.name }).click();
  await phone.pressNotification({ destination: 'DEFAULT' });
  await button('Next').click();
  await marketplace.next('FILE_UPLOAD_API', { drop: true });
  await marketplace.next('STORE_FILE_API_RESPONSE', { drop: 'reply' });
  await button('Send').click();
  await expect(page.getByText(/Not sent: a\.txt$/)).toBeVisible();
  await page.getByRole('alertdialog').getByRole('button').click();
  const release = marketplace.hold('STORE_FILE_API_RESPONSE');
  await button('Send').click();
  await expect.poll(() => stored('a.txt')).toBe(1);
  await chat.student('write', { messageInfo: 'Now mine is the newest thread' });
  release();
  await expect
    .poll(async () => (await app.stack()).slice(-2))
    .toEqual(['NewMessageList', 'NewBatchMessageScreen']);
  expect(['a.txt', 'b.txt', 'c.txt'].map(stored)).toEqual([1, 1, 1]);
});

test('a share that comes while another is being sent outlasts it, and so does what both have interrupted', async ({
  page,
  marketplace,
  signedInAs,
  app,
  phone,
}) => {
  const { group, stored } = seededGroup(marketplace);
  await signedInAs('tutor');
  await app.navigate('NewBatchMessageScreen', { batchId: group.id });
  await app.navigate('GroupCreate');
  const halfTyped = page.getByPlaceholder('Enter Group Name');
  await halfTyped.fill('Evening group');
  async function sendToGroup() {
    await page.getByRole('checkbox', { name: group.name }).click();
    await studentsOf(page, marketplace).search('Nobody');
    await expect(page.getByText('No Students found.')).toBeVisible();
    await page.getByRole('button', { name: 'Send', exact: true }).click();
  }
  await phone.share([{ text: 'First share' }]);
  const release = marketplace.hold(SEND);
  await sendToGroup();
  await expect.poll(() => stored('First share')).toBe(1);
  await phone.share([{ text: 'Second share' }]);
  release();
  await expect(page.getByTestId('chosen')).toHaveCount(0);
  await expect(page.getByTestId('screen-ShareContentScreen')).toHaveCount(1);
  await sendToGroup();
  await expect.poll(() => ['First share', 'Second share'].map(stored)).toEqual([1, 1]);
  await expect.poll(async () => (await app.stack()).at(-1)).toBe('NewBatchMessageScreen');
  await phone.back();
  await expect(halfTyped).toHaveValue('Evening group');
});
