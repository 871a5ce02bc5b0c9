import { fakeServer, settled, signIn } from '@test/fakeServer';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { NotificationSwitches } from './NotificationSwitches';

const server = fakeServer();
const ALL_ON = { message: true, enquiry: true, qna: true };
const NO_QUESTIONS = { ...ALL_ON, qna: false };

async function openOnStoredCopy() {
  await signIn();
  await StorageUtils.savePreference(ALL_ON);
  const switches = new NotificationSwitches();
  void switches.open();
  return { switches, firstReading: await server.request(0) };
}

test('a reading that is older than a tap is dropped and asked for again; a double tap sends once', async () => {
  const { switches, firstReading } = await openOnStoredCopy();
  void switches.turn('qna');
  void switches.turn('qna');
  firstReading.answer(ALL_ON);
  (await server.request(1)).answer(ALL_ON);
  const change = await server.request(2);
  expect(server.requests).toHaveLength(3);
  expect(switches.getState()).toMatchObject({ known: ALL_ON, turning: ['qna'] });

  change.answer({ success: true });
  (await server.request(3)).answer({ ...NO_QUESTIONS, message: false });
  await settled();
  expect(await StorageUtils.getPreference()).toEqual({ ...NO_QUESTIONS, message: false });
});

test('a switch whose answer is lost goes back, and then shows what the server did', async () => {
  const { switches, firstReading } = await openOnStoredCopy();
  firstReading.answer(ALL_ON);
  await settled();
  void switches.turn('qna');
  (await server.request(1)).answer(ALL_ON);
  (await server.request(2)).lose();
  const reading = await server.request(3);
  expect(switches.getState()).toMatchObject({ known: ALL_ON, turning: [] });
  reading.answer(NO_QUESTIONS);
  await settled();
  expect(switches.getState().known).toEqual(NO_QUESTIONS);
});

test('a switch that another phone has turned already is not turned back', async () => {
  const { switches, firstReading } = await openOnStoredCopy();
  firstReading.answer(ALL_ON);
  await settled();
  void switches.turn('qna');
  (await server.request(1)).answer(NO_QUESTIONS);
  await settled();
  expect(switches.getState()).toMatchObject({ known: NO_QUESTIONS, turning: [] });
  expect(server.requests).toHaveLength(2);
});

test('switches that could not be read are read after the next tap', async () => {
  const { switches, firstReading } = await openOnStoredCopy();
  firstReading.lose();
  await settled();
  void switches.turn('qna');
  (await server.request(1)).answer(NO_QUESTIONS);
  (await server.request(2)).answer({ ...NO_QUESTIONS, message: false });
  await settled();
  expect(switches.getState().known).toEqual({ ...NO_QUESTIONS, message: false });
});
