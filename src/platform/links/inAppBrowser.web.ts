import type { BrowserResult, BrowserSettings } from './BrowserSettings';

const WATCH_INTERVAL = 300;

export const isInAppBrowserAvailable = async (): Promise<boolean> => true;

/** The window stands beside the app, and can stay. */
export async function closeInAppBrowser() {}

/** A small window over the app stands in for the in-app browser. Resolves when it is closed. */
export async function openInAppBrowser(url: string, _settings: BrowserSettings): Promise<BrowserResult> {
  const page = window.open(url, '_blank', `popup,width=${window.innerWidth},height=${window.innerHeight}`);
  if (!page) throw new Error('The browser has blocked the new window.');
  // "noopener" would keep the page from the app too, but then nothing could see it close.
  page.opener = null;

  while (!page.closed) await new Promise((resolve) => setTimeout(resolve, WATCH_INTERVAL));
  return { type: 'cancel' };
}
