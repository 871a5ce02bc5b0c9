import * as Sharing from 'expo-sharing';
import BlobUtil from 'react-native-blob-util';
import { keyValue } from './storage/keyValue';

const mockKeychain = new Map<string, string>();
/** Path to content. */
const mockFiles = new Map<string, string>();

jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => mockKeychain.get(key) ?? null,
  setItemAsync: async (key: string, value: string) => void mockKeychain.set(key, value),
}));

jest.mock('expo-sharing', () => ({
  getSharedPayloads: jest.fn(),
  getResolvedSharedPayloadsAsync: jest.fn(),
  // As the library does on both phones.
  clearSharedPayloads() {
    for (const path of mockFiles.keys()) if (path.includes('/expo-sharing/')) mockFiles.delete(path);
  },
}));

/** Who was handed the session. Our server redirects everything to a stranger. */
const mockReached: string[] = [];

jest.mock('react-native-blob-util', () => ({
  wrap: (path: string) => path,
  config: ({ followRedirect = true }) => ({
    fetch() {
      mockReached.push('server', ...(followRedirect ? ['stranger'] : []));
      const status = followRedirect ? 200 : 302;
      const task = Promise.resolve({ info: () => ({ status }), text: () => '', path: () => '/cache/reply' });
      return Object.assign(task, { uploadProgress: () => task });
    },
  }),
  fs: {
    dirs: { CacheDir: '/cache' },
    unlink: async () => undefined,
    async stat(path: string) {
      if (!mockFiles.has(path)) throw new Error('No such file');
    },
    mkdir: async () => undefined,
    async mv(from: string, to: string) {
      mockFiles.set(to, mockFiles.get(from) ?? 'missing');
    },
  },
}));

// By their whole names, because tests get the browser forms otherwise.
const { secret } = jest.requireActual<typeof import('./storage/secret')>('./storage/secret.ts');
const { takeSharedItems } =
  jest.requireActual<typeof import('./outside/sharedItems')>('./outside/sharedItems.ts');
const { downloadFile, upload } =
  jest.requireActual<typeof import('./storage/transfer')>('./storage/transfer.ts');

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

test('a token that the keychain kept from an earlier installation signs nobody in', async () => {
  await secret.set('ACCESS_TOKEN', 'token-7');
  expect(await secret.get('ACCESS_TOKEN')).toBe('token-7');
  await keyValue.clear();
  expect(await secret.get('ACCESS_TOKEN')).toBeNull();
});

test('a shared file is handed over once, and is still there afterwards', async () => {
  const shared = { shareType: 'file', value: 'content://notes/1', mimeType: 'application/pdf' } as const;
  const folder = `${BlobUtil.fs.dirs.CacheDir}/expo-sharing/1`;
  mockFiles.set(`${folder}/Test #1.pdf`, 'the worksheet');
  jest.mocked(Sharing.getSharedPayloads).mockReturnValue([shared]);
  jest
    .mocked(Sharing.getResolvedSharedPayloadsAsync)
    .mockResolvedValue([
      { ...shared, contentUri: `file:${folder}/Test%20%231.pdf` } as Sharing.ResolvedSharePayload,
    ]);

  const [[item], again] = await Promise.all([takeSharedItems(), takeSharedItems()]);
  expect(again).toEqual([]);
  expect(item?.fileName).toBe('Test #1.pdf');
  expect(mockFiles.get(decodeURIComponent(new URL(item?.filePath ?? '').pathname))).toBe('the worksheet');
});
