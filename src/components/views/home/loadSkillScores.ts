import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { objectsIn } from '@/core/base/json';
import { requestJson } from '@/core/http/requestJson';
import { buildSettings } from '@/core/state/buildSettings';
import type { SkillScore } from '@/core/state/session';

/** Keeps the learner's scores for the skill lists. After a failure they stay as they were. */
export async function loadSkillScores(signal: AbortSignal) {
  const user = AppConfig.getAppUser();
  const service = buildSettings.SKILL_SCORE_SERVICE_URL;
  if (!ApplicationConfiguration.canShowSkillScores || !user || !service) return;

  const query = `dbpointer=${encodeURIComponent(user.dbPointer)}&userId=${user.userId}`;
  const scores = await requestJson<SkillScore[]>(`${service}api/SkillScoreService?${query}`, {
    signal,
  }).catch(() => undefined);
  if (Array.isArray(scores)) AppConfig.setSkillScores(objectsIn(scores));
}
