import { AppConfig } from '@/core/AppConfig';
import { RequestError, requestJson } from '@/core/http/requestJson';

import type { SkillJson } from './Skill';

let skills: Promise<readonly SkillJson[]> | undefined;

/** The learner's skills, fetched once for all the screens that only need their names. */
export const SkillsCache = {
  /** The server's plain records. A failure rejects for all who wait, and the next call asks again. */
  getAllSkills() {
    if (skills) return skills;
    const request = (skills = fetchSkills());
    request.catch(() => {
      if (skills === request) skills = undefined;
    });
    return request;
  },

  /** An answer that is still on its way reaches only those who asked before. */
  clearCache() {
    skills = undefined;
  },
};

async function fetchSkills(): Promise<readonly SkillJson[]> {
  const answer = await requestJson(AppConfig.getApiUrl('api/skill/getSkillsForLearner/0'));
  if (!Array.isArray(answer)) throw new RequestError('unreadable');
  return answer;
}
