import { afterLast } from './StringUtils';

// Each part ends at a sign that it can't hold, so the check takes linear time whatever is typed.
const LABEL = '[a-z\\d](?:[a-z\\d-]*[a-z\\d])?';
const HOST = `(?:${LABEL}\\.)+[a-z]{2,}|(?:\\d{1,3}\\.){3}\\d{1,3}`;
const AFTER_HOST = '(?::\\d+)?(?:/[\\w%.~+/-]*)?(?:\\?[\\w;&%.~+=-]*)?(?:#[\\w-]*)?';
const ADDRESS = new RegExp(`^(?:https?://)?(?:${HOST})${AFTER_HOST}$`, 'i');

export const UrlUtils = {
  /** Encodes nothing: the caller does, where a value needs it. */
  getQueryParamsFromObject(values: Record<string, string | number | boolean | null | undefined>) {
    const pairs = Object.entries(values).map(([key, value]) => `${key}=${value ?? ''}`);
    return `?${pairs.join('&')}`;
  },

  /** Whether a typed text is a whole web address, with or without its scheme. */
  validURL: (text: string) => ADDRESS.test(text),

  /** Whether a provider's address still waits for the place to come back to. */
  checkInCompleteUrl: (url: string) => afterLast(url, '?') === 'where=',
};
