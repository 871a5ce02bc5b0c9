import AsyncStorage from '@react-native-async-storage/async-storage';

export const keyValue = {
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  remove: (key: string): Promise<void> => AsyncStorage.removeItem(key),
  // The library's own `clear` fails on an iPhone whose store has never been written.
  clear: async (kept: string[] = []): Promise<void> =>
    AsyncStorage.multiRemove((await AsyncStorage.getAllKeys()).filter((key) => !kept.includes(key))),
};
