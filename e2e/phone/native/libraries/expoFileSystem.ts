import { Emitter } from '../Emitter';
import type { NativeLibrary } from '../NativeLibrary';

const DOCUMENTS = 'file:///documents';
const CACHE = 'file:///cache';
const PICKED = 'file:///picked';
/** Both systems give up a download of which nothing has come for so long. */
const LONGEST_SILENCE_MS = 60_000;

const keyOf = (uri: string) => uri.replace(/\/$/, '');

/** Files in memory. As on a phone, nothing can be written into a folder that isn't there. */
export const expoFileSystem: NativeLibrary = (phone) => {
  const { files, network, engine, clock } = phone;
  for (const folder of [DOCUMENTS, CACHE, PICKED]) files.set(folder, 'folder');

  function put(key: string, content: Uint8Array | 'folder', makesFolders = false) {
    const parent = key.slice(0, key.lastIndexOf('/'));
    if (makesFolders && parent !== 'file://' && !files.has(parent)) put(parent, 'folder', true);
    if (files.get(parent) !== 'folder') throw new engine.Error(`There is no folder ${parent}.`);
    files.set(key, content);
  }

  function read(uri: string) {
    const content = files.get(uri);
    if (!content || content === 'folder') throw new engine.Error(`There is no file ${uri}.`);
    return Buffer.from(content);
  }

  class Entry {
    constructor(public uri: string) {}

    validatePath() {}
    get exists() {
      return files.has(keyOf(this.uri));
    }
    delete() {
      const own = keyOf(this.uri);
      for (const key of files.keys()) if (key === own || key.startsWith(`${own}/`)) files.delete(key);
    }
  }

  class FileSystemDirectory extends Entry {
    create({ intermediates = false } = {}) {
      if (!this.exists) put(keyOf(this.uri), 'folder', intermediates);
    }
  }

  class FileSystemFile extends Entry {
    get size() {
      return this.exists ? read(this.uri).length : 0;
    }
    write(content: string | Uint8Array, { encoding = 'utf8' }: { encoding?: BufferEncoding } = {}) {
      put(this.uri, Buffer.from(content as string, encoding));
    }
    open() {
      const bytes = read(this.uri);
      const handle = {
        offset: 0,
        readBytes: (length: number) =>
          new engine.Uint8Array(bytes.subarray(handle.offset, (handle.offset += length))),
        close() {},
      };
      return handle;
    }
    async text() {
      return read(this.uri).toString();
    }
    async base64() {
      return read(this.uri).toString('base64');
    }
    async bytes() {
      return new engine.Uint8Array(read(this.uri));
    }
    async copy(to: Entry) {
      const name = this.uri.slice(this.uri.lastIndexOf('/'));
      put(to instanceof FileSystemDirectory ? keyOf(to.uri) + name : to.uri, read(this.uri));
    }
    async move(to: Entry) {
      await this.copy(to);
      this.delete();
    }
  }

  /** Makes the folders that are missing, and writes over an older file. */
  class FileSystemDownloadTask extends Emitter {
    cancel = () => {};

    async start(url: string, to: Entry, { headers }: { headers?: Record<string, string> } = {}) {
      const cancelled = new Promise<never>((_, reject) => {
        this.cancel = () => {
          if (phone.platform === 'ios') return reject(new engine.Error('The download was cancelled.'));
          // Android stops between two pieces, and tells nobody.
          put(to.uri, new Uint8Array(), true);
        };
      });
      const silence = new Promise<never>((_, reject) =>
        clock.after(LONGEST_SILENCE_MS, () => reject(new engine.Error('The request timed out.'))),
      );
      const answer = network.request(url, { headers });
      const { status, bytes } = await Promise.race([cancelled, silence, answer]);
      if (status < 200 || status >= 300) throw new engine.Error(`HTTP ${status}`);
      put(to.uri, bytes, true);
      this.emit('progress', { bytesWritten: bytes.length, totalBytes: bytes.length });
      return to.uri;
    }
  }

  return {
    expoModules: {
      FileSystem: {
        FileSystemFile,
        FileSystemDirectory,
        FileSystemDownloadTask,
        FileSystemUploadTask: class extends Emitter {},
        documentDirectory: `${DOCUMENTS}/`,
        cacheDirectory: `${CACHE}/`,
        info: (uri: string) => ({
          exists: files.has(keyOf(uri)),
          isDirectory: files.get(keyOf(uri)) === 'folder',
        }),
        pickDirectoryAsync: async () => ({ uri: PICKED }),
        downloadFileAsync: () =>
          phone.fault('downloadFileAsync keeps all other requests of an Android app waiting: use a task'),
      },
      ExponentFileSystem: null,
    },
  };
};
