import type { Feature } from '@/navigation/slots';

export const edgeScreens: Feature = {
  routes: {
    GeoFencingView: () => (require('./GeoFencingView') as typeof import('./GeoFencingView')).GeoFencingView,
    IntroScreen: () => (require('./IntroScreen') as typeof import('./IntroScreen')).IntroScreen,
    AwtView: () => (require('./AwtView') as typeof import('./AwtView')).AwtView,
    LearningQuotientView: () =>
      (require('./LearningQuotientView') as typeof import('./LearningQuotientView')).LearningQuotientView,
  },
};
