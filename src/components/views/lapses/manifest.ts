import type { Feature } from '@/navigation/slots';

import { LapseHistoryListView } from './LapseHistoryListView';
import { getLatestLapse } from './getLatestLapse';

/** What went wrong with a courier's deliveries. One client's alone. */
export const lapses: Feature = {
  routes: {
    LapseHistory: () => LapseHistoryListView,
  },
  services: {
    getLatestLapse: (signal) => getLatestLapse(signal),
  },
};
