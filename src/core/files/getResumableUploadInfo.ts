import { session } from '@/core/state/session';
import { FileContextTypes } from '@/core/tables/fileContextTypes';
import { USER_AGENT } from '@/core/tables/userAgent';

export interface UploadChunkInfo {
  header: Record<string, string>;
  api: string;
  /** The form's fields; the caller adds the chunk itself. */
  data: { name: string; data: string }[];
}

/** The request for one chunk of a resumable upload. The server wants each value in the query and in the form. */
export function getResumableUploadInfo(
  totalSize: number,
  fileName: string,
  fileType: string,
  chunkNumber: number,
  chunkSize: number,
  totalChunks: number,
  identifier: string,
  uploadToken: string,
  uploadUrl: string,
): UploadChunkInfo {
  const data = Object.entries({
    resumableChunkNumber: chunkNumber,
    resumableChunkSize: chunkSize,
    // Despite its name, the server is given the size of the whole file here.
    resumableCurrentChunkSize: totalSize,
    resumableTotalSize: totalSize,
    resumableType: fileType,
    resumableIdentifier: identifier,
    resumableFilename: fileName,
    resumableRelativePath: fileName,
    resumableTotalChunks: totalChunks,
  }).map(([name, value]) => ({ name, data: String(value) }));

  return {
    header: {
      ...(session.accessToken && { 'Access-Token': session.accessToken }),
      'Content-Type': 'multipart/form-data',
      'User-Agent': USER_AGENT,
      contextId: '0',
      contextType: String(FileContextTypes.FILE_ATTACHMENT),
      attachmentId: '0',
      fileIdentifier: identifier,
      'x-upload-token': uploadToken,
    },
    api: `${uploadUrl}?${data.map((field) => `${field.name}=${encodeURIComponent(field.data)}`).join('&')}`,
    data,
  };
}
