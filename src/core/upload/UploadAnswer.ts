import { ConversionStatus } from '@/core/tables/conversionStatus';

/** What the server answers once it has registered a file. */
export interface UploadAnswer {
  attachmentId?: number;
  fileName?: string;
  url?: string;
  consumableUrl?: string;
  /** A `ConversionStatus`; the server spells it so. */
  conversationStatus?: number;
}

export const isAccepted = ({ consumableUrl, conversationStatus, attachmentId = 0 }: UploadAnswer) =>
  !!consumableUrl || conversationStatus === ConversionStatus.COMPLETED || attachmentId > 0;
