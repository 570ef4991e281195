import type { ShownAttachment } from '@/components/views/media/attachment/ShownAttachment';
import { AppConfig } from '@/core/AppConfig';
import { objectsIn } from '@/core/base/json';
import { RequestError, requestJson } from '@/core/http/requestJson';
import type { ConvertedPageInfo } from '@/models/activity/DocumentActivityDetails';

/** At least one page, or a rejection. */
export async function fetchAttachmentPages(
  apiUrl: string,
  attachment: ShownAttachment,
  signal?: AbortSignal,
) {
  // The services' paths end in "/" already, and are asked with both.
  const address = AppConfig.getApiUrl(`${apiUrl}/${encodeURIComponent(attachment.attachmentId ?? 0)}`);
  const pages = objectsIn(await requestJson<ConvertedPageInfo[] | undefined>(address, { signal }));
  if (pages.length === 0) throw new RequestError('unreadable', { status: 200 }, address);
  return pages;
}
