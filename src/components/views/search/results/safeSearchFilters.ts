import type { FilterCategory, FilterOption } from '@/components/filters/FilterCategory';
import { selectedOptions } from '@/components/filters/filterSelection';
import { texts } from '@/language/texts';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import type { Module } from '@/models/module/Module';
import { mapModuleTypeToModuleName } from '@/models/module/moduleLabels';

function providerOf({ moduleType, moocCourseProviderName: partner }: Module) {
  const isPartners = moduleType === ModuleTypes.MOOC || (moduleType === ModuleTypes.SELFPACED && !!partner);
  return isPartners ? partner : mapModuleTypeToModuleName(moduleType);
}

/** In the order of the sheet's categories. */
const FILTERS: { heading: () => string; optionOf: (module: Module) => FilterOption }[] = [
  {
    heading: () => texts().terms.skillShort,
    optionOf: ({ skillName, skillId }) => ({ label: skillName, value: skillId }),
  },
  {
    heading: () => texts().module.moduleProviders,
    optionOf: (module) => ({ label: providerOf(module), value: providerOf(module) }),
  },
];

/** The skills and the providers among these modules. The sheet sorts them. */
export function safeSearchCategories(modules: readonly Module[]): FilterCategory[] {
  return FILTERS.map(({ heading, optionOf }, position) => {
    const seen = new Set();
    const options = modules
      .map(optionOf)
      .filter(({ label, value }) => label && !seen.has(value) && seen.add(value));
    return { fieldName: heading(), value: position, options };
  });
}

export function filterSafeResults<Row extends Module>(modules: Row[], categories: readonly FilterCategory[]) {
  return FILTERS.reduce((left, { optionOf }, position) => {
    const category = categories[position];
    const chosen = category ? selectedOptions(category).map(({ value }) => value) : [];
    return chosen.length > 0 ? left.filter((module) => chosen.includes(optionOf(module).value)) : left;
  }, modules);
}
