import type { Feature } from '@/navigation/slots';

import { FullScreenVideoView } from './FullScreenVideoView';
import { AttachmentView } from './viewers/AttachmentView';
import { ChatAttachmentView } from './viewers/ChatAttachmentView';

export const media: Feature = {
  routes: {
    AttachmentView: () => AttachmentView,
    ChatAttachmentView: () => ChatAttachmentView,
    FullScreenVideoView: () => FullScreenVideoView,
  },
};
