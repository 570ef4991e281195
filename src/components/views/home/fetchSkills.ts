import { AppConfig } from '@/core/AppConfig';
import { requestList } from '@/core/http/requestList';
import { Skill, type SkillJson } from '@/models/skill/Skill';

/** One of the server's skill lists, by its path. */
export async function fetchSkills(path: string, signal: AbortSignal) {
  const skills = await requestList<SkillJson>(AppConfig.getApiUrl(path), { signal });
  return skills.map((skill) => new Skill(skill));
}
