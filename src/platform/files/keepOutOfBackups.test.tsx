import { TurboModuleRegistry } from 'react-native';

import { openDatabase } from '../storage/database';

const mockExclude = jest.fn(async () => {});

jest.mock('expo-sqlite', () => ({
  defaultDatabaseDirectory: '/var/My App/Documents/SQLite',
  openDatabaseAsync: async () => ({ execAsync: async () => {} }),
}));

test("an iPhone's backups leave the offline database out, and one that refuses costs nothing", async () => {
  const getModule = jest.spyOn(TurboModuleRegistry, 'get');
  getModule.mockReturnValue({ excludeFromBackupKey: mockExclude } as never);

  await openDatabase('a.sqlite');
  // An address with a bare space is none to iOS, which then does nothing and says so to nobody.
  expect(mockExclude.mock.calls).toEqual([['file:///var/My%20App/Documents/SQLite']]);

  mockExclude.mockRejectedValue(new Error('No such folder'));
  await expect(openDatabase('a.sqlite')).resolves.toBeDefined();
});
