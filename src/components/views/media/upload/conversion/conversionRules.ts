import { afterLast } from '@/core/base/StringUtils';

import type { DocumentConversionStatus } from '../../attachment/DocumentConversionStatus';

export const DocumentUploadState = {
  READY_TO_UPLOAD: 1,
  FILE_LOADED: 2,
  UPLOADING: 3,
  CONVERTING: 4,
  PROCESS_COMPLETE: 5,
  UPLOAD_ERROR: 6,
} as const;
export type DocumentUploadState = (typeof DocumentUploadState)[keyof typeof DocumentUploadState];

/** In steps of ten. */
export const sendingPercent = (sentFraction: number) => Math.round(sentFraction * 10) * 10;

/** The upload has filled its share of the bar, and the converted pages fill the rest. */
export function conversionPercent(status: DocumentConversionStatus, uploadShare: number) {
  const pagesShare = status.isAnyPageConverted()
    ? (status.pagesConverted * (1 - uploadShare) * 100) / status.noOfPages
    : 0;
  return Math.floor(pagesShare + 100 * uploadShare);
}

export const processedFileConfigOf = (status: DocumentConversionStatus) => ({
  contextId: status.contextId,
  contextType: status.contextType,
  attachmentId: status.attachmentId,
  fileName: status.fileName,
  extension: afterLast(status.fileName, '.'),
  convertedPagesInfo: status.convertedPagesInfo,
  errorCode: status.errorCode,
});

export type ProcessedFileConfig = ReturnType<typeof processedFileConfigOf>;
