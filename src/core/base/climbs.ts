/** The signs of a path, also encoded, and by some senders twice. Networks leave out tabs and line ends. */
const DISGUISED = /%(?:25)*(2e|2f|5c|3b)|[\t\n\f\r]/gi;

/**
 * Whether an address leaves a folder that it has entered. With an id like "../../team/9" a request would become another
 * one. Many a server follows "..%2F" as well, and some "..;/".
 */
export function climbs(address: string) {
  const path = address
    .replace(/[?#].*/s, '')
    .replace(DISGUISED, (_, code?: string) => (code ? decodeURIComponent(`%${code}`) : ''));
  return /[\\/]\.\.(;[^\\/]*)?([\\/]|$)/.test(path);
}
