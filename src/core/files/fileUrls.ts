import { getFileNameFromPath, pathUnder } from '@/core/base/fileNames';
import { files } from '@/platform/files/files';

const variant =
  (suffix: string) =>
  <Url extends string | null | undefined>(url: Url) =>
    (url && url.replace(/\.[^.]*$/, (extension) => suffix + extension)) as Url extends string ? string : Url;

/** The server keeps smaller copies of a picture beside it. A missing address stays missing. */
export const getThumbnailUrl = variant('_th');
export const getPosterImageUrl = variant('_Poster_Mobile');

/** A whole address stays as it is; anything else names a file among the app's documents. */
export const getFileUrl = (path: string) =>
  /(https?|file):\/\/|^(blob|content):/.test(path)
    ? path
    : `file://${pathUnder(files.documentFolder(), getFileNameFromPath(path))}`;

/** Such an attachment's name and extension are those of its `consumableUrl`. */
export const isVideoServiceAsset = (url?: string | null) => url?.startsWith('vs:vid') ?? false;

const USER_INFORMATION = '[A-Za-z\\d.-]+(:[A-Za-z\\d.&%$-]+)*@';
const FIRST_BYTE = '25[0-5]|2[0-4]\\d|1\\d\\d|[1-9]\\d?';
const IP_ADDRESS = `(${FIRST_BYTE})(\\.(${FIRST_BYTE}|0)){3}`;
const TOP_LEVEL = 'com|edu|gov|int|mil|net|org|biz|arpa|info|name|pro|aero|coop|museum|[A-Za-z]{2}';
const DOMAIN = `([A-Za-z\\d-]+\\.)+(${TOP_LEVEL})`;
const PATH_PART = "/($|[\\w.,?'\\\\+&%$#=~-]+)";
const WEB_ADDRESS = new RegExp(
  `^(https?|ftp)://(${USER_INFORMATION})*(${IP_ADDRESS}|${DOMAIN})(:\\d+)*(${PATH_PART})*$`,
);

export const validURL = (text: string) => WEB_ADDRESS.test(text);
