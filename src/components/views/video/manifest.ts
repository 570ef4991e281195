import { ActivityTypes } from '@/core/tables/activityTypes';
import type { Feature } from '@/navigation/slots';

export const video: Feature = {
  players: {
    [ActivityTypes.YOUTUBE_VIDEO]: () =>
      (require('./youtube/YoutubeActivityView') as typeof import('./youtube/YoutubeActivityView'))
        .YoutubeActivityView,
    [ActivityTypes.VIDEO]: () =>
      (require('./VideoActivityView') as typeof import('./VideoActivityView')).VideoActivityView,
  },
};
