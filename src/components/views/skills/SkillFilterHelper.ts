import type { FilterCategory, FilterOption } from '@/components/filters/FilterCategory';
import { selectedOptions } from '@/components/filters/filterSelection';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { texts } from '@/language/texts';
import type { SkillJson } from '@/models/skill/Skill';

import { skillCategoryIds } from './skillCategoryIds';

const FIELD_NAMES = { PROGRAM_CATEGORY: 'programCategoryName', PROGRAM_NAME: 'programName' } as const;
const FILTER_VALUES = { PROGRAM_CATEGORY: 0, PROGRAM_NAME: 1 } as const;
const ALL = 'all';
const OTHERS = 'others';

type FilterKey = (typeof FIELD_NAMES)[keyof typeof FIELD_NAMES];
type Filterable = Pick<SkillJson, FilterKey | 'programCategoryId'>;
type Selection = { key: FilterKey; values: (string | undefined)[] };

/** Chooses the programme group's label: for one programme's skills, or, with true, for my skills. */
type SkillFilterMode = 'fromProgramWidget' | boolean | undefined;
export type SkillFilterGroup = FilterCategory<FilterOption<string>> & { key: FilterKey };

export interface ProgramCategoryChip {
  id: number;
  programCategoryName: string;
  isSelect: boolean;
  /** How many of its skills a search finds. */
  currentSkillCount?: number;
}

const option = (label: string, value: string) => ({ label, value, isSelected: false });

function programLabel(mode: SkillFilterMode) {
  const { filter, mySkills } = texts();
  if (mode === true) return mySkills.skillFamily;
  return mode === 'fromProgramWidget' ? filter.conditionalProgramName : filter.programName;
}

/** The groups that the organisation hasn't switched off, with their fixed options. */
function getSkillFilterOptions(mode?: SkillFilterMode): SkillFilterGroup[] {
  const { filter } = texts();
  const groups: SkillFilterGroup[] = [
    {
      key: FIELD_NAMES.PROGRAM_CATEGORY,
      value: FILTER_VALUES.PROGRAM_CATEGORY,
      fieldName: filter.programCategory,
      filterGroupTitle: filter.selectProgramCategory,
      options: [option(filter.allText, ALL), option(filter.otherText, OTHERS)],
    },
    {
      key: FIELD_NAMES.PROGRAM_NAME,
      value: FILTER_VALUES.PROGRAM_NAME,
      fieldName: programLabel(mode),
      filterGroupTitle: filter.selectProgramName,
      options: [option(filter.allText, ALL)],
    },
  ];
  return groups.filter(({ key }) => ApplicationConfiguration.skillWidgetFilterConfig[key] !== false);
}

const getFilterOptionsFromSkills = (skills: readonly Filterable[], mode?: SkillFilterMode) =>
  getSkillFilterOptions(mode).map((group): SkillFilterGroup => {
    const names = new Set(skills.flatMap((skill) => skill[group.key] || []));
    return { ...group, options: [...group.options, ...[...names].map((name) => option(name, name))] };
  });

/** The groups that leave a choice. */
const getFilterCategoriesFromSkills = (skills: readonly Filterable[], mode?: SkillFilterMode) =>
  getFilterOptionsFromSkills(skills, mode).filter(({ options }) => options.length > 1);

function checkFilterEnableAndGetFilteredCategories(groups: readonly SkillFilterGroup[]) {
  const selections: Selection[] = groups
    .map((group) => ({ key: group.key, values: selectedOptions(group).map(({ value }) => value) }))
    .filter(({ values }) => values.length > 0);
  return { selections, filterCount: selections.flatMap(({ values }) => values).length };
}

const isAllSelectedOrNot = (values: Selection['values']) => values.includes(ALL);

const performFilterForMultipleFilterCategories = <Item extends Filterable>(
  selections: Selection[],
  skills: readonly Item[],
) =>
  skills.filter((skill) =>
    selections.every(
      ({ key, values }) => isAllSelectedOrNot(values) || values.includes(skill[key] || OTHERS),
    ),
  );

/** The skills that match one of the selected options of every group in use. */
function getFilteredSkills<Item extends Filterable>(
  groups: readonly SkillFilterGroup[],
  skills: readonly Item[],
) {
  const { selections, filterCount } = checkFilterEnableAndGetFilteredCategories(groups);
  return { skills: performFilterForMultipleFilterCategories(selections, skills), filterCount };
}

/** A chip for each category's name, in the order of the names; where scores are set up, only the scored. */
function getProgramCategoryFilters(skills: readonly Filterable[]): ProgramCategoryChip[] {
  const chips = new Map<string, ProgramCategoryChip>();
  for (const { programCategoryName: name, programCategoryId } of skills)
    if (name != null && !chips.has(name))
      chips.set(name, { id: programCategoryId || 0, programCategoryName: name, isSelect: false });

  const scored = skillCategoryIds();
  return [...chips.values()]
    .sort((a, b) => a.programCategoryName.localeCompare(b.programCategoryName))
    .filter(({ id }) => !scored || scored.includes(id));
}

/** Filters skills by programme category and programme: builds the sheet's groups, then applies them. */
export const SkillFilterHelper = {
  FIELD_NAMES,
  FILTER_VALUES,
  getSkillFilterOptions,
  getFilterOptionsFromSkills,
  getFilterCategoriesFromSkills,
  getFilterKeys: () => getSkillFilterOptions().map(({ key }) => key),
  checkFilterEnableAndGetFilteredCategories,
  isAllSelectedOrNot,
  performFilterForMultipleFilterCategories,
  getFilteredSkills,
  getProgramCategoryFilters,
};
