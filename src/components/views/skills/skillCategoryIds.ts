import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';

/** The programme categories whose skills are scored; undefined where scores aren't set up at all. */
export function skillCategoryIds() {
  if (!ApplicationConfiguration.isSkillScoreConfigurationAvailable) return undefined;
  return Object.values(ApplicationConfiguration.skillScoreConfiguration?.skillCategoryIds ?? []).map(Number);
}
