import { byName, withNameLike } from '@/components/views/skills/byName';
import { type SkillFilterGroup, SkillFilterHelper } from '@/components/views/skills/SkillFilterHelper';
import { MY_SKILL_LEARNING_KEYS } from '@/models/codes/sortKeys';
import { EvaluationHelper } from '@/models/evaluation/EvaluationHelper';
import type { SkillJson } from '@/models/skill/Skill';

import type { MySkill } from './MySkill';
import type { SkillChoiceRules } from './useSkillChoice';

/** What the learner has asked the grid for. */
export interface SkillChoice {
  /** The name on the selected chip. */
  category?: string;
  /** As the filter sheet gave them. */
  groups: readonly SkillFilterGroup[];
  searchText: string;
  sortBy?: string;
}

export const inCategory = <Item extends SkillJson>(skills: readonly Item[], category: string | undefined) =>
  category === undefined ? skills : skills.filter((skill) => skill.programCategoryName === category);

/** A filter in force looks at all skills, in place of the chip; the search looks at what either leaves. */
export function shownSkills(
  all: readonly MySkill[],
  { category, groups, searchText, sortBy = '' }: SkillChoice,
) {
  const filtered = SkillFilterHelper.getFilteredSkills(groups, all);
  const chosen = filtered.filterCount > 0 ? filtered.skills : inCategory(all, category);
  const ranked = withNameLike(chosen, searchText)
    .sort(byName)
    .map((skill) => ({ skill, name: skill.name, isSkillPinned: skill.ranksAsPinned }));
  return (EvaluationHelper.sortSkillListView(sortBy, ranked) ?? ranked).map(({ skill }) => skill);
}

export const MY_SKILLS_RULES: SkillChoiceRules<MySkill> = {
  shownSkills,
  firstChip: (chips) => [...chips].sort((a, b) => a.id - b.id)[0],
  firstSort: MY_SKILL_LEARNING_KEYS.A_TO_Z,
};
