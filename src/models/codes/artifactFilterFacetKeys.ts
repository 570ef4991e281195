/** The field names of the content search's facets, as the server spells them. */
export const ARTIFACT_FILTER_FACET_KEYS = {
  SKILL_ID: 'SKILL_ID',
  PROGRAM_ID: 'PROGRAM_ID',
  PARTNER_NAME: 'PARTNER_NAME',
  MODULE_TAGS: 'MODULE_TAGS',
  UDF_ASSOCIATIONS: 'UDF_ASSOCIATIONS',
  MODULE_DATES: 'MODULE_DATES',
  TYPE: 'type',
  SOURCE: 'source',
  TOVRIN_SKILL_IDS: 'tovrin_skill_ids',
  PUBLISHED_DATE: 'published_date',
  PUBLISHED_ON: 'publishedOn',
  STATUS: 'statusArtefact',
} as const;
