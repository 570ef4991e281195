import { showNotice } from '@/components/notice/showNotice';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { texts } from '@/language/texts';
import { copyText } from '@/platform/share/clipboard';
import { openLink } from '@/platform/links/openLink';
import { visibleAnywhere } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { hasWebScheme } from './splitAtLinks';

export const { linkStyle } = AppStyleSheet.create({
  linkStyle: { color: visibleAnywhere(CurrentTheme.Theme.HYPERLINK), textDecorationLine: 'underline' },
});

export async function copyURL(address: string) {
  if (await copyText(address)) showNotice({ text: texts().share.copyLinkSuccess, duration: 'short' });
  else showNotice({ text: texts().common.alert.somethingWentWrong, color: 'ALERT', duration: 'short' });
}

/** For an address whose scheme has been checked. What no app takes is copied, so that a tap always does something. */
export async function openOrCopy(address: string) {
  if (!(await openLink(address))) await copyURL(address);
}

/** Opens a web address, and copies any other. */
export const openURL = (address: string) => (hasWebScheme(address) ? openOrCopy(address) : copyURL(address));
