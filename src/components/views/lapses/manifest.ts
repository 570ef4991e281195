import type { Feature } from '@/navigation/slots';

/** What went wrong with a courier's deliveries. One client's alone. */
export const lapses: Feature = {
  routes: {
    LapseHistory: () =>
      (require('./LapseHistoryListView') as typeof import('./LapseHistoryListView')).LapseHistoryListView,
  },
  services: {
    getLatestLapse: () => (require('./getLatestLapse') as typeof import('./getLatestLapse')).getLatestLapse(),
  },
};
