import type { ShareOptions } from 'react-native';

import { files } from '@/platform/files/files';
import type { ShareContent, ShareResult } from './ShareContent';

/** What a tab can show. Anything else it would only download a second time. */
const VIEWABLE = /^(image\/(png|jpe?g|gif|webp)|video\/|audio\/|application\/pdf)/;

/** Where the browser has no share sheet, a text goes to the clipboard and a file to the downloads. */
export async function showShareSheet(
  { title, message, url }: ShareContent,
  _options?: ShareOptions,
): Promise<ShareResult> {
  if (url?.startsWith('file://')) await files.copyToDownloads(url, '');
  else if (navigator.share) await navigator.share({ title, text: message, url });
  else await navigator.clipboard.writeText([message, url].filter(Boolean).join(' '));
  return { action: 'sharedAction' };
}

export async function openInViewer(path: string, mimeType: string) {
  if (!VIEWABLE.test(mimeType)) return;
  // Shown as the given type, whatever its name says: a web page would run with the app's own rights.
  const content = await (await fetch(await files.addressOf(path))).blob();
  window.open(URL.createObjectURL(new Blob([content], { type: mimeType })), '_blank', 'noopener');
}
