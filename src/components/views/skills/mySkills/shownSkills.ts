import { byName, withNameLike } from '@/components/views/skills/byName';
import { type SkillFilterGroup, SkillFilterHelper } from '@/components/views/skills/SkillFilterHelper';
import { EvaluationHelper } from '@/models/evaluation/EvaluationHelper';

import type { MySkill } from './MySkill';

/** What the learner has asked the grid for. */
export interface SkillChoice {
  /** The name on the selected chip. */
  category?: string;
  /** As the filter sheet gave them. */
  groups: readonly SkillFilterGroup[];
  searchText: string;
  sortBy: string;
}

export const inCategory = (skills: readonly MySkill[], category: string | undefined) =>
  category === undefined ? skills : skills.filter((skill) => skill.programCategoryName === category);

/** A filter in force looks at all skills, in place of the chip; the search looks at what either leaves. */
export function shownSkills(all: readonly MySkill[], { category, groups, searchText, sortBy }: SkillChoice) {
  const filtered = SkillFilterHelper.getFilteredSkills(groups, all);
  const chosen = filtered.filterCount > 0 ? filtered.skills : inCategory(all, category);
  const ranked = withNameLike(chosen, searchText)
    .sort(byName)
    .map((skill) => ({ skill, name: skill.name, isSkillPinned: skill.ranksAsPinned }));
  return (EvaluationHelper.sortSkillListView(sortBy, ranked) ?? ranked).map(({ skill }) => skill);
}
