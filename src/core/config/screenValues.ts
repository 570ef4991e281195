import { settings } from '@/core/settings/accessors';
import { buildSettings } from '@/core/state/buildSettings';

/** This version is with the store's reviewers, so nothing that costs money is shown. */
export const isIosInReview = () => settings.getIosReviewVersion === buildSettings.VERSION;

export const screenValues = {
  isKpiMetricV2: () => settings.getMetricsApiVersion === 'v2',

  /**
   * Lets a page that was written for a browser window talk to the app from inside a web view. Android's takes texts
   * alone: anything else would end the page's script.
   */
  getInjectedJavascript: () =>
    'window.postMessage = function (data) { window.ReactNativeWebView.postMessage(String(data)); }; true;',
};
