import type { FileSystem } from '@/platform/files/FileSystem';
import { toPath } from '@/platform/files/fileUri';

/** The device's files as path → text. The public Downloads folder is "/downloads". */
export const disk = new Map<string, string>();
const folders = new Set<string>();

export function eraseDisk() {
  disk.clear();
  folders.clear();
}

const isUnder = (folder: string, path: string) => `${path}/`.startsWith(`${folder}/`);

function read(path: string) {
  const content = disk.get(path);
  if (content === undefined) throw new Error(`No file at ${path}`);
  return content;
}

export const files: FileSystem = {
  documentFolder: () => '/documents',
  cacheFolder: () => '/cache',
  exists: async (path) => [...disk.keys(), ...folders].some((known) => isUnder(path, known)),
  makeFolder: async (path) => void folders.add(path),
  async remove(path) {
    for (const known of [...disk.keys(), ...folders].filter((known) => isUnder(path, known))) {
      disk.delete(known);
      folders.delete(known);
    }
  },
  async move(from, to) {
    disk.set(to, read(from));
    disk.delete(from);
  },
  sizeOf: async (source) => read(toPath(source)).length,
  copy: async (source, to, range) =>
    void disk.set(to, read(toPath(source)).slice(range?.offset, range && range.offset + range.length)),
  readBase64: async (path) => Buffer.from(read(path)).toString('base64'),
  writeBase64: async (path, content) => void disk.set(path, Buffer.from(content, 'base64').toString()),
  addressOf: async (path) => `file://${path}`,
  async download(url, path, options) {
    if (!(await files.exists(path.slice(0, path.lastIndexOf('/'))))) throw new Error(`No folder for ${path}`);
    const response = await fetch(url, options);
    // The worst that a device may do: write what came, and fail afterwards.
    disk.set(path, await response.text());
    if (!response.ok) throw new Error(`Status ${response.status}`);
  },
  copyToDownloads: async (path) => void disk.set(`/downloads/${path.split('/').pop()}`, read(path)),
};
