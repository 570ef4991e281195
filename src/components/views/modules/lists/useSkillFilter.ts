import { useMemo, useState } from 'react';

import type { FilterCategory } from '@/components/filters/FilterCategory';
import { selectedOptions } from '@/components/filters/filterSelection';
import { texts } from '@/language/texts';

import type { ModuleRow } from './useModuleList';

const NONE: unknown[] = [];

/** Narrows the rows to the skills that the learner ticks. */
export function useSkillFilter(all: readonly ModuleRow[]) {
  const [skillIds, setSkillIds] = useState(NONE);

  // The sheet drops what has been ticked whenever it is handed other categories.
  const filterCategories = useMemo(() => [skillCategory(all, skillIds)], [all, skillIds]);
  const rows = useMemo(
    () => (skillIds.length > 0 ? all.filter(({ module }) => skillIds.includes(skillOf(module))) : all),
    [all, skillIds],
  );

  return {
    rows,
    skillIds,
    filterCategories,
    apply: (categories: FilterCategory[]) =>
      setSkillIds(categories.flatMap(selectedOptions).map(({ value }) => value)),
    /** Ends this selection alone: a reload that began under it may bring its answer once another is chosen. */
    clear: () => setSkillIds((now) => (now === skillIds ? NONE : now)),
  };
}

/** Modules without a skill share one option. */
const skillOf = (module: ModuleRow['module']) => module.skillId ?? null;

/** The sheet sorts the options by their labels. */
function skillCategory(rows: readonly ModuleRow[], chosen: unknown[]): FilterCategory {
  const names = new Map<unknown, string | undefined>();
  for (const { module } of rows)
    if (!names.has(skillOf(module))) names.set(skillOf(module), module.skillName);

  return {
    fieldName: texts().terms.skillsFull,
    value: 1,
    filterGroupTitle: texts().module.selectSkillType,
    options: [...names].map(([value, label]) => ({ label, value, isSelected: chosen.includes(value) })),
  };
}
