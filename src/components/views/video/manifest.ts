import { ActivityTypes } from '@/core/tables/activityTypes';
import type { Feature } from '@/navigation/slots';

import { VideoActivityView } from './VideoActivityView';
import { YoutubeActivityView } from './youtube/YoutubeActivityView';

export const video: Feature = {
  players: {
    [ActivityTypes.YOUTUBE_VIDEO]: () => YoutubeActivityView,
    [ActivityTypes.VIDEO]: () => VideoActivityView,
  },
};
