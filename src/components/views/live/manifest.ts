import type { Feature } from '@/navigation/slots';

export const live: Feature = {
  routes: {
    JoinSessionRouteView: () =>
      (require('./join/JoinSessionRouteView') as typeof import('./join/JoinSessionRouteView'))
        .JoinSessionRouteView,
    GuestUserLiveModuleView: () =>
      (require('./join/GuestUserLiveModuleView') as typeof import('./join/GuestUserLiveModuleView'))
        .GuestUserLiveModuleView,
  },
  pieces: {
    LiveSessionWebView: () =>
      (require('./session/LiveSessionWebView') as typeof import('./session/LiveSessionWebView'))
        .LiveSessionWebView,
    LiveSessionFloatingControls: () =>
      (
        require('./floating/LiveSessionFloatingControls') as typeof import('./floating/LiveSessionFloatingControls')
      ).LiveSessionFloatingControls,
    LiveCaptionOverlay: () =>
      (require('./floating/LiveCaptionOverlay') as typeof import('./floating/LiveCaptionOverlay'))
        .LiveCaptionOverlay,
  },
};
