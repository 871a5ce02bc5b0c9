import { settled } from '@test/fakeServer';
import { act, render } from '@testing-library/react-native';
import { getDocumentAsync } from 'expo-document-picker';
import * as Sharing from 'expo-sharing';
import { createElement } from 'react';
import BlobUtil from 'react-native-blob-util';
import { clearStoredValues } from '@/services/storage/storedValue';
import { phoneState } from './pretend/phoneState';
import { keyValue } from './storage/keyValue';

const mockKeychain = new Map<string, string>();
/** Path to content. */
const mockFiles = new Map<string, string>();

jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => mockKeychain.get(key) ?? null,
  setItemAsync: async (key: string, value: string) => void mockKeychain.set(key, value),
}));

jest.mock('expo-application', () => ({ applicationId: 'com.example.brivolo' }));

jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));

jest.mock('expo-sharing', () => ({
  getSharedPayloads: jest.fn(),
  getResolvedSharedPayloadsAsync: jest.fn(),
  // As the library does on both phones.
  clearSharedPayloads() {
    this.getSharedPayloads.mockReturnValue([]);
    for (const path of mockFiles.keys()) if (path.includes('/expo-sharing/')) mockFiles.delete(path);
  },
}));

/** Saves every photo as a JPEG. */
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg', PNG: 'png' },
  ImageManipulator: {
    manipulate: () => ({
      renderAsync: async () => ({
        release() {},
        async saveAsync() {
          mockFiles.set('/cache/photo.jpg', 'the worksheet');
          return { uri: 'file:///cache/photo.jpg' };
        },
      }),
    }),
  },
}));

const mockPushService = { isReachable: true, token: 1 };

jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => undefined,
  getToken: async () => `token-${mockPushService.token}`,
  async deleteToken() {
    if (!mockPushService.isReachable) throw new Error('No network');
    mockPushService.token += 1;
  },
}));

/** Who was handed the session. Our server redirects everything to a stranger. */
const mockReached: string[] = [];

jest.mock('react-native-blob-util', () => ({
  wrap: (path: string) => path,
  config: ({ followRedirect = true, path = '' }) => ({
    fetch() {
      if (path) mockFiles.set(path, 'the download');
      mockReached.push('server', ...(followRedirect ? ['stranger'] : []));
      const status = followRedirect ? 200 : 302;
      const task = Promise.resolve({ info: () => ({ status }), text: () => '', path: () => path });
      return Object.assign(task, { uploadProgress: () => task, progress: () => task });
    },
  }),
  fs: {
    dirs: { CacheDir: '/cache' },
    ls: async () => [...mockFiles.keys()].map((path) => path.split('/')[2]),
    unlink: async (path: string) => void mockFiles.delete(path),
    async stat(path: string) {
      if (!mockFiles.has(path)) throw new Error('No such file');
      return { size: 1 };
    },
    df: async () => ({ internal_free: '1000' }),
    mkdir: async () => undefined,
    cp: async (from: string, to: string) => void mockFiles.set(to, mockFiles.get(from) ?? ''),
    async mv(from: string, to: string) {
      const content = mockFiles.get(from);
      if (!content) throw new Error('No such file');
      mockFiles.set(to, content);
    },
  },
}));

// By their whole names, because tests get the browser forms otherwise.
const { secret } = jest.requireActual<typeof import('./storage/secret')>('./storage/secret.ts');
const { deletePushToken, getPushToken } =
  jest.requireActual<typeof import('./messages/push')>('./messages/push.ts');
const { pickFiles } = jest.requireActual<typeof import('./files/pickers')>('./files/pickers.ts');
const { takeSharedItems } =
  jest.requireActual<typeof import('./outside/sharedItems')>('./outside/sharedItems.ts');
const { deleteOldCopies, downloadFile, upload } =
  jest.requireActual<typeof import('./storage/transfer')>('./storage/transfer.ts');
const { PdfView } = jest.requireActual<typeof import('./viewers/PdfView')>('./viewers/PdfView.tsx');

test('on Android no transfer takes the session along a redirect, and no missing file goes out empty', async () => {
  const request = { url: 'https://brivolo.example/files', headers: { 'X-Auth-Token': 'token-7' } };
  const parts = [{ name: 'file', data: 'file:///cache/Test%20%231.pdf', filename: 'Test #1.pdf' }];
  await expect(upload({ ...request, parts })).rejects.toThrow('No such file');

  mockFiles.set('/cache/Test #1.pdf', 'the worksheet');
  expect((await upload({ ...request, parts })).status).toBe(302);
  const invoice = { fileName: 'invoice.pdf', mimeType: 'application/pdf', description: 'Invoice' };
  await expect(downloadFile({ ...request, ...invoice })).rejects.toThrow('302');
  expect(mockReached).toEqual(['server', 'server']);
});

