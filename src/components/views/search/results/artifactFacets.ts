import { objectsIn } from '@/core/base/json';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { ARTIFACT_FILTER_FACET_KEYS as KEYS } from '@/models/codes/artifactFilterFacetKeys';

import { optionsOf, type SearchCategory, type SearchFacet, type SelectedFacet } from './facets';

/** What a skill's artifacts are filtered by on the device. */
export const filterKeys = [KEYS.SOURCE, KEYS.TYPE, KEYS.PUBLISHED_ON, KEYS.STATUS];

const DATE_KEYS: string[] = [KEYS.PUBLISHED_DATE, KEYS.PUBLISHED_ON, KEYS.MODULE_DATES];

export function getArtifactFilterCategories(
  filterFacets: SearchFacet[] | null | undefined,
  selectedFacets: readonly SelectedFacet[] = [],
): SearchCategory[] {
  return objectsIn(filterFacets)
    .map((facet) => ({
      ...facet,
      key: facet.fieldName,
      fieldName: headingOf(facet),
      canSkipSort: DATE_KEYS.includes(facet.fieldName),
      options: optionsOf(facet, selectedFacets, (count) => count !== 0),
    }))
    .filter(({ options }) => options.length > 0);
}

function headingOf({ fieldName, titleKey = '', label }: SearchFacet) {
  const { filter, terms } = texts();
  const headings: Record<string, string> = {
    [KEYS.SKILL_ID]: filter.skillHeading,
    [KEYS.PROGRAM_ID]: filter.programHeading,
    [KEYS.PARTNER_NAME]: filter.moduleType,
    [KEYS.MODULE_TAGS]: titleKey === 'tag1Heading' ? filter.primaryTags : filter.secondaryTags,
    [KEYS.UDF_ASSOCIATIONS]: filter.targetUDFHeading,
    [KEYS.MODULE_DATES]: filter.moduleDatesHeading,
    [KEYS.TYPE]: filter.artifactTypes,
    [KEYS.SOURCE]: filter.sources,
    [KEYS.TOVRIN_SKILL_IDS]: terms.skillsFull,
    [KEYS.PUBLISHED_DATE]: label || filter.publishedOn,
    [KEYS.PUBLISHED_ON]: label || filter.publishedOn,
    [KEYS.STATUS]: label || filter.status,
  };
  return stringTemplateParser(headings[fieldName] ?? '', { title: titleKey, heading: titleKey }).trim();
}
