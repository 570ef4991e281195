import { pathUnder } from '@/core/base/fileNames';
import { guidGenerator } from '@/core/base/guidGenerator';
import { getResumableUploadInfo } from '@/core/files/getResumableUploadInfo';
import { postMultipart } from '@/core/http/postMultipart';
import { RequestError } from '@/core/http/RequestError';
import { isSessionOf } from '@/core/state/accessToken';
import { session } from '@/core/state/session';
import { FileContextTypes } from '@/core/tables/fileContextTypes';
import { keepAwake } from '@/platform/device/keepAwake';
import { files } from '@/platform/files/files';

import { describeUpload, type FileToUpload } from './describeUpload';
import { isAccepted, type UploadAnswer } from './UploadAnswer';
import { fileRoute, type UploadContext, type UploadRoute, videoRoute } from './uploadRoutes';

export interface UploadOptions extends Partial<UploadContext> {
  /** Sends a video to the video service. Other files go to the file service all the same. */
  useVideoService?: boolean;
  onProgress?: (uploadedBytes: number, totalBytes: number) => void;
  signal?: AbortSignal;
}

export const ChunkedFileUpload = {
  /**
   * Sends a file chunk after chunk, and has the server register it. Rejects at the first failure, when the
   * signal aborts it, and when its sender leaves the session; nothing is sent twice.
   */
  async send(file: FileToUpload, options: UploadOptions = {}): Promise<UploadAnswer> {
    const scratch = pathUnder(files.cacheFolder(), `upload-${guidGenerator()}`);
    // Each request does so too, but not the time between two.
    const letSleep = keepAwake();
    try {
      await files.makeFolder(scratch);
      return await sendThrough(scratch, file, options);
    } finally {
      letSleep();
      await files.remove(scratch).catch(() => {});
    }
  },
};

async function sendThrough(scratch: string, file: FileToUpload, options: UploadOptions) {
  const { accessToken } = session;
  const { contextId = 0, contextType = String(FileContextTypes.FILE_ATTACHMENT), attachmentId } = options;
  const context = { contextId, contextType, attachmentId };
  const { fileName, type, isVideo } = describeUpload(file);

  // Another app's content can be read through, but not always from the middle.
  const source = file.uri.startsWith('content://') ? `${scratch}/whole` : file.uri;
  if (source !== file.uri) await files.copy(file.uri, source);
  const size = await files.sizeOf(source);
  if (!size) throw new Error('The file is empty.');
  options.onProgress?.(0, size);

  const route =
    isVideo && options.useVideoService
      ? await videoRoute(fileName, context, options.signal)
      : fileRoute(context, options.signal);
  const openFile = { source, size, fileName, type, accessToken };
  const lastChunkAnswer = await sendChunks(openFile, route, scratch, options);
  requireSession(accessToken);
  const answer = await route.complete(lastChunkAnswer);
  if (!answer || !isAccepted(answer)) throw new RequestError('empty');
  return answer;
}

/** The requests go out with the token of whoever is signed in by then, and would make the file theirs. */
function requireSession(accessToken: string | undefined) {
  if (!isSessionOf(accessToken)) throw new RequestError('aborted');
}

interface OpenFile {
  source: string;
  size: number;
  fileName: string;
  type: string;
  /** Its sender's. */
  accessToken?: string;
}

/** Resolves with the answer to the last one. */
async function sendChunks(
  { source, size, fileName, type, accessToken }: OpenFile,
  { chunkSize, chunkUrl, uploadToken }: UploadRoute,
  scratch: string,
  { onProgress, signal }: UploadOptions,
) {
  const count = Math.ceil(size / chunkSize);
  const identifier = `${size}-${fileName.replaceAll('.', '')}`;
  // Without an extension: iOS would send the type that it derives from one, in place of the file's.
  const uri = `${scratch}/chunk`;
  let lastAnswer = '';

  for (let number = 1; number <= count; number++) {
    const offset = (number - 1) * chunkSize;
    const length = Math.min(size - offset, chunkSize);
    await files.copy(source, uri, { offset, length });
    requireSession(accessToken);

    const { api, header, data } = getResumableUploadInfo(
      size,
      fileName,
      type,
      number,
      length,
      count,
      identifier,
      uploadToken,
      chunkUrl,
    );
    const answer = await postMultipart(api, {
      headers: header,
      parts: [...data, { name: 'file', file: { uri, fileName, type } }],
      onProgress: (sent) => onProgress?.(offset + Math.round(sent * length), size),
      signal,
    });
    if (answer.status !== 200) throw new RequestError('refused', answer);
    onProgress?.(offset + length, size);
    lastAnswer = answer.responseText;
  }
  return lastAnswer;
}
