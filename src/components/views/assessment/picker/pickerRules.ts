import { withNameLike } from '@/components/views/skills/byName';
import { inCategory } from '@/components/views/skills/mySkills/shownSkills';
import type { SkillChoiceRules } from '@/components/views/skills/mySkills/useSkillChoice';
import { SkillFilterHelper } from '@/components/views/skills/SkillFilterHelper';
import { EvaluationHelper } from '@/models/evaluation/EvaluationHelper';
import type { PickableSkill } from '@/models/skill/SkillPicks';

/** A search looks at every category, unless a filter is in force. */
export const PICKER_RULES: SkillChoiceRules<PickableSkill> = {
  firstChip: (chips) => chips[0],
  shownSkills(all, { category, groups, searchText, sortBy }) {
    const filtered = SkillFilterHelper.getFilteredSkills(groups, all);
    const isFiltered = filtered.filterCount > 0;
    const base = isFiltered ? filtered.skills : searchText ? all : inCategory(all, category);
    const found = withNameLike(base, searchText);
    return (sortBy && EvaluationHelper.sortMySkillLearning(sortBy, found)) || found;
  },
};

/** How many of a category's skills a search finds. */
export const countInCategory = (skills: readonly PickableSkill[], category: string, searchText: string) =>
  searchText ? withNameLike(inCategory(skills, category), searchText).length : 0;
