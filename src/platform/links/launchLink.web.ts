import { takeFromAddress } from './takeFromAddress.web';

let link: string | undefined;

/** In the browser a link arrives as "?link=". */
export async function getLaunchLink(): Promise<string | undefined> {
  const tapped = takeFromAddress('link');
  if (tapped !== undefined) link = tapped || undefined;
  return link;
}

export function forgetLaunchLink() {
  link = undefined;
}
