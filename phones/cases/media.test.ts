import assert from 'node:assert/strict';
import { onPhones } from '../onPhones';
import { tables } from '../tables';

onPhones(
  'a chime that the phone refuses costs no half-typed message, and a film that was closed no music',
  async ({ marketplace, signedInAs, takePhoneCall }) => {
    await marketplace.door('POST /dev/chats/silence');
    const phone = await signedInAs('tutor');
    const [chat] = await marketplace.door<{ seekerMemberId: number }[]>('GET /dev/chats?account=tutor');
    const student = `POST /dev/chats/${chat?.seekerMemberId}` as const;
    const hearStudent = async (messageInfo: string) => {
      await marketplace.door(`${student}/write`, { messageInfo });
      await phone.see(messageInfo);
      await phone.settle();
    };
    await phone.tap(/^Messages/);
    await phone.tap('thread');
    await phone.type('Type a message', 'Half a thought');
    await phone.open('FullScreenVideoView', { url: `${marketplace.url}/media/howBrivoloWorks/intro.mp4` });
    await phone.tap('Close');
    await hearStudent('Is there a class on Monday?');
    assert.deepEqual(
      phone.asked.filter(({ call }) => /music stops/.test(call)),
      [],
    );

    takePhoneCall();
    await hearStudent('Hello?');
    await marketplace.door(`${student}/ring`, { isAnswered: true });
    await phone.tap('Play');
    await phone.until('the reason', () => JSON.stringify(phone.asked).includes('could not be played'));
    await phone.see('Play');
    assert.deepEqual(phone.typedTexts(), ['Half a thought']);
  },
  ['ios'],
);

onPhones(
  'a recording goes on with its next part, and a film of the course can be watched again',
  async ({ marketplace, signedInAs, runFilms, takePhoneCall }) => {
    const phone = await signedInAs('tutor');
    runFilms();
    takePhoneCall();
    const world = marketplace.state();
    const account = world.accounts.named('tutor');
    const played = () => phone.asked.filter(({ call }) => /^played /.test(call)).length;

    const recorded = tables.classSessions
      .of(world, account)
      .find((session) => tables.recordingUrlsOf(world, session).length === 2);
    await phone.open('RecordingsView', { id: recorded?.liveClassId });
    await phone.until('the first part to end', () => played() === 1);
    await phone.tap('Play');
    await phone.until('the second part to end', () => played() === 2);
    assert.match(phone.asked.findLast(({ call }) => /^played /.test(call))?.call ?? '', /_2\.mp4$/);

    const courseDetail = tables.platformUnitsOf(world, account).findLast(({ type }) => type === 'Video');
    await phone.open('VideoUnit', { courseDetail });
    await phone.until('the film to end', () => played() === 3);
    await phone.tap('Play');
    await phone.until('the film to end again', () => played() === 4);
    await phone.settle();
  },
);
