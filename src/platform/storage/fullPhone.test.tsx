import { keychain } from './keychain';
import { keyValueStore } from './keyValueStore';

let mockHasRoom = false;

/** As the libraries do it, this run goes on with what it was told, and the next start with what reached the disk. */
const mockWrite = () => {
  if (!mockHasRoom) throw new Error('The disk is full');
};

// On an iPhone, only a change is written.
jest.mock('@react-native-async-storage/async-storage', () => {
  const known = new Set(['token']);
  return {
    multiRemove: async (keys: string[]) => {
      if (keys.filter((key) => known.delete(key)).length) mockWrite();
    },
    multiSet: async (pairs: [string, string][]) => {
      for (const [key] of pairs) known.add(key);
      mockWrite();
    },
  };
});

// On Android, only a removal tells whether it was written, and whether the changes before it were.
jest.mock('expo-secure-store', () => ({
  setItemAsync: async () => {},
  deleteItemAsync: async () => mockWrite(),
}));

test.each([
  ['removed', () => keyValueStore.remove(['token'])],
  ['a stored secret', () => keychain!.set('token', 'secret')],
])('on a phone without room, nothing is called %s that comes back with the next start', async (_, work) => {
  mockHasRoom = false;
  await expect(work()).rejects.toThrow('The disk is full');
  await expect(work()).rejects.toThrow('The disk is full');
  mockHasRoom = true;
  await work();
});
