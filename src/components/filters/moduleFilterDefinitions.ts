import type { LanguagePack } from '@/language/DefaultLanguagePack';
import { texts } from '@/language/texts';
import { ARTIFACT_FILTER_FACET_KEYS } from '@/models/codes/artifactFilterFacetKeys';
import { getModuleTypeText } from '@/models/module/moduleLabels';

import { ModuleFilterKeys } from './ModuleFilterKeys';
import { ModuleFilterOptions } from './ModuleFilterOptions';
import {
  byDateWindow,
  byPublishedMonth,
  byStatus,
  byTag,
  byText,
  type FilterRule,
  statusOfContent,
  statusOfModule,
} from './moduleFilterRules';

type TextKey = keyof LanguagePack['filter'];

interface FilterDefinition {
  value: number;
  filterTitle: TextKey;
  optionsTitle: TextKey;
  rule: FilterRule;
  canSkipSort?: boolean;
}

const selfPacedTerm = () => texts().terms.selfPacedModule;

/** Every category that can be filtered on the device, by its key. */
export const moduleFilterDefinitions: Record<string, FilterDefinition | undefined> = {
  [ModuleFilterKeys.STATUS]: {
    value: 0,
    filterTitle: 'status',
    optionsTitle: 'selectStatus',
    rule: byStatus(ModuleFilterOptions.STATUS_OPTIONS, statusOfModule),
  },
  [ModuleFilterKeys.MODULE_STATUS]: {
    value: 1,
    filterTitle: 'status',
    optionsTitle: 'selectStatus',
    rule: byStatus(ModuleFilterOptions.MODULE_STATUS_OPTIONS, statusOfModule),
  },
  [ModuleFilterKeys.SKILL_NAME]: {
    value: 2,
    filterTitle: 'skillName',
    optionsTitle: 'selectSkillName',
    rule: byText((item) => item.skillName),
  },
  [ModuleFilterKeys.PUBLISH_DATE]: {
    value: 3,
    filterTitle: 'enrollmentData',
    optionsTitle: 'selectEnrollmentData',
    rule: byDateWindow('publishDate', ModuleFilterOptions.ENROLLMENT_DATE_OPTIONS, 'back'),
    canSkipSort: true,
  },
  [ModuleFilterKeys.MODULE_DUE_DATE]: {
    value: 4,
    filterTitle: 'moduleDueDate',
    optionsTitle: 'selectModuleDueDate',
    rule: byDateWindow('moduleDueDate', ModuleFilterOptions.DUE_DATE_OPTIONS, 'forward'),
    canSkipSort: true,
  },
  [ModuleFilterKeys.PRIMARY_TAGS]: {
    value: 5,
    filterTitle: 'primaryTags',
    optionsTitle: 'selectPrimaryTags',
    rule: byTag(true),
  },
  [ModuleFilterKeys.SECONDARY_TAGS]: {
    value: 6,
    filterTitle: 'secondaryTags',
    optionsTitle: 'selectSecondaryTags',
    rule: byTag(false),
  },
  [ModuleFilterKeys.MODULE_TYPE]: {
    value: 7,
    filterTitle: 'moduleType',
    optionsTitle: 'selectModuleType',
    rule: byText(getModuleTypeText),
  },
  [ModuleFilterKeys.COURSE_PROVIDER]: {
    value: 8,
    filterTitle: 'moduleType',
    optionsTitle: 'selectModuleType',
    rule: byText((item) => item.moocCourseProviderName, selfPacedTerm),
  },
  [ARTIFACT_FILTER_FACET_KEYS.PUBLISHED_ON]: {
    value: 9,
    filterTitle: 'publishedOn',
    optionsTitle: 'publishedOn',
    rule: byPublishedMonth,
    canSkipSort: true,
  },
  [ARTIFACT_FILTER_FACET_KEYS.SOURCE]: {
    value: 10,
    filterTitle: 'sources',
    optionsTitle: 'sources',
    rule: byText((item) => item.source),
  },
  [ARTIFACT_FILTER_FACET_KEYS.TYPE]: {
    value: 11,
    filterTitle: 'artifactTypes',
    optionsTitle: 'artifactTypes',
    rule: byText((item) => item.type),
  },
  [ARTIFACT_FILTER_FACET_KEYS.STATUS]: {
    value: 12,
    filterTitle: 'status',
    optionsTitle: 'selectStatus',
    rule: byStatus(ModuleFilterOptions.ARTEFACT_STATUS_OPTIONS, statusOfContent),
  },
};
