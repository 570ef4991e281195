import { AppConfig } from '@/core/AppConfig';
import { objectsIn } from '@/core/base/json';
import { FileUtils } from '@/core/FileUtils';
import type { DownloadGroup } from '@/core/offline/downloadFiles';

export type OfflineFileEntry = Required<DownloadGroup>;

/** What the details of a document or a video say about its files. */
export interface ActivityFiles {
  convertedPagesInfo?: { pageUrl: string; previewUrl?: string }[] | null;
  originalUrl?: string | null;
  cumulativeFileSize?: number;
}

const entry = (urls: string[], cumulativeFileSize: number): OfflineFileEntry => ({
  urls,
  cumulativeFileSize,
  fileNameToSave: '',
});

/** The module's picture, and the smaller copy that its card shows. */
export const pictureEntries = (address?: string | null) =>
  address ? [entry([address, FileUtils.getPosterImageUrl(address)], 0)] : [];

export const contentEntries = {
  // The server counts a page and its preview, even where they are one file.
  pages: ({ convertedPagesInfo, cumulativeFileSize: size = 0 }: ActivityFiles) =>
    objectsIn(convertedPagesInfo).map(({ pageUrl, previewUrl }) =>
      entry([pageUrl], pageUrl === previewUrl ? size / 2 : size),
    ),
  video: ({ originalUrl, cumulativeFileSize: size = 0 }: ActivityFiles) =>
    originalUrl ? [entry([originalUrl], size)] : [],
};

/** Earlier files stay listed, or nothing would ever delete them. Addresses are signed anew, so copies are compared. */
export function withEarlierEntries(entries: DownloadGroup[], earlier: DownloadGroup[]) {
  const copyOf = AppConfig.getFileBlobFromUrl;
  const listed = new Set(entries.flatMap(({ urls }) => urls.map(copyOf)));
  return [...entries, ...earlier.filter(({ urls }) => urls.some((url) => !listed.has(copyOf(url))))];
}
