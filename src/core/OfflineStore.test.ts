import { clearDatabases, databaseFiles } from '@test/platform/storage/database';
import { disk, eraseDisk } from '@test/platform/files/files';
import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { OfflineStore } from './OfflineStore';

const URL = 'https://acme.test/api/todo';

beforeEach(() => {
  signIn();
  OfflineStore.setOfflineEnabled(true);
  clearDatabases();
  eraseDisk();
});
afterEach(() => jest.restoreAllMocks());

test('without the permission nothing is written or read, and no file is made', async () => {
  jest.resetModules();
  const files = new Map(databaseFiles);
  databaseFiles.clear();
  const { OfflineStore: fresh } = await import('./OfflineStore');

  expect(await fresh.persistDataForUser('asha', URL, 'a')).toBe(false);
  await expect(fresh.retrievePersistedDataForUser('asha', URL)).rejects.toThrow();
  await expect(fresh.retrieveModuleDataForUser('asha')).rejects.toThrow();
  expect(await fresh.retrieveDataForQuizUser('asha', 1)).toBeUndefined();
  expect(databaseFiles.size).toBe(0);
  files.forEach((file, name) => databaseFiles.set(name, file));
});

describe('stored answers', () => {
  test('calls take effect in their order, though nobody waits between them', async () => {
    const reads = [OfflineStore.retrievePersistedDataForUser('asha', URL)];
    for (const texts of [['a'], ['b', 'c']]) {
      for (const text of texts) void OfflineStore.persistDataForUser('asha', URL, text);
      reads.push(OfflineStore.retrievePersistedDataForUser('asha', URL));
    }
    expect(await Promise.all(reads)).toEqual(['', 'a', 'c']);
  });

  test('in a burst every address gets its own text, whatever either holds', async () => {
    const addresses = Array.from({ length: 600 }, (_, i) => `${URL}?q=${i}' OR "1`);
    const textOf = (i: number) => (i % 7 ? `{"n":${i},"t":"\\u0000 \\" 🎓"}\n` : '');
    addresses.forEach(
      (address, i) => textOf(i) && OfflineStore.persistDataForUser('asha', address, textOf(i)),
    );

    const texts = await Promise.all(
      addresses.map((url) => OfflineStore.retrievePersistedDataForUser('asha', url)),
    );
    expect(texts).toEqual(addresses.map((_, i) => textOf(i)));
  });

  test('answers to analytics saves are not kept', async () => {
    const url = 'https://acme.test/modular/api/activity/updateAnalytics?moduleId=1';
    await OfflineStore.persistDataForUser('asha', url, 'true', '{}');
    expect(await OfflineStore.retrievePersistedDataForUser('asha', url, '{}')).toBe('');
  });

  test('one failed write is reported to its caller and holds up nothing', async () => {
    await OfflineStore.persistDataForUser('asha', URL, 'a');
    jest.spyOn([...databaseFiles.values()][0]!, 'all').mockImplementationOnce(() => {
      throw new Error('Disk full');
    });

    expect(await OfflineStore.persistDataForUser('asha', URL, 'b')).toBe(false);
    expect(await OfflineStore.persistDataForUser('asha', URL, 'c')).toBe(true);
    expect(await OfflineStore.retrievePersistedDataForUser('asha', URL)).toBe('c');
  });
});

test.each([
  ['another user', 'ravi', 'acme'],
  ["another organisation's user of the same name", 'asha', 'other'],
])('%s finds nothing', async (_, userName, dbPointer) => {
  void OfflineStore.persistDataForUser('asha', URL, 'a');
  void OfflineStore.persistModuleData('asha', { moduleId: 1 });
  void OfflineStore.persistDataForQuizUser('asha', 1, 2, '[]');
  void OfflineStore.persistDataForTimedQuizUser('asha', 1, 'acme', '{}');
  const findAll = (name: string, organization: string) =>
    Promise.all([
      OfflineStore.retrievePersistedDataForUser(name, URL),
      OfflineStore.retrieveModuleDataForUser(name),
      OfflineStore.retrieveDataForQuizUser(name, 1),
      OfflineStore.retrieveDataForTimedQuizUser(name, 1, organization),
    ]);

  signIn({ user: { userName, dbPointer } });
  expect(await findAll(userName, dbPointer)).toEqual(['', [], null, null]);
  signIn();
  expect(await findAll('asha', 'acme')).toEqual(['a', [expect.anything()], expect.anything(), '{}']);
});

