import { showNotice } from '@/components/notice/showNotice';
import { texts } from '@/language/texts';
import { openLink } from '@/platform/links/openLink';

/** Hands an address to the device. It is never copied in place of that: it may hold the user's token. */
export async function openOutside(url: string) {
  if (!(await openLink(url))) showNotice({ text: texts().common.alert.cannotOpenLink, color: 'ALERT' });
}
