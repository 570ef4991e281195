import { copyURL } from '@/components/text/linkActions';
import { openLink } from '@/platform/openLink';

/** For the addresses that the parser let through. What no app takes is copied, so that a tap always does something. */
export async function openHtmlLink(href: string) {
  if (!(await openLink(href))) await copyURL(href);
}
