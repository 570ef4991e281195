import { announceWordingChange } from './wordingChanges';

const TERM_IDS = [
  'term_program',
  'term_skill_short',
  'term_skill_full',
  'term_module',
  'term_selfpaced_module',
  'term_live_module',
  'term_mooc_module',
  'term_classroom_module',
  'term_buzz',
  'term_vuzuveruvir', // the server's id for a trainer
  'term_learner',
  'term_administrator',
  'term_survey',
  'term_team',
  'term_journey',
  'term_artefact',
  'term_ojt',
  'term_conditional_program',
  'term_conditional_skill',
  'term_course',
  'term_batch',
  'term_lesson',
  'term_topic',
  'term_teacher',
  'term_student',
] as const;

export type TermId = (typeof TERM_IDS)[number];
export type TermForms = readonly [singular: string, plural: string];
type TermEntry = readonly [id: string, forms: TermForms];

/** A token: "{term_module_1}" is the singular; any other last character, as a rule "n", the plural. */
export const TERM_REGEX = /\{(term_\w*)_(.)\}/g;

/** For organisations whose list lacks them. */
const FALLBACK_TERMS: TermEntry[] = [
  ['term_survey', ['Survey', 'Surveys']],
  ['term_team', ['Team', 'Teams']],
  ['term_journey', ['Journey', 'Journeys']],
  ['term_artefact', ['Artifact', 'Artifacts']],
];

let table: Map<string, TermForms> | undefined;

/** Adds to the words in force, or with `startAgain` to the fallback words alone. Unknown ids are left out. */
export function setTerms(entries: TermEntry[], { startAgain = false } = {}) {
  const kept = table && !startAgain ? table : FALLBACK_TERMS;
  table = new Map([...kept, ...entries.filter(([id]) => TERM_IDS.some((known) => known === id))]);
  announceWordingChange();
}

export const ensureTerminologyExists = (id: string) => table?.has(id) ?? false;
export const getSingularForm = (id: string) => table?.get(id)?.[0] ?? id;
export const getPluralForm = (id: string) => table?.get(id)?.[1] ?? id;

/** The text with the organisation's word for each token, or the bare id where it has none. */
export const curateTerms = (text: string) =>
  text.replace(TERM_REGEX, (_token, id: string, form: string) =>
    form === '1' ? getSingularForm(id) : getPluralForm(id),
  );
