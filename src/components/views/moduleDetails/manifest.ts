import type { Feature } from '@/navigation/slots';

import { ModuleDetailsView } from './ModuleDetailsView';

/** What a learner reads about a module, and enrolling in it. */
export const moduleDetails: Feature = {
  routes: {
    ModuleDetailsView: () => ModuleDetailsView,
  },
};
