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

jest.mock('react-native-blob-util', () => ({
  fs: {
    dirs: { CacheDir: '/cache' },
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
