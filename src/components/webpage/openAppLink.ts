import { showNotice } from '@/components/notice/showNotice';
import { isWebLink } from '@/core/config/linkHosts';
import { buildSettings } from '@/core/state/buildSettings';
import { texts } from '@/language/texts';
import { openLink } from '@/platform/links/openLink';

/** The phone would hand such a link back to the app, and the token in it could sign somebody else in. */
function isOwn(link: string) {
  const { APP_SCHEME, APP_ID, IOS_APP_ID } = buildSettings;
  const scheme = link.split(':')[0]!.toLowerCase();
  return (
    [APP_SCHEME, APP_ID, IOS_APP_ID].some((own) => own?.toLowerCase() === scheme) ||
    /^(msauth|com\.googleusercontent\.)/.test(scheme)
  );
}

/** Pages made for Android's browsers wrap a link, say to a payment app, so that they can name an app and a fallback. */
const withoutWrapping = (link: string) =>
  link.replace(/^intent:(.*?)#Intent;(?:.*;)?scheme=([^;]+);.*$/is, '$2:$1');

/** Hands over what a page links to and only another app can open. Pages do it by themselves too. */
export async function openAppLink(address: string) {
  const link = withoutWrapping(address);
  if (isOwn(link) || isWebLink(link)) return;
  if (!(await openLink(link))) showNotice({ text: texts().common.alert.cannotOpenLink, color: 'ALERT' });
}
