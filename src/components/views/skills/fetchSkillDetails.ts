import { AppConfig } from '@/core/AppConfig';
import { RequestError, requestJson } from '@/core/http/requestJson';
import type { Sent } from '@/models/module/ModuleJson';
import type { ExplorableSkillJson } from '@/models/skill/ExplorableSkill';

export type SkillDetails = Sent<{
  /** Missing when the skill has been removed, or is not the learner's to see. */
  skill: ExplorableSkillJson;
  modulesCount: number;
  completionPercentage: number;
  isSelfEnrolled: boolean;
  userSkillRoleName: string;
  enrolledLearnerCount: number;
}>;

export async function fetchSkillDetails(
  skillId: number | string,
  signal: AbortSignal,
): Promise<SkillDetails> {
  // The id may come from a link.
  const path = `api/skill/getSkillDetailsById/${encodeURIComponent(skillId)}/${AppConfig.UserContexts.LEARNER}`;
  const answer = await requestJson<SkillDetails | null | undefined>(AppConfig.getApiUrl(path), { signal });
  if (answer === undefined) throw new RequestError('unreadable');
  return answer ?? {};
}
