import { useMemo, useState } from 'react';

import { ModuleFilterKeys as Keys } from '@/components/filters/ModuleFilterKeys';
import { withNameLike } from '@/components/views/skills/byName';
import { skillModuleRows } from '@/components/views/skills/screen/skillModuleRows';
import { useSkillModules } from '@/components/views/skills/screen/useSkillModules';
import { SkillService } from '@/components/views/skills/SkillService';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { EvaluationHelper } from '@/models/evaluation/EvaluationHelper';

const FILTER_KEYS = [
  Keys.MODULE_STATUS,
  Keys.PRIMARY_TAGS,
  Keys.SECONDARY_TAGS,
  Keys.PUBLISH_DATE,
  Keys.MODULE_DUE_DATE,
  Keys.COURSE_PROVIDER,
];

export type MySkillModules = ReturnType<typeof useMySkillModules>;

/** The learner's modules of a skill, as a page shows them: searched, filtered and in the order of their choice. */
export function useMySkillModules(skillId: number, searchText = '') {
  const { modules, ...list } = useSkillModules(
    skillId,
    FILTER_KEYS,
    SkillService.getSkillDetailsSummaryForLearner,
  );
  // Until something is chosen, they stand as the server sends them.
  const [sortBy, setSortBy] = useState<string>();
  const isSearching = searchText.trim() !== '';

  const rows = useMemo(() => {
    const found = isSearching ? withNameLike(modules, searchText) : modules;
    const sorted = sortBy ? EvaluationHelper.sortMySkillLearning(sortBy, [...found]) : found;
    return skillModuleRows(sorted ?? found, ApplicationConfiguration.isGroupByModuleForSkillEnabled());
  }, [modules, isSearching, searchText, sortBy]);

  return { ...list, rows, sortBy, setSortBy, isSearching, hasModules: !!list.status.data?.length };
}
