import type { BrowserResult, BrowserSettings } from '../../../src/platform/links/BrowserSettings';

export const isInAppBrowserAvailable = jest.fn(async () => true);

export const closeInAppBrowser = jest.fn(async () => {});

/** The user closes the page at once. */
export const openInAppBrowser = jest.fn(
  async (_url: string, _settings: BrowserSettings): Promise<BrowserResult> => ({ type: 'cancel' }),
);
