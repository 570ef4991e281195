import type { DimensionValue, StyleProp, TextStyle, ViewStyle } from 'react-native';

import type { ShownAttachment } from '@/components/views/media/attachment/ShownAttachment';
import type { Navigator } from '@/core/navigateTo';

export interface AttachmentListProps<Item extends ShownAttachment = ShownAttachment> {
  attachments: readonly Item[];
  /** A `DocumentAPIURL`. Without it documents can't be opened, and pictures, videos and sounds open one by one. */
  apiUrl?: string;
  navigation: Navigator;
  showDownload?: boolean;
  /** The service in the download's address. */
  downloadAPI?: string;
  showDelete?: boolean;
  onAttachmentDeleteSelected?(attachment: Item): void;
  containerStyle?: StyleProp<ViewStyle>;

  // Rows, which are the default
  /** A row has started a download. */
  onDownloadAttachment?: () => void;
  downloadOnItemClick?: boolean;
  /** A row is about to open the viewer. */
  isIntendedTouch?: (isIntended: boolean) => void;
  downloadIconSize?: number;
  /** Also the size of the file's own icon. */
  deleteIconSize?: number;
  /** Of a row's name. */
  maxWidth?: DimensionValue;
  textStyle?: StyleProp<TextStyle>;

  /** Small tiles side by side. */
  renderAsThumbnail?: boolean;

  /** The strip: one large tile at a time, which shows the attachment itself. */
  showOnlyPriority?: boolean;
  onLongPress?: () => void;
  /** A video in the strip is only an icon, and a tap on it is the owner's. */
  renderAttachmentAsThumbnail?: boolean;
  onAttachmentThumbnailPress?: () => void;
}

/** One attachment of a list, in any of its layouts. */
export interface AttachmentItemProps {
  list: AttachmentListProps;
  attachment: ShownAttachment;
  index: number;
}
