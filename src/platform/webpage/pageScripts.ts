import type { MessageForm } from './EmbeddedPageProps';

/** The script that hands a message to the listeners of the page in which it runs. */
export function deliveryScript(message: object, form: MessageForm, target: 'window' | 'document'): string {
  const json = JSON.stringify(message);
  return form === 'webView'
    ? `${target}.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(json)} }));`
    : `window.postMessage(${json}, '*');`;
}

/**
 * The page may have gone elsewhere by the time a script arrives, so the script itself asks where it is.
 * It calls no function to find out: a hostile page can replace any of them, but not `window.location`.
 */
export function onlyAt(origins: readonly string[], script: string): string {
  const conditions = origins.map((origin) => `window.location.origin === ${JSON.stringify(origin)}`);
  return `if (${conditions.join(' || ') || 'false'}) {\n${script}\n}\ntrue;`;
}

export const PAGE_SCROLLS = 'embedded-page:scrolls';
export const PAGE_FITS = 'embedded-page:fits';

/**
 * Makes a page say whether it scrolls. It keeps looking, as pages fill themselves late and phones are turned. One
 * that hides its overflow scrolls within itself at most, of which the web view hears nothing.
 */
export const scrollableScript = `
(function () {
  var told;
  setInterval(function () {
    var root = document.documentElement;
    if (document.readyState !== 'complete' || !document.body) return;
    var overflow = getComputedStyle(root).overflowY;
    if (overflow === 'visible') overflow = getComputedStyle(document.body).overflowY;
    var isLonger = (document.scrollingElement || root).scrollHeight > window.innerHeight + 1;
    var news = isLonger && overflow !== 'hidden' && overflow !== 'clip' ? '${PAGE_SCROLLS}' : '${PAGE_FITS}';
    if (news !== told) window.ReactNativeWebView.postMessage((told = news));
  }, 500);
})();`;
