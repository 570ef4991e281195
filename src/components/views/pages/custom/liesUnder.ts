import { climbs } from '@/core/base/climbs';
import { originOf } from '@/platform/links/originOf';

/** Whether an address is that of `base` or of something in it. "/player-two" isn't in "/player". */
export function liesUnder(address: string, base: string) {
  const origin = originOf(address);
  const isThere = !!origin && origin === originOf(base) && !climbs(address);
  return isThere && folderOf(address).startsWith(folderOf(base));
}

const folderOf = (address: string) => new URL(address.trim()).pathname.replace(/\/?$/, '/');
