import { disk, eraseDisk } from '@test/platform/files/files';
import { clearDatabases } from '@test/platform/storage/database';
import { signIn } from '@test/signIn';

import { AppConfig } from '@/core/AppConfig';
import { OfflineStore } from '@/core/OfflineStore';
import { LearnerModule } from '@/models/module/LearnerModule';
import { files } from '@/platform/files/files';

import { deleteDownloadedModule, refreshStoredCopy } from './downloadedModule';

const urlOf = (name: string) => `https://files.test/course/${name}.pdf`;
const stored = (userName = 'asha') => OfflineStore.retrieveModuleDataForUser(userName);
const onDisk = () => [...disk.values()];

function download(moduleId: number, names: string[], userName = 'asha') {
  for (const name of names) disk.set(AppConfig.getFileBlobFromUrl(urlOf(name)), name);
  const record = { moduleId, name: 'Old', description: 'Kept', activities: [{ activityId: 1 }] };
  return OfflineStore.persistModuleData(userName, record, JSON.stringify([{ urls: names.map(urlOf) }]));
}

beforeEach(() => {
  signIn();
  OfflineStore.setOfflineEnabled(true);
  clearDatabases();
  eraseDisk();
});
afterEach(() => jest.restoreAllMocks());

test("deleting takes this user's record and its files, but for those that another module needs", async () => {
  await download(1, ['a', 'shared', 'gone']);
  await download(2, ['b', 'shared']);
  await download(1, [], 'ravi');
  disk.delete(AppConfig.getFileBlobFromUrl(urlOf('gone')));

  expect(await deleteDownloadedModule(1)).toBe(true);
  expect(onDisk()).toEqual(['shared', 'b']);
  expect(await stored()).toMatchObject([{ moduleId: 2 }]);
  expect(await stored('ravi')).toHaveLength(1);
  expect(await deleteDownloadedModule(1)).toBe(false);
});

test('the record stays until its last file is gone', async () => {
  await download(1, ['a', 'b']);
  jest.spyOn(files, 'remove').mockRejectedValueOnce(new Error('busy'));

  expect(await deleteDownloadedModule(1)).toBe(false);
  expect([onDisk(), (await stored()).length]).toEqual([['a'], 1]);
  expect(await deleteDownloadedModule(1)).toBe(true);
});

test("a list's record renews the stored one without emptying it, and never makes one", async () => {
  await download(1, ['a']);
  await refreshStoredCopy(new LearnerModule({ moduleId: 1, name: 'New', activities: [] }));
  await refreshStoredCopy(new LearnerModule({ moduleId: 2 }));

  const all = await stored();
  expect(all.map(({ moduleData }) => JSON.parse(moduleData))).toEqual([
    { moduleId: 1, name: 'New', description: 'Kept', activities: [{ activityId: 1 }] },
  ]);
  expect(all[0]?.fileUrls).toContain('a.pdf');
});
