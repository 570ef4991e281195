import type { FileSystem } from './FileSystem';
import { toPath } from './fileUri';

/** Long enough for the browser to have read the file that it was handed. */
const HAND_OVER_MS = 60_000;

/** The app's folders lie in the browser's private file system of our origin. */
export const files: FileSystem = {
  documentFolder: () => '/documents',
  cacheFolder: () => '/cache',
  exists: (path) =>
    fileAt(path).then(
      () => true,
      // A folder is there too, though it is no file.
      (error: DOMException) => error.name === 'TypeMismatchError',
    ),
  async makeFolder(path) {
    await folderAt(piecesOf(path), { create: true });
  },
  async remove(path) {
    if (!(await files.exists(path))) return;
    const { folder, name } = await locate(path);
    await folder.removeEntry(name, { recursive: true });
  },
  async move(from, to) {
    const { folder, name } = await locate(to);
    await ((await fileAt(from)) as MovableFile).move(folder, name);
  },
  sizeOf: async (source) => (await blobOf(source)).size,
  async copy(source, to, range) {
    const whole = await blobOf(source);
    const target = await (await fileAt(to, { create: true })).createWritable();
    await target.write(range ? whole.slice(range.offset, range.offset + range.length) : whole);
    await target.close();
  },
  async readBase64(path) {
    const file = await read(path);
    return new Promise((resolve, reject) => {
      const reader = new FileReader();
      reader.onload = () => resolve(String(reader.result).split(',')[1] ?? '');
      reader.onerror = () => reject(reader.error);
      reader.readAsDataURL(file);
    });
  },
  async writeBase64(path, content) {
    const target = await (await fileAt(path, { create: true })).createWritable();
    await target.write(Uint8Array.from(atob(content), (byte) => byte.charCodeAt(0)));
    await target.close();
  },
  addressOf: async (path) => URL.createObjectURL(await read(path)),
  async download(url, path, { onProgress, ...options } = {}) {
    const response = await fetch(url, { ...options, cache: 'no-store' });
    if (!response.ok) throw new Error(`The download was answered with status ${response.status}.`);
    const target = await (await fileAt(path, { create: true })).createWritable();
    const total = Number(response.headers.get('Content-Length'));
    const body =
      onProgress && total ? response.body?.pipeThrough(counting(total, onProgress)) : response.body;
    await (body ? body.pipeTo(target) : target.close());
  },
  async copyToDownloads(path, mimeType) {
    const file = await read(path);
    const href = URL.createObjectURL(new Blob([file], { type: mimeType }));
    Object.assign(document.createElement('a'), { href, download: file.name }).click();
    setTimeout(() => URL.revokeObjectURL(href), HAND_OVER_MS);
  },
};

function counting(total: number, onProgress: (received: number) => void) {
  let received = 0;
  return new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
    transform(piece, controller) {
      received += piece.length;
      onProgress(received / total);
      controller.enqueue(piece);
    },
  });
}

// The browsers have `move`; TypeScript's description of them doesn't yet.
type MovableFile = FileSystemFileHandle & {
  move(folder: FileSystemDirectoryHandle, name: string): Promise<void>;
};

const piecesOf = (path: string) => toPath(path).split('/').filter(Boolean);

async function folderAt(pieces: string[], options?: { create: boolean }) {
  let folder = await navigator.storage.getDirectory();
  for (const piece of pieces) folder = await folder.getDirectoryHandle(piece, options);
  return folder;
}

async function locate(path: string) {
  const pieces = piecesOf(path);
  const name = pieces.pop() ?? '';
  return { folder: await folderAt(pieces), name };
}

async function fileAt(path: string, options?: { create: boolean }) {
  const { folder, name } = await locate(path);
  return folder.getFileHandle(name, options);
}

const read = async (path: string) => (await fileAt(path)).getFile();

/** One of our files, or what a picker, the camera or the recorder holds in memory. */
export const blobOf = async (source: string): Promise<Blob> =>
  /^(blob|data):/.test(source) ? (await fetch(source)).blob() : read(source);
