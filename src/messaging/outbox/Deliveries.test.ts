import type { ChatMessage } from '../chatMessage';
import { Deliveries } from './Deliveries';

test.each([
  ['arrived', true],
  ['did not arrive', false],
])(
  'a file that %s as the network went is there once after a retry, beside its namesake',
  async (_, arrives) => {
    const listed: (ChatMessage & { uri: string })[] = [];
    let isOffline = false;
    const chat = {
      newestId: () => undefined,
      lookBack: async () => (isOffline ? Promise.reject(new Error('offline')) : [...listed]),
    };
    const store = (uri: string) =>
      listed.push({
        uri,
        msgId: listed.length + 1,
        itemType: 'OUT',
        attachmentDetails: '{"contentName":"a.jpg"}',
      });
    const deliveries = new Deliveries();
    const send = (uri: string, losesNetwork = false) =>
      deliveries.sendFile(chat, { uri, name: 'a.jpg', type: 'image/jpeg', size: 0 }, async () => {
        if (arrives || !losesNetwork) store(uri);
        isOffline = losesNetwork;
        return { isDone: !losesNetwork, refusal: '' };
      });

    await expect(send('first', true)).rejects.toThrow('offline');
    isOffline = false;
    await send('second');
    expect(await send('first')).toMatchObject({ isDone: true });
    expect(listed.map(({ uri }) => uri).sort()).toEqual(['first', 'second']);
  },
);