test('a module that is saved again keeps its files and its place; removing it leaves that of others', async () => {
  const record = (moduleId: number, text: string) => ({ moduleId, toString: () => text });
  await OfflineStore.persistModuleData('asha', record(9, 'old'), '[{"urls":["a"]}]');
  await OfflineStore.persistModuleData('asha', { moduleId: 3 });
  await OfflineStore.persistModuleData('ravi', record(9, 'old'));
  await OfflineStore.persistModuleData('asha', record(9, 'new'));
  expect(await OfflineStore.retrieveModuleDataForUser('asha')).toEqual([
    { moduleId: 9, moduleData: 'new', fileUrls: '[{"urls":["a"]}]' },
    { moduleId: 3, moduleData: '{"moduleId":3}', fileUrls: '[]' },
  ]);

  await OfflineStore.removeModule('asha', 9);
  expect(await OfflineStore.retrieveModuleDataForUser('asha')).toMatchObject([{ moduleId: 3 }]);
  expect(await OfflineStore.retrieveModuleDataForUser('ravi')).toMatchObject([{ moduleId: 9 }]);
});

test('a quiz keeps its latest submission, and its latest progress until that is removed', async () => {
  for (const version of [1, 2]) {
    await OfflineStore.persistDataForQuizUser('asha', 5, version, `[${version}]`);
    await OfflineStore.persistDataForTimedQuizUser('asha', 5, 'acme', `progress ${version}`);
  }
  expect(await OfflineStore.retrieveDataForTimedQuizUser('asha', 5, 'acme')).toBe('progress 2');

  await OfflineStore.removeTimedQuizData(5, 'asha', 'acme');
  expect(await OfflineStore.retrieveDataForTimedQuizUser('asha', 5, 'acme')).toBeNull();
  expect(await OfflineStore.retrieveDataForQuizUser('asha', 5)).toEqual({
    id: 5,
    userName: 'asha',
    participantStatus: 2,
    questionAnswers: '[2]',
  });
});

describe('downloads', () => {
  test("files land in the user's hidden folder, and no address leads out of it", async () => {
    stubServer({ cdn: () => 'content' });
    const groups = [
      { urls: ['https://cdn.test/doc7/Page%201.png?sig=1'] },
      { urls: ['https://cdn.test/../a.png'] },
    ];

    expect(await OfflineStore.downloadFiles(groups)).toBe(true);
    expect([...disk.keys()]).toEqual([
      '/documents/.1001-acme/doc7/Page_1.png',
      '/documents/.1001-acme/_/a.png',
    ]);
  });

  test('a refused file ends the download as a failure and leaves only the files before it', async () => {
    const sent = stubServer({ '2.png': () => status(403), cdn: () => 'content' });
    const urls = [1, 2, 3].map((page) => `https://cdn.test/doc/${page}.png`);

    expect(await OfflineStore.downloadFiles([{ urls }])).toBe(false);
    expect([...disk.keys()]).toEqual(['/documents/.1001-acme/doc/1.png']);
    expect(sent).toHaveLength(2);
  });

  test('nothing more is fetched for a user whose place another has taken', async () => {
    const sent = stubServer({ cdn: () => signIn({ user: { userName: 'ravi' } }) && 'content' });
    const urls = [1, 2].map((page) => `https://cdn.test/doc/${page}.png`);

    expect(await OfflineStore.downloadFiles([{ urls }])).toBe(false);
    expect(sent).toHaveLength(1);
  });
});
