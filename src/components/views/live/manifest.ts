import type { Feature } from '@/navigation/slots';

import { LiveCaptionOverlay } from './floating/LiveCaptionOverlay';
import { LiveSessionFloatingControls } from './floating/LiveSessionFloatingControls';
import { GuestUserLiveModuleView } from './join/GuestUserLiveModuleView';
import { JoinSessionRouteView } from './join/JoinSessionRouteView';
import { LiveSessionWebView } from './session/LiveSessionWebView';

export const live: Feature = {
  routes: {
    JoinSessionRouteView: () => JoinSessionRouteView,
    GuestUserLiveModuleView: () => GuestUserLiveModuleView,
  },
  pieces: {
    LiveSessionWebView: () => LiveSessionWebView,
    LiveSessionFloatingControls: () => LiveSessionFloatingControls,
    LiveCaptionOverlay: () => LiveCaptionOverlay,
  },
};
