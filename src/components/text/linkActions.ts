import { showNotice } from '@/components/notice/showNotice';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { texts } from '@/language/texts';
import { copyText } from '@/platform/clipboard';
import { openLink } from '@/platform/openLink';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { hasWebScheme } from './splitAtLinks';

export const { linkStyle } = AppStyleSheet.create({
  linkStyle: { color: CurrentTheme.Theme.HYPERLINK, textDecorationLine: 'underline' },
});

export async function copyURL(address: string) {
  if (await copyText(address)) showNotice({ text: texts().share.copyLinkSuccess, duration: 'short' });
  else showNotice({ text: texts().common.alert.somethingWentWrong, color: 'ALERT', duration: 'short' });
}

/** What can't be opened is copied, so that a tap on a link always does something. */
export async function openURL(address: string) {
  const isOpened = hasWebScheme(address) && (await openLink(address));
  if (!isOpened) await copyURL(address);
}
