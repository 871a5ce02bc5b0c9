import assert from 'node:assert/strict';
import { once } from 'node:events';
import { request } from 'node:http';
import { test } from 'node:test';
import { setTimeout as sleep } from 'node:timers/promises';
import { Client, type IMessage } from '@stomp/stompjs';
import SockJS from 'sockjs-client';
import { type Feature, signedIn } from '../../core/feature';
import { signIn } from '../../features';
import { marketplaceUnderTest } from '../client';

const trial: Feature = {
  endpoints: {
    // This trial's reply is its own, not the app's.
    isChecked: true,
    UPLOAD_PHOTO: signedIn(({ world, files }) => files.map((file) => world.uploads.keep(file))),
  },
  socket: {
    maySubscribe: ({ account }, topic) => topic === `/topic/${account.name}`,
    receive: ({ world }, destination, body) => {
      if (!destination.startsWith('/to/')) return false;
      world.broker.publish(destination.replace('/to/', '/topic/'), body);
      return true;
    },
  },
};

const { doors, visitor, member } = marketplaceUnderTest([signIn, trial]);

test('an endpoint without a handler answers 501', async () => {
  assert.equal((await visitor.send('FETCH_PAYMENT_POP_UP')).status, 501);
});

test("the app's headers are allowed for a page on this machine, and for no other", async () => {
  const allowed = async (origin: string) => {
    const { headers } = await fetch(`${doors().url}/registerApi/fetchUserData`, {
      method: 'OPTIONS',
      headers: {
        origin,
        'access-control-request-method': 'GET',
        'access-control-request-headers': 'x-auth-token',
      },
    });
    return [headers.get('access-control-allow-origin'), headers.get('access-control-allow-headers')];
  };
  assert.deepEqual(await allowed('http://127.0.0.1:8080'), ['http://127.0.0.1:8080', 'x-auth-token']);
  assert.equal((await allowed('http://127.0.0.1.example.com'))[0], null);
});

test('a foreign web page reaches nothing by a name of its own, and no control at all', async () => {
  const statusOf = async (method: string, path: string, headers: Record<string, string>) => {
    const [answer] = await once(request(doors().url + path, { method, headers }).end(), 'response');
    answer.resume();
    return answer.statusCode;
  };
  const page = '/help/';
  const control = '/dev/clock';
  assert.equal(await statusOf('GET', page, { host: 'rebound.example:8090' }), 403);
  assert.equal(await statusOf('GET', page, { origin: 'null' }), 200);
  assert.equal(await statusOf('POST', control, {}), 200);
  assert.equal(await statusOf('POST', control, { origin: 'http://localhost:8080' }), 200);
  for (const origin of ['null', 'https://rebound.example', 'http://127.0.0.1.example.com']) {
    assert.equal(await statusOf('POST', control, { origin }), 403);
    assert.equal(await statusOf('POST', control.replace('d', '%64'), { origin }), 403);
  }
});

test("an upload is kept under a name of the server's own and served, whole or in ranges", async () => {
  const body = new FormData();
  body.append('photo', new Blob(['0123456789'], { type: 'image/png' }), '../../me.png');
  body.append('caption', 'Me');
  const [address] = await (await member('tutor')).ask('UPLOAD_PHOTO', { body });
  assert.equal(address, `${doors().url}/uploads/1.png`);
  assert.deepEqual((await doors().requests())[0]?.body, { caption: 'Me' });

  for (const [range, ...expected] of [
    ['', 200, '0123456789'],
    ['bytes=2-4', 206, '234'],
    ['bytes=8-', 206, '89'],
    ['bytes=-3', 206, '789'],
    ['bytes=10-', 416, ''],
  ] as const) {
    const response: Response = await fetch(address, { headers: { range } });
    assert.deepEqual([response.status, await response.text()], expected, range);
  }
});

test('pictures are served from their folder, and nothing outside it', async () => {
  const statusOf = async (path: string) =>
    (await fetch(`${doors().url}/assets/app/providerApp/${path}`)).status;
  assert.equal(await statusOf('brivolo_icon.png'), 200);
  assert.equal(await statusOf('missing.png'), 404);
  assert.equal(await statusOf('..%2Findex.ts'), 404);
});

/** What happened on a socket, in order: "connected", message bodies, refusals, "closed". */
function openSocket(token: string) {
  const events: string[] = [];
  const client = new Client({
    webSocketFactory: () => new SockJS(`${doors().url}/wsChat`),
    connectHeaders: { 'X-Auth-Token': token },
    reconnectDelay: 0,
    onConnect: () => events.push('connected'),
    onStompError: ({ headers }) => events.push(String(headers.message)),
    onWebSocketClose: () => events.push('closed'),
  });
  client.activate();

  function receive(message: IMessage) {
    events.push(message.body);
    message.ack();
  }

  return {
    client,
    listenTo: (topic: string) => client.subscribe(topic, receive),
    async sees(...expected: string[]) {
      for (let waited = 0; events.length < expected.length && waited < 5000; waited += 10) await sleep(10);
      assert.deepEqual(events.splice(0), expected);
    },
  };
}

async function connected(name: string) {
  const socket = openSocket((await member(name)).token);
  await socket.sees('connected');
  return socket;
}

test('frames are relayed: those of a transaction at its commit, and never after an abort', async () => {
  const { client, listenTo, sees } = await connected('tutor');
  const send = (body: string, transaction?: string) =>
    client.publish({ destination: '/to/tutor', body, headers: transaction ? { transaction } : {} });
  listenTo('/topic/tutor');

  const [committed, aborted] = [client.begin(), client.begin()];
  send('committed', committed.id);
  send('aborted', aborted.id);
  send('नमस्ते 🙏');
  aborted.abort();
  committed.commit();
  await sees('नमस्ते 🙏', 'committed');

  await new Promise((resolve) => {
    client.watchForReceipt('all-handled', resolve);
    client.publish({ destination: '/to/nobody', headers: { receipt: 'all-handled' } });
  });
  assert.deepEqual(await doors().door('GET /dev/socket'), [
    { account: 'tutor', topics: ['/topic/tutor'], unacknowledged: 0 },
  ]);
});

test("the socket refuses a visitor, another member's topic and an unknown destination", async () => {
  await openSocket('null').sees('Not signed in', 'closed');

  const eavesdropper = await connected('tutor');
  eavesdropper.listenTo('/topic/partner');
  await eavesdropper.sees('Not your topic', 'closed');

  const forger = await connected('tutor');
  forger.client.publish({ destination: '/topic/partner', body: 'forged' });
  await forger.sees('Not your destination', 'closed');
});

test('a socket closes with its session, and when it is cut', async () => {
  const [tutor, partner] = [await connected('tutor'), await connected('partner')];
  await doors().endSessions('tutor');
  await tutor.sees('closed');
  await partner.sees();

  await doors().door('POST /dev/socket/cut', { stayDown: true });
  await partner.sees('closed');
  await openSocket((await member('partner')).token).sees('closed');
  await doors().door('POST /dev/socket/restore');
  await connected('partner');
});
