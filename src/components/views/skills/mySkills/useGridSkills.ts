import { useRoute } from '@react-navigation/native';
import { useMemo } from 'react';

import { useFetch } from '@/components/lists/useFetch';
import { byName } from '@/components/views/skills/byName';
import { showSkillWarning } from '@/components/views/skills/showSkillWarning';
import { SkillService } from '@/components/views/skills/SkillService';
import { parseObject } from '@/core/base/json';
import type { MaxedSingleWidgetParams } from '@/models/links/linkedRoutes';

import { type ChangeSkill, type MySkill, toMySkill, withChange } from './MySkill';
import { useGrowthProgress } from './useGrowthProgress';

/**
 * All the learner's skills, or those of the kind that the route names. Scores and progress are asked beside them
 * and join when they come.
 */
export function useGridSkills() {
  const { isSelfEnrolled } = (useRoute().params ?? {}) as Partial<MaxedSingleWidgetParams>;
  const isWanted = (skill: MySkill) => isSelfEnrolled == null || !!skill.isSelfEnrolled === isSelfEnrolled;
  const list = useFetch(
    async (signal) =>
      (await SkillService.getSkillsForLearners(signal)).map(toMySkill).filter(isWanted).sort(byName),
    { query: isSelfEnrolled },
  );
  const scores = useFetch(fetchScores, { onLost: showSkillWarning });
  const scored = useMemo(
    () =>
      (list.data ?? []).map((skill) => {
        const currentSkillScore = scores.data?.get(skill.skillId);
        return currentSkillScore == null ? skill : { ...skill, currentSkillScore };
      }),
    [list.data, scores.data],
  );
  const growth = useGrowthProgress(scored);

  const changeSkill: ChangeSkill = (skillId, change) =>
    list.update((skills) => withChange(skills, skillId, change));

  return {
    status: list,
    skills: growth.skills,
    changeSkill,
    reloadProgress: growth.renew,
    reload: () => Promise.all([list.renew(), growth.renew()]),
    rankByPins: () =>
      list.update((skills) => skills.map((skill) => ({ ...skill, ranksAsPinned: !!skill.isSkillPinned }))),

    /** After an assessment, with the answer to its completion. The other skills stay as they are. */
    async refreshScore(skillId: number, answer: string) {
      const score = await SkillService.getSkillScoreById(skillId);
      const status = parseObject(answer)?.status;
      scores.update((known) => new Map(known).set(skillId, score));
      changeSkill(skillId, { currentSkillScore: score, ...(typeof status === 'number' && { status }) });
    },
  };
}

async function fetchScores(signal: AbortSignal) {
  const entries = await SkillService.getSkillScore(signal);
  return new Map(entries.map(({ skillId, skillScore }) => [Number(skillId), skillScore]));
}
