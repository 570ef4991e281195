import { afterLast, before } from './StringUtils';

/** A name from outside as one step of a path: whatever would lead to another place becomes "_". */
export const safePathPiece = (name: string | undefined) =>
  !name || /^\.\.?$|[/\\\0]/.test(name) ? '_' : name;

/** A path that lies under the folder, whatever the names hold. */
export const pathUnder = (folder: string, ...names: (string | undefined)[]) =>
  [folder, ...names.map(safePathPiece)].join('/');

/** Leaves ASCII letters, digits, "_" and the dot before the extension; the rest becomes "_". */
export const replaceSpaceInFileName = (name: string) =>
  name && name.trim().replace(/[^\w.]+|\.(?![^.]+$)/g, '_');

/** A name that is followed by a query isn't cleaned: stored files are found by this rule. */
export function getFileNameFromPath(path: string) {
  const last = afterLast(path, '/');
  return last.includes('?') ? before(last, '?') : replaceSpaceInFileName(last);
}

export const getFileNameFromUrlWithParams = (url: string) =>
  replaceSpaceInFileName(afterLast(before(url, '?'), '/'));

export function getFileNameFromContentDisposition(header: string | null | undefined) {
  if (!header?.includes('attachment')) return '';
  const value = /filename[^;=\r\n]*=((['"]).*?\2|[^;\r\n]*)/.exec(header)?.[1] ?? '';
  return value.replace(/['"]/g, '');
}

export const getFileExtensionFromFileUrl = (url = '') =>
  url.includes('.') ? before(afterLast(url, '.'), '?') : url;

export const getFileExtensionFromSharableUrl = (url = '') => getFileExtensionFromFileUrl(before(url, '?'));

export const getFileExtensionFromType = (mimeType = '') => afterLast(mimeType, '/');

export const addFileExtensionInFileName = (name: string, extension: string) =>
  afterLast(name, '.').toLowerCase() === extension.toLowerCase() ? name : `${name}.${extension}`;

interface NamedFile {
  fileName: string;
  type?: string | null;
}

const USUAL_EXTENSIONS = new Map([
  ['quicktime', 'mov'],
  ['jpeg', 'jpg'],
]);

/** Changes the record in place. False when its type names no extension. */
export function addExtensionToFileName(file: NamedFile) {
  const extension = getFileExtensionFromType(file.type ?? '');
  if (extension) file.fileName += `.${USUAL_EXTENSIONS.get(extension) ?? extension}`;
  return extension !== '';
}

/** Whether the name has exactly one extension, after giving one to a name that had none. */
export function checkAndAddExtensionToFileName(file: NamedFile) {
  const dots = file.fileName.split('.').length - 1;
  return dots === 0 ? addExtensionToFileName(file) : dots === 1;
}
