import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';

/** Which figures the organisation wants: it decides both what is asked for and which tiles there are. */
export function progressSwitches() {
  const { landingPageWidgets, appEntitlements } = ApplicationConfiguration;
  const entry = landingPageWidgets.find(({ componentId }) => componentId === 'learningProgressIndicator');
  return {
    modules: !!entry?.isModuleAnalyticsEnabled,
    rank: !!entry?.isCurrentUserRankEnabled,
    skills: !!entry?.isSkillAnalyticsEnabled,
    learnerAnalytics: !!entry?.isLearnerAnalyticsEnabled,
    certificates: !!entry?.isCertificateEarnedEnabled,
    teams: !!appEntitlements?.isLearningTeamsEnabled && AppConfig.isTeamsAvailable(),
    buzz: AppConfig.isBuzzAvailable(),
  };
}