test('a PDF that was opened is deleted at the next start, also if only half of it had come', async () => {
  const others = [...mockFiles.set('/cache/image_cache', 'pictures').keys()];
  render(createElement(PdfView, { url: 'https://brivolo.example/terms.pdf', title: 'Terms' }));
  await act(settled);
  const [opened] = [...mockFiles.keys()].filter((path) => !others.includes(path));
  expect(opened).toMatch(/\.pdf$/);
  mockFiles.set(`${opened}.tmp`, 'one half');

  await deleteOldCopies(async () => false);
  expect([...mockFiles.keys()]).toEqual(others);
});

test('a token that the keychain kept from an earlier installation signs nobody in', async () => {
  await secret.set('ACCESS_TOKEN', 'token-7');
  expect(await secret.get('ACCESS_TOKEN')).toBe('token-7');
  await keyValue.clear();
  expect(await secret.get('ACCESS_TOKEN')).toBeNull();
});

test('whoever signs in after a sign-out without a network gets a push token of their own', async () => {
  mockPushService.isReachable = false;
  await expect(deletePushToken()).rejects.toThrow('No network');
  await clearStoredValues();
  mockPushService.isReachable = true;
  expect(await getPushToken()).toBe('token-2');
  expect(await getPushToken()).toBe('token-2');
});

test('a HEIC photo that is picked as a document reaches students as a JPEG', async () => {
  const photo = { uri: 'content://photos/1', name: 'IMG_1.HEIC', mimeType: 'image/heic', lastModified: 0 };
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets: [photo] });
  expect(await pickFiles({ from: 'documents', kind: 'any' })).toMatchObject({
    files: [{ uri: 'file:///cache/photo.jpg', name: 'IMG_1.jpg', type: 'image/jpeg' }],
  });
});

describe('another app shares', () => {
  function share(shared: Sharing.SharePayload, copy?: string) {
    const folder = `${BlobUtil.fs.dirs.CacheDir}/expo-sharing/1`;
    if (copy) mockFiles.set(`${folder}/${copy}`, 'the worksheet');
    const contentUri = copy ? `file:${folder}/${encodeURIComponent(copy)}` : null;
    jest.mocked(Sharing.getSharedPayloads).mockReturnValue([shared]);
    jest
      .mocked(Sharing.getResolvedSharedPayloadsAsync)
      .mockResolvedValue([{ ...shared, contentUri } as Sharing.ResolvedSharePayload]);
  }

  test.each([
    ['file', 'application/pdf', '50% off #1.pdf'],
    ['text', 'text/csv', 'fees.csv'],
  ] as const)(
    'a %s of %s: it is handed over once, and is still there afterwards',
    async (shareType, mimeType, name) => {
      share({ shareType, mimeType, value: 'content://notes/1' }, name);
      const [[item], again] = await Promise.all([takeSharedItems(), takeSharedItems()]);
      expect(again).toEqual([]);
      expect(await takeSharedItems()).toEqual([]);
      expect(item?.fileName).toBe(name);
      expect(item?.filePath).not.toContain('%');
      expect(mockFiles.get(new URL(item?.filePath ?? '').pathname)).toBe('the worksheet');
    },
  );

  test('a HEIC photo: students get it as a JPEG', async () => {
    share({ shareType: 'image', mimeType: 'image/heic', value: 'content://photos/1' }, 'IMG_1.HEIC');
    expect(await takeSharedItems()).toMatchObject([
      { filePath: 'file:///cache/photo.jpg', fileName: 'IMG_1.jpg', mimeType: 'image/jpeg' },
    ]);
  });

  test.each([
    'file:///data/data/com.example.brivolo/databases/chat.db',
    'content://com.example.brivolo.fileprovider/root/chat.db',
    'content://0@com%2Eexample%2Ebrivolo.provider/root/chat.db',
  ])('%s, which is no file of its own', async (value) => {
    share({ shareType: 'file', value }, 'chat.db');
    expect(await takeSharedItems()).toEqual([]);
  });

  test('a file that found no room: it is named, and the others are handed over', async () => {
    const shared = { shareType: 'file', mimeType: 'text/csv', value: 'content://notes/1' } as const;
    share(shared, 'fees.csv');
    const [fees] = await Sharing.getResolvedSharedPayloadsAsync();
    const film = { ...shared, contentUri: 'file:/cache/expo-sharing/2/film.mp4', originalName: 'film.mp4' };
    jest
      .mocked(Sharing.getResolvedSharedPayloadsAsync)
      .mockResolvedValue([film, fees] as Sharing.ResolvedSharePayload[]);
    expect(await takeSharedItems()).toMatchObject([{ fileName: 'fees.csv' }]);
    expect(phoneState().alerts).toMatchObject([{ message: expect.stringMatching(/: film\.mp4$/) }]);
  });

  test('words that only look like a file', async () => {
    share({ shareType: 'text', value: 'content://notes/1' });
    expect(await takeSharedItems()).toEqual([{ text: 'content://notes/1' }]);
  });
});
