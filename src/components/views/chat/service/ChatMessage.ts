import type { SharedContentMeta } from '@/models/buzz/BuzzPost';

/** Of an attachment. Others see its message from `UPLOADED` on. */
export const UploadStatus = { UPLOADING: 1, UPLOADED: 2, FAILED: 3 } as const;

export type MessageType = 'text' | 'image' | 'video' | 'audio';

interface ReadEntry {
  userId: number;
  /** In milliseconds, by the reader's clock. */
  seenOn: number;
}

/** A message as the database keeps it. What was written empty is missing there: `readBy`, `metaData`. */
export interface ChatMessage {
  messageText?: string;
  sentBy: number;
  /** Under keys of the database's own. One reader may have several entries. */
  readBy?: Record<string, ReadEntry>;
  /** "S" when it was sent, "D" from the moment that another participant's app has seen it. */
  status?: 'S' | 'D';
  conversationId: string;
  /** In milliseconds, by the sender's clock. */
  sentOn: number;
  messageId: string;
  type?: MessageType;
  /** As the file service named it; empty until the upload is complete. */
  imageUrl?: string;
  /** Empty without an upload. */
  uploadStatus?: number | '';
  metaData?: Partial<SharedContentMeta>;
}
