/*
 * Describes how far the conversion of a file has come, working out the status and the pages that
 * are ready from a single counter, pagesConverted.
 */
import { fileUrlOf, pageRecordsOf, type Attachment } from './attachments';

export const ConversionStatus = { NOT_STARTED: 1, IN_PROGRESS: 2, COMPLETED: 3 } as const;

/** A file in the hands of the document parser. */
export interface Conversion {
  conversionToken: string;
  contextId: number;
  attachment: Attachment;
  pagesConverted: number;
}

export function conversionAnswer({ conversionToken, contextId, attachment, pagesConverted }: Conversion) {
  const { id, name, contextType, pageCount = 0 } = attachment;
  // Only the pages converted so far, from the first on.
  const pages = pageRecordsOf(attachment).slice(0, pagesConverted);
  const unfinished = pagesConverted ? ConversionStatus.IN_PROGRESS : ConversionStatus.NOT_STARTED;
  // Of five pages, 0 converted gives NOT_STARTED, 3 IN_PROGRESS and 5 COMPLETED. A file without
  // pages is COMPLETED at once, as 0 equals 0, and needs no conversion.
  return {
    contextId,
    contextType,
    attachmentId: id,
    fileName: name,
    filePath: fileUrlOf(attachment),
    conversationStatus: pagesConverted === pageCount ? ConversionStatus.COMPLETED : unfinished,
    fileType: 1,
    pagesConverted,
    noOfPages: pageCount,
    conversionToken,
    activityId: 0,
    isConversionRequired: pageCount > 0,
    errorCode: 0,
    convertedPagesInfo: pages,
    actualContentPaths: [fileUrlOf(attachment)],
    previewContentPaths: pages.map(({ pageUrl }) => pageUrl),
  };
}
