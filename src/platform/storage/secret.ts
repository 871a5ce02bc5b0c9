import * as SecureStore from 'expo-secure-store';
import { keyValue } from './keyValue';

// Readable while the phone is locked, for a push that arrives then; never part of a backup.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

// An iPhone's keychain outlives the app, the key-value store does not. A secret without its mark there is
// left from an earlier installation.
const markOf = (key: string) => `${key}_IS_KEPT`;

/** The keychain or keystore. */
export const secret = {
  async get(key: string): Promise<string | null> {
    return (await keyValue.get(markOf(key))) ? SecureStore.getItemAsync(key, options) : null;
  },

  async set(key: string, value: string): Promise<void> {
    await SecureStore.setItemAsync(key, value, options);
    await keyValue.set(markOf(key), 'true');
  },

  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key, options),
};
