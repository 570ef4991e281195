import { LoadingState } from '@/components/lists/LoadingState';
import { useFetch } from '@/components/lists/useFetch';
import type { ShownAttachment } from '@/components/views/media/attachment/ShownAttachment';

import { fetchAttachmentPages } from './fetchAttachmentPages';

/** Where a sound or a video plays: at its first page where there is a page service, else at its own address. */
export function useMediaUrl(attachment: ShownAttachment, ownUrl: string, apiUrl?: string) {
  const { data: pages, ...status } = useFetch(
    (signal) => (apiUrl ? fetchAttachmentPages(apiUrl, attachment, signal) : noAnswer()),
    { query: [apiUrl, attachment.attachmentId] },
  );
  const loadingState = apiUrl ? status.loadingState : LoadingState.FETCHED_AND_AVAILABLE;
  return { ...status, loadingState, url: pages?.[0]?.pageUrl || ownUrl };
}

/** With nobody to ask, nothing comes that would draw the player again. */
const noAnswer = () => new Promise<never>(() => {});
