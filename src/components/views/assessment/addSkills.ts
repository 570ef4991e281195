import { AppConfig } from '@/core/AppConfig';
import { RequestError, requestJson } from '@/core/http/requestJson';

const CHOSEN_BY_LEARNER = 1;

/** Makes skills the learner's own. Rejects also when the server answers that it has added nothing. */
export async function addSkills(skillIds: readonly number[]) {
  const isAdded = await requestJson(AppConfig.getApiUrl('api/skill/mapSpecificSkillsToUser'), {
    method: 'POST',
    body: {
      skills: skillIds.map((skillId) => ({ skillId })),
      userContext: AppConfig.UserContexts.LEARNER,
      isSelfEnrolled: true,
      enrollmentSource: CHOSEN_BY_LEARNER,
    },
  });
  if (!isAdded) throw new RequestError('refused');
}
