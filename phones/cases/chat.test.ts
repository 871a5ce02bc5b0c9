import { logIn, onPhones } from '../onPhones';

onPhones('signs in, chats live, and starts signed in the next time', async ({ marketplace, start }) => {
  await marketplace.door('POST /dev/chats/silence', { isSilent: false });
  const phone = start();
  await logIn(phone);
  await phone.tap(/^Messages/);
  await phone.tap('thread');
  await phone.until('the socket', async () => {
    const [connection] = await marketplace.door<{ topics: string[] }[]>('GET /dev/socket');
    return connection?.topics.length;
  });
  await phone.type('Type a message', 'Shall we begin on Monday? नमस्ते 🙂');
  await phone.tap('Send');
  await phone.see(/is Typing/);
  await phone.until('the screen reader to say so', () =>
    phone.asked.some(({ call, values }) => /\.announce/.test(call) && /is Typing/.test(String(values[0]))),
  );

  const again = start();
  await again.tap(/^Messages/);
  await again.tap('thread');
  await again.see(/on Monday\? नमस्ते 🙂/);
  await again.settle();
});

onPhones(
  'a share starts the closed app and ends in its chat, whose menu opens a picker',
  async ({ start, signedInAs, shareText }) => {
    await signedInAs('tutor');
    shareText('Please revise chapter 4.');
    const phone = start();
    await phone.see('Share to...');
    await phone.tap('Board Exam Batch');
    await phone.tap('Send');
    await phone.see('screen-NewBatchMessageScreen');
    await phone.see(/revise chapter 4/);
    await phone.tap('Attach');
    await phone.tap('Document');
    await phone.until('the picker', () => phone.asked.some(({ call }) => call === 'the document picker'));
  },
);

onPhones(
  'the link in the reason for which a message was refused can be pressed',
  async ({ marketplace, signedInAs }) => {
    const phone = await signedInAs('tutor');
    await phone.tap(/^Messages/);
    await phone.tap('thread');
    const errorMessage = 'Not now: <a href="https://brivolo.example/help">here is why</a>';
    const answer = marketplace.hold('STUDENT_SEND_MESSAGE_REQUEST', {
      body: { success: false, errorMessage },
    });
    await phone.type('Type a message', 'Shall we begin?');
    await phone.tap('Send');
    // Otherwise the refused text would come back into the input, without its bubble.
    await phone.type('Type a message', 'On Monday');
    answer();
    await phone.see(/here is why/);
    await phone.settle();
  },
  ['ios'],
);
