import type { Feature } from '@/navigation/slots';

import { AwtView } from './AwtView';
import { GeoFencingView } from './GeoFencingView';
import { IntroScreen } from './IntroScreen';
import { LearningQuotientView } from './LearningQuotientView';

export const edgeScreens: Feature = {
  routes: {
    GeoFencingView: () => GeoFencingView,
    IntroScreen: () => IntroScreen,
    AwtView: () => AwtView,
    LearningQuotientView: () => LearningQuotientView,
  },
};
