import { AppConfig } from '@/core/AppConfig';
import { requestText } from '@/core/http/requestJson';
import { EventBus } from '@/core/state/EventBus';

/** The lists that showed a skill which the learner no longer holds, or a module that went with it, load anew. */
export function announceSkillGone() {
  EventBus.fire('refreshSkillList');
  EventBus.fire('refreshLearningProgressWidget');
  EventBus.fire('refreshTodo');
}

export async function unEnrollFromSkill(skillId: number, userSkillRoleName: string) {
  const parts = [skillId, AppConfig.getAppUser()?.userId ?? '', userSkillRoleName].map(encodeURIComponent);
  await requestText(AppConfig.getApiUrl(`api/skill/unmapParticipantFromSkill/${parts.join('/')}`));
  announceSkillGone();
}
