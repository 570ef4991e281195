import { afterLast } from './StringUtils';

const MIME_TYPES = new Map(
  Object.entries({
    pdf: 'application/pdf',
    ppt: 'application/vnd.ms-powerpoint',
    pptx: 'application/vnd.openxmlformats-officedocument.presentationml.presentation',
    rar: 'application/x-rar-compressed',
    zip: 'application/zip',
    webm: 'video/webm',
    mp4: 'video/mp4',
    // A stream is downloaded as one MP4 file.
    m3u8: 'video/mp4',
    xls: 'application/vnd.ms-excel',
    xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
    doc: 'application/msword',
    docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
    csv: 'text/csv',
    jpg: 'image/jpeg',
    jpeg: 'image/jpeg',
    txt: 'text/txt',
    png: 'image/png',
    heic: 'image/heic',
    mov: 'video/quicktime',
    aac: 'audio/mpeg',
    mp3: 'audio/mpeg',
    webp: 'image/webp',
    gif: 'image/gif',
  }),
);

/** The type of a file name or of a bare extension; empty for a kind that the app doesn't handle. */
export const getFileMimeType = (name?: string | null) =>
  MIME_TYPES.get(afterLast(name ?? '', '.').toLowerCase()) ?? '';
