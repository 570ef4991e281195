import { byName } from '@/components/views/skills/byName';
import { MOST_TILES } from '@/components/views/skills/gridColumns';

import { type MySkill, withChange } from './MySkill';

/** The first by name, and of those the pinned ones in front. */
export function stripOrder(skills: readonly MySkill[], isLimited: boolean) {
  const named = [...skills]
    .reverse()
    .sort(byName)
    .slice(0, isLimited ? MOST_TILES : undefined)
    .filter(({ name }) => name);
  return [...named.filter((skill) => skill.isSkillPinned), ...named.filter((skill) => !skill.isSkillPinned)];
}

/** Once an assessment has been started, the strip stays as the learner left it: only that skill changes. */
export function keepStripOrder(shown: readonly MySkill[], loaded: MySkill[], assessedId: number | undefined) {
  const assessed = loaded.find(({ skillId }) => skillId === assessedId);
  if (!assessed || !shown.some(({ skillId }) => skillId === assessedId)) return loaded;
  const { skillId, status, toAllowSelfAssessment, currentSkillScore } = assessed;
  return withChange(shown, skillId, {
    status,
    currentSkillScore,
    toAllowSelfAssessment: toAllowSelfAssessment ?? true,
  });
}
