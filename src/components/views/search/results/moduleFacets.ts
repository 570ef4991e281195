import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { objectsIn } from '@/core/base/json';
import { texts } from '@/language/texts';

import { optionsOf, type SearchCategory, type SearchFacet, type SelectedFacet } from './facets';

/** The facets of the module search, in the order of the sheet and still without options. */
function getModuleSearchFilterCategories(): SearchCategory[] {
  const { common, filter, module } = texts();
  const headings = {
    SKILL_ID: common.conditionalSkills,
    PARTNER_NAME: module.moduleProviders,
    ESTIMATED_DURATION: filter.estimatedDuration,
    PRIMARY_MODULE_TAGS: filter.primaryTags,
    SECONDARY_MODULE_TAGS: filter.secondaryTags,
    MODULE_DATES: filter.moduleDatesHeading,
    LANGUAGES: common.languages,
    // The organisation names this one.
    UDF_ASSOCIATIONS: '',
    ...(ApplicationConfiguration.toIncludeProficiecyLevelFilter && {
      TARGET_COMPETENCY_LEVEL: filter.competencyLevel,
    }),
  };
  return Object.entries(headings).map(([key, fieldName], value) => ({
    key,
    value,
    fieldName,
    options: [],
  }));
}

export function getFilterOptions(
  facets: SearchFacet[] | null | undefined,
  selectedFacets: readonly SelectedFacet[] = [],
): SearchCategory[] {
  return getModuleSearchFilterCategories().flatMap((category) => {
    const facet = objectsIn(facets).find(({ fieldName }) => fieldName === category.key);
    if (!facet?.options?.length) return [];
    return {
      ...category,
      fieldName: category.key === 'UDF_ASSOCIATIONS' ? (facet.titleKey ?? '') : category.fieldName,
      options: optionsOf(facet, selectedFacets, () => true),
      canSkipSort: category.key === 'MODULE_DATES',
    };
  });
}
