import type { Feature } from '@/navigation/slots';

export const media: Feature = {
  routes: {
    AttachmentView: () =>
      (require('./viewers/AttachmentView') as typeof import('./viewers/AttachmentView')).AttachmentView,
    ChatAttachmentView: () =>
      (require('./viewers/ChatAttachmentView') as typeof import('./viewers/ChatAttachmentView'))
        .ChatAttachmentView,
    FullScreenVideoView: () =>
      (require('./FullScreenVideoView') as typeof import('./FullScreenVideoView')).FullScreenVideoView,
  },
};
