import { useMemo } from 'react';

import { useFetch } from '@/components/lists/useFetch';
import { SkillService } from '@/components/views/skills/SkillService';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';

import type { MySkill } from './MySkill';

/** The skills with their progress, in the growth edition. They don't wait for it, nor fail with it. */
export function useGrowthProgress(skills: readonly MySkill[], isWanted = true) {
  const isAsked = isWanted && ApplicationConfiguration.isRADOvizuzEnabled;
  // In a steady order: a pin moves its skill, and would else empty every bar until the answer has come again.
  const ids = isAsked ? skills.map(({ skillId }) => skillId).sort((a, b) => a - b) : [];
  const { data: records, renew } = useFetch(
    async (signal) => (ids.length > 0 ? SkillService.getBulkSkillProgress(ids, signal) : []),
    { query: ids },
  );

  const merged = useMemo(
    () =>
      skills.map((skill) => {
        const progress = records?.find(({ skillId }) => skillId === skill.skillId);
        return progress ? { ...skill, progress } : skill;
      }),
    [skills, records],
  );
  return { skills: merged, renew };
}
