import { asGetters } from './base/asGetters';
import { accessors } from './settings/accessors';
import { cookieConsentDomainId, isCookieConsentEnabled } from './settings/cookieConsent';
import { dashboardConfig, getProgramDetail, getRecommendedDefaultCategory } from './settings/dashboardConfig';
import * as derived from './settings/derivedSettings';
import { listForScreenshots } from './settings/listForScreenshots';
import { isApplicationConfigurationApplicable } from './settings/lookup';
import { availability, resetApplicationSettings, sources } from './settings/sources';
import { myJourneyTabs, tabsConfigInASkill } from './settings/tabSettings';

const properties = asGetters({
  ...sources,
  ...availability,
  ...accessors,
  isDashboardView: derived.isDashboardView,
  isNewFlashCardEnabled: derived.isNewFlashCardEnabled,
  hasLearningWallet: derived.hasLearningWallet,
  getLearningWalletConfig: derived.getLearningWalletConfig,
  moreOptionsMenuNeeded: derived.moreOptionsMenuNeeded,
  moreOptionsMenuValue: derived.moreOptionsMenuValue,
  canAddCertificate: derived.canAddCertificate,
  hasNlpSearchConfiguration: derived.hasNlpSearchConfiguration,
  isPazijexSearchEnabled: derived.isPazijexSearchEnabled,
  isManagerAssesmentEnabled: derived.isManagerAssesmentEnabled,
  dashboardConfig,
  tabsConfigInASkill,
  listForScreenshots,
});

/** What the signed-in user's organisation has set, with a default for everything that it hasn't. */
export const ApplicationConfiguration = Object.assign(properties, {
  isApplicationConfigurationApplicable,
  resetApplicationSettings,
  isTabAvailable: derived.isTabAvailable,
  isCookieConsentEnabled,
  cookieConsentDomainId,
  myJourneyTabs,
  getRecommendedDefaultCategory,
  getProgramDetail,
});
