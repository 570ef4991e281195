const ENCODED_SIGN = /%([2-7][\da-f])/gi;

/** To the end: some servers decode twice, and "%25%32%65" becomes "%2e" before it becomes ".". */
function decode(path: string): string {
  const next = path.replace(ENCODED_SIGN, (_, code: string) => String.fromCharCode(parseInt(code, 16)));
  return next === path ? path : decode(next);
}

/**
 * Whether an address leaves a folder that it has entered. With an id like "../../team/9" a request would become another
 * one. Many a server follows "..%2F" as well, and some "..;/".
 */
export function climbs(address: string) {
  // Networks leave out tabs and line ends.
  const path = decode(address.replace(/[?#].*/s, '').replace(/[\t\n\f\r]/g, ''));
  return /[\\/]\.\.(;[^\\/]*)?([\\/]|$)/.test(path);
}
