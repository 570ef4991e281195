/*
 * Holds the words an organisation uses for things such as modules and teams, in a singular and a
 * plural form for each language. `makeTerminology` sets the English table beside the translated
 * ones, and `terminologyAnswer` flattens each language's terms into items and returns the whole as
 * JSON text.
 */
import { termTranslations } from './translations/termTranslations';
import { byLanguage } from './translations/translated';

type Forms = [singular: string, plural: string];

/**
 * `satisfies` checks the pairs but keeps the exact keys, which `TermName` is made of.
 */
const english = {
  term_program: ['Program', 'Programs'],
  term_skill_short: ['Skill', 'Skills'],
  term_skill_full: ['Skill', 'Skills'],
  term_module: ['Module', 'Modules'],
  term_live_module: ['Live Module', 'Live Modules'],
  term_team: ['Team', 'Teams'],
  term_buzz: ['Buzz', 'Buzz'],
  term_journey: ['Journey', 'Journeys'],
  term_artefact: ['Artifact', 'Artifacts'],
  term_learner: ['Learner', 'Learners'],
  term_administrator: ['Administrator', 'Administrators'],
  term_selfpaced_module: ['Self-paced Module', 'Self-paced Modules'],
  term_mooc_module: ['Online Course', 'Online Courses'],
  term_classroom_module: ['Classroom Module', 'Classroom Modules'],
  term_vuzuveruvir: ['Trainer', 'Trainers'],
  term_survey: ['Survey', 'Surveys'],
  term_ojt: ['On-the-job Training', 'On-the-job Trainings'],
  term_course: ['Course', 'Courses'],
  term_batch: ['Batch', 'Batches'],
  term_lesson: ['Lesson', 'Lessons'],
  term_topic: ['Topic', 'Topics'],
  term_teacher: ['Teacher', 'Teachers'],
  term_student: ['Student', 'Students'],
} satisfies Record<string, Forms>;

export type TermName = keyof typeof english;

/** The organisation's own words, by language code. */
type Terminology = Record<string, Partial<Record<TermName, Forms>>>;

/**
 * English goes in as a copy, so replacing a term in the result leaves `english` whole for `items`.
 */
export const makeTerminology = (): Terminology => ({ en: { ...english }, ...byLanguage(termTranslations) });

/**
 * `itemName` is the English singular in every language, so each identifier must be a key of
 * `english`; for any other the `[0]` would throw.
 */
const items = (terms: Terminology[string]) =>
  Object.entries(terms).map(([itemIdentifier, [singularForm, pluralForm]]) => ({
    itemIdentifier,
    itemName: english[itemIdentifier as TermName][0],
    singularForm,
    pluralForm,
  }));

export const terminologyAnswer = (terminology: Terminology) =>
  JSON.stringify(
    Object.fromEntries(Object.entries(terminology).map(([language, terms]) => [language, items(terms)])),
  );
