import type { MessageForm } from './EmbeddedPageProps';

/** The script that hands a message to the listeners of the page in which it runs. */
export function deliveryScript(message: object, form: MessageForm, target: 'window' | 'document'): string {
  const json = JSON.stringify(message);
  const text = JSON.stringify(json);
  if (form === 'webView') return `${target}.dispatchEvent(new MessageEvent('message', { data: ${text} }));`;
  return `window.postMessage(${form === 'object' ? json : text}, '*');`;
}

/**
 * The page may have gone elsewhere by the time a script arrives, so the script itself asks where it is.
 * It calls no function to find out: a hostile page can replace any of them, but not `window.location`.
 */
export function onlyAt(origins: readonly string[], script: string): string {
  const conditions = origins.map((origin) => `window.location.origin === ${JSON.stringify(origin)}`);
  return `if (${conditions.join(' || ') || 'false'}) {\n${script}\n}\ntrue;`;
}
