import type { Feature } from '@/navigation/slots';

export const media: Feature = {
  routes: {
    FullScreenVideoView: () =>
      (require('./FullScreenVideoView') as typeof import('./FullScreenVideoView')).FullScreenVideoView,
  },
};
