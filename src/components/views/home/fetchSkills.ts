import { AppConfig } from '@/core/AppConfig';
import { objectsIn } from '@/core/base/json';
import { RequestError, requestJson } from '@/core/http/requestJson';
import { Skill, type SkillJson } from '@/models/skill/Skill';

/** One of the server's skill lists, by its path. */
export async function fetchSkills(path: string, signal: AbortSignal) {
  const answer = await requestJson<SkillJson[]>(AppConfig.getApiUrl(path), { signal });
  if (!Array.isArray(answer)) throw new RequestError('unreadable');
  return objectsIn(answer).map((record) => new Skill(record));
}
