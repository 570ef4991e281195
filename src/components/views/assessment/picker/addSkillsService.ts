import { SkillService } from '@/components/views/skills/SkillService';
import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { pause } from '@/core/base/pause';
import { requestList } from '@/core/http/requestList';
import type { ExplorableSkillJson } from '@/models/skill/ExplorableSkill';
import type { PickableSkill } from '@/models/skill/SkillPicks';

const SHOWS_AFTER_MS = 1000;

/** What the learner can add. `known` is what the opener has asked for already. */
export async function fetchAddableSkills(known: ExplorableSkillJson[] | undefined, signal: AbortSignal) {
  const [records] = await Promise.all([
    known ?? SkillService.getExplorableSkills(signal),
    pause(SHOWS_AFTER_MS, signal),
  ]);
  const skills = records.map((record): PickableSkill => ({
    ...record,
    skillId: Number(record.skillId) || 0,
  }));
  return ApplicationConfiguration.isPazijexSearchEnabled
    ? skills
    : skills.filter(({ isEnrolled }) => !isEnrolled);
}

/** By skill. Empty where the skills bring their own, or there are no articles. */
export async function fetchArtifactCounts(signal: AbortSignal) {
  const { isPazijexSearchEnabled, isArtifactModuleConfigEnable } = ApplicationConfiguration;
  if (isPazijexSearchEnabled || !isArtifactModuleConfigEnable) return new Map<number, number>();
  const counts = await requestList<{ skillId: number; artifactsCount: number }>(
    AppConfig.getMicroServiceUrl(AppConfig.MicroServiceTypes.SKILL_LEARNING, 'api/skills/artifacts/count'),
    { signal },
  );
  return new Map(counts.map(({ skillId, artifactsCount }) => [Number(skillId), artifactsCount]));
}
