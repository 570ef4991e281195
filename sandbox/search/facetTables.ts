/*
 * Says which options an entry offers under each facet, in separate tables for modules, for
 * artifacts and for both together. Facets that spread byLength or byAge take a fixed order from
 * them; the others are ordered by count. selectionsOf finds a facet by its fieldName, but
 * facetsAnswer knows a facet's own selection by object identity, so both must be given the same
 * facet objects.
 */
import { competencyLevels } from '../records/skills';
import type { Entry } from './Entry';
import { byAge, byLength, named, type Facet } from './facets';

const languageNames: Record<string, string> = { en: 'English', fr: 'French', 'in-hi': 'Hindi' };

const skillsOf = ({ skills }: Entry) => skills.map(({ name, skillId }) => named(name, skillId));

const LEADING_PROGRAM = 5;

export const moduleFacets: Facet[] = [
  { fieldName: 'SKILL_ID', optionsOf: skillsOf },
  { fieldName: 'PARTNER_NAME', optionsOf: ({ provider }) => [named(provider)] },
  { fieldName: 'ESTIMATED_DURATION', ...byLength },
  { fieldName: 'PRIMARY_MODULE_TAGS', optionsOf: ({ tags }) => tags.slice(0, 1).map((tag) => named(tag)) },
  { fieldName: 'SECONDARY_MODULE_TAGS', optionsOf: ({ tags }) => tags.slice(1).map((tag) => named(tag)) },
  { fieldName: 'MODULE_DATES', ...byAge },
  {
    fieldName: 'LANGUAGES',
    // A code without a name is shown as it is.
    optionsOf: ({ languages }) => languages.map((code) => named(languageNames[code] ?? code, code)),
  },
  {
    fieldName: 'UDF_ASSOCIATIONS',
    titleKey: 'Employee band',
    // One skill of the program is enough. An entry without skills falls to the field staff.
    optionsOf: ({ skills }) => [
      skills.some(({ programId }) => programId === LEADING_PROGRAM)
        ? named('Managers and Trainers', 13)
        : named('Field Staff', 12),
    ],
  },
];

/** The longer a module is, the further it leads. */
export const levelFacet: Facet = {
  fieldName: 'TARGET_COMPETENCY_LEVEL',
  optionsOf: (entry) => {
    // indexOf works because optionsOf returns the very objects of the scale. A module of 45
    // minutes has 2700 seconds, fits the third length (up to 7200) and takes competencyLevels[2],
    // so that list needs a level for each of the four lengths.
    const { levelName, level } = competencyLevels[byLength.scale.indexOf(byLength.optionsOf(entry)[0]!)]!;
    return [named(levelName, level)];
  },
};

export const artifactFacets: Facet[] = [
  { fieldName: 'type', optionsOf: ({ typeName }) => [named(typeName, typeName.toLowerCase())] },
  { fieldName: 'source', optionsOf: ({ provider }) => [named(provider)] },
  { fieldName: 'tovrin_skill_ids', optionsOf: skillsOf },
  { fieldName: 'published_date', ...byAge },
];

export const serviceFacets: Facet[] = [
  {
    fieldName: 'type',
    label: 'Type',
    optionsOf: ({ kind }) => [named(kind === 'module' ? 'Modules' : 'Artifacts', kind)],
  },
  {
    fieldName: 'skill_ids',
    label: 'Skills',
    // Skill 7 has the value cs-7 here, and a filter must send it in that form, because narrowed
    // compares whole values.
    optionsOf: ({ skills }) => skills.map(({ name, skillId }) => named(name, `cs-${skillId}`)),
  },
  {
    fieldName: 'provider_name.keyword',
    label: 'Provider',
    optionsOf: ({ provider }) => [named(provider, provider.toLowerCase())],
  },
  {
    fieldName: 'tags.keyword',
    label: 'Tags',
    optionsOf: ({ tags }) => tags.map((tag) => named(tag, tag.toLowerCase())),
  },
  { fieldName: 'duration', label: 'Duration', ...byLength },
  { fieldName: 'published_on', label: 'Published On', ...byAge },
];
