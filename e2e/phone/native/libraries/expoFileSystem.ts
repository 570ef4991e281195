import { Emitter } from '../Emitter';
import type { NativeLibrary } from '../NativeLibrary';

const DOCUMENTS = 'file:///documents';
const CACHE = 'file:///cache';
const PICKED = 'file:///picked';

const keyOf = (uri: string) => uri.replace(/\/$/, '');

/** Files in memory. As on a phone, nothing can be written into a folder that isn't there. */
export const expoFileSystem: NativeLibrary = ({ files, network, engine }) => {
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

  return {
    expoModules: {
      FileSystem: {
        FileSystemFile,
        FileSystemDirectory,
        FileSystemDownloadTask: class extends Emitter {},
        FileSystemUploadTask: class extends Emitter {},
        documentDirectory: `${DOCUMENTS}/`,
        cacheDirectory: `${CACHE}/`,
        info: (uri: string) => ({
          exists: files.has(keyOf(uri)),
          isDirectory: files.get(keyOf(uri)) === 'folder',
        }),
        pickDirectoryAsync: async () => ({ uri: PICKED }),
        async downloadFileAsync(url: string, to: Entry, options?: { headers?: Record<string, string> }) {
          const { status, bytes } = await network.request(url, { headers: options?.headers });
          if (status >= 400) throw new engine.Error(`The download was answered with status ${status}.`);
          put(to.uri, bytes);
          return to.uri;
        },
      },
      ExponentFileSystem: null,
    },
  };
};
