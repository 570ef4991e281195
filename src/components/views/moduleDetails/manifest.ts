import type { Feature } from '@/navigation/slots';

/** What a learner reads about a module, and enrolling in it. */
export const moduleDetails: Feature = {
  routes: {
    ModuleDetailsView: () =>
      (require('./ModuleDetailsView') as typeof import('./ModuleDetailsView')).ModuleDetailsView,
  },
};
