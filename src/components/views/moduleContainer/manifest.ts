import type { Feature } from '@/navigation/slots';

/** The screen in which a learner follows one module. */
export const moduleContainer: Feature = {
  routes: {
    ActivitiesView: () =>
      (require('./ActivitiesContainerView') as typeof import('./ActivitiesContainerView'))
        .ActivitiesContainerView,
  },
};
