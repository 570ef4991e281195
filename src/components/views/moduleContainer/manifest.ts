import type { Feature } from '@/navigation/slots';

import { ActivitiesContainerView } from './ActivitiesContainerView';

/** The screen in which a learner follows one module. */
export const moduleContainer: Feature = {
  routes: {
    ActivitiesView: () => ActivitiesContainerView,
  },
};
