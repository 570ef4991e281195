import type { Feature } from '@/navigation/slots';

export const home: Feature = {
  tabs: {
    HomeTabTrigger: () => (require('./HomeTabView') as typeof import('./HomeTabView')).HomeTabView,
  },
};
