import type { Server } from 'node:http';
import { Parser } from '@stomp/stompjs';
import sockjs, { type Connection } from 'sockjs';
import type { Listener } from '../world/broker';
import type { World } from '../world/world';
import type { Feature, SocketRules } from './feature';
import type { Stage } from './stage';

interface Frame {
  command: string;
  headers: Record<string, string | undefined>;
  body: string;
}

/** STOMP over SockJS at /wsChat. What may be said to whom is up to the features' socket rules. */
export function serveChatSocket(server: Server, stage: Stage, features: Feature[]) {
  const rules = features.flatMap((feature) => feature.socket ?? []);
  const sockets = sockjs.createServer({ log: () => {}, disconnect_delay: 1000 });
  sockets.on('connection', (connection) => {
    if (stage.world.broker.isDown) connection.close();
    else converse(connection, stage.world, rules);
  });
  sockets.installHandlers(server, { prefix: '/wsChat' });
}

function converse(connection: Connection, world: World, rules: SocketRules[]) {
  const transactions = new Map<string | undefined, Frame[]>();
  let token: string | undefined;
  let listener: Listener | undefined;
  let isRefused = false;

  function write(command: string, headers: Record<string, string>, body = '') {
    const lines = Object.entries(headers).map(([name, value]) => `${name}:${value}\n`);
    connection.write(`${command}\n${lines.join('')}\n${body}\0`);
  }

  function refuse(message: string) {
    isRefused = true;
    write('ERROR', { message });
    connection.close();
  }

  function connect({ headers }: Frame) {
    token = Object.entries(headers).find(([name]) => name.toLowerCase() === 'x-auth-token')?.[1];
    const session = world.sessions.find(token);
    if (!session || listener) return refuse('Not signed in');

    listener = {
      session,
      topics: new Map(),
      unacknowledged: new Set(),
      deliver: (headers, body) => write('MESSAGE', headers, body),
      cut: () => connection.close(),
    };
    world.broker.listeners.add(listener);
    write('CONNECTED', { version: '1.2', 'heart-beat': '0,0' });
  }

  function act(frame: Frame) {
    const { command, headers } = frame;
    if (isRefused) return;
    if (command === 'CONNECT' || command === 'STOMP') return connect(frame);
    if (!listener || !world.sessions.find(token)) return refuse('Not signed in');

    const member = { world, account: listener.session.account };
    const { id = '', destination = '', transaction } = headers;
    const waiting = transactions.get(transaction);
    if (transaction && command !== 'BEGIN' && !waiting) return refuse('Unknown transaction');

    switch (command) {
      case 'SUBSCRIBE':
        if (!rules.some((rule) => rule.maySubscribe(member, destination))) return refuse('Not your topic');
        listener.topics.set(id, destination);
        break;
      case 'UNSUBSCRIBE':
        listener.topics.delete(id);
        break;
      case 'SEND':
        if (waiting) waiting.push({ ...frame, headers: { destination } });
        else if (!rules.some((rule) => rule.receive(member, destination, frame.body))) {
          return refuse('Not your destination');
        }
        break;
      case 'BEGIN':
        transactions.set(transaction ?? '', []);
        break;
      case 'COMMIT':
      case 'ABORT':
        transactions.delete(transaction);
        if (command === 'COMMIT') for (const sent of waiting ?? []) act(sent);
        break;
      case 'ACK':
        listener.unacknowledged.delete(id);
        break;
    }
    if (headers.receipt) write('RECEIPT', { 'receipt-id': headers.receipt });
  }

  const parser = new Parser(
    ({ command = '', headers, binaryBody }) =>
      act({ command, headers: Object.fromEntries(headers), body: new TextDecoder().decode(binaryBody) }),
    () => {},
  );
  connection.on('data', (chunk) => {
    try {
      parser.parseChunk(chunk);
    } catch (error) {
      console.error(error);
      refuse('The frame could not be handled');
    }
  });
  connection.on('close', () => listener && world.broker.listeners.delete(listener));
}
