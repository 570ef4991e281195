import { AppConfig } from '@/core/AppConfig';

/** A learner who has no skills is taken to where they are chosen only when this holds. */
export const mayChooseSkills = () =>
  AppConfig.isExploreAvailable() &&
  !!AppConfig.getAppUser()?.isSelfServiceEnabled() &&
  AppConfig.isSkillLevelEnrollmentAvailable();
