/** The fields by which a list of modules is filtered. Content items add `ARTIFACT_FILTER_FACET_KEYS`. */
export const ModuleFilterKeys = {
  STATUS: 'status',
  MODULE_STATUS: 'moduleStatus',
  SKILL_NAME: 'skillName',
  PUBLISH_DATE: 'publishDate',
  MODULE_DUE_DATE: 'moduleDueDate',
  PRIMARY_TAGS: 'primaryTags',
  SECONDARY_TAGS: 'secondaryTags',
  MODULE_TAGS_KEY: 'discoverabilityData.moduleTags',
  MODULE_TYPE: 'moduleType',
  COURSE_PROVIDER: 'moocCourseProviderName',
  PROGRAM_CATEGORYNAME: 'programCategoryName',
  ENROLLMENT_TYPE: 'enrollmentType',
  SKILL_FAMILY: 'programName',
} as const;
