import { fetchSkillDetails } from '@/components/views/skills/fetchSkillDetails';
import { AppConfig } from '@/core/AppConfig';
import { requestText } from '@/core/http/requestJson';
import { unlessDone } from '@/core/http/unlessDone';
import { fireRefreshSet } from '@/core/refreshSets';

/** The lists that showed a skill which the learner no longer holds, or a module that went with it, load anew. */
export const announceSkillGone = () => fireRefreshSet('skillLeft');

export async function unEnrollFromSkill(skillId: number, userSkillRoleName: string) {
  const parts = [skillId, AppConfig.getAppUser()?.userId ?? '', userSkillRoleName].map(encodeURIComponent);
  await unlessDone(
    requestText(AppConfig.getApiUrl(`api/skill/unmapParticipantFromSkill/${parts.join('/')}`)),
    async (signal) => !(await fetchSkillDetails(skillId, signal)).isSelfEnrolled,
  );
  announceSkillGone();
}
