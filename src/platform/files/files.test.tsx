import { files } from './files';

/** Address → content. */
const mockDisk = new Map<string, string | undefined>();

jest.mock('expo-file-system', () => {
  class Entry {
    uri: string;
    exists = true;
    constructor(uri: string) {
      this.uri = decodeURIComponent(uri);
    }
    text = async () => 'content://downloads';
    async copy(folder: Entry) {
      const target = `${folder.uri}/${this.uri.split('/').pop()}`;
      if (mockDisk.has(target)) throw Object.assign(new Error(), { code: 'ERR_DESTINATION_ALREADY_EXISTS' });
      mockDisk.set(target, mockDisk.get(this.uri));
    }
    async move(target: Entry) {
      mockDisk.set(target.uri, mockDisk.get(this.uri));
      mockDisk.delete(this.uri);
    }
  }
  return { File: Entry, Directory: Entry, Paths: {} };
});

test("a download never replaces a file in the user's Downloads, and stays where a viewer looks for it", async () => {
  mockDisk.set('content://downloads/Guide.pdf', 'their own');
  mockDisk.set('content://downloads/Guide (1).pdf', 'an earlier one');
  mockDisk.set('file:///cache/Guide.pdf', 'new');

  await files.copyToDownloads('/cache/Guide.pdf', 'application/pdf');
  expect(Object.fromEntries(mockDisk)).toEqual({
    'content://downloads/Guide.pdf': 'their own',
    'content://downloads/Guide (1).pdf': 'an earlier one',
    'content://downloads/Guide (2).pdf': 'new',
    'file:///cache/Guide.pdf': 'new',
  });
});
