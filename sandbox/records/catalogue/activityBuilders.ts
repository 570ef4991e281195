/*
 * Short builders for the activities in the catalogue. Those for one kind go through `step`, which
 * fills in the common fields. The wrappers, such as `optional`, `translated` and `inClass`, return
 * a changed copy, so they can be nested around any builder.
 */
import { ActivityTypes, type Activity } from '../activities';
import { elsewhere } from '../addresses';

/** An activity before it has its place in a module. */
export interface Step extends Omit<
  Activity,
  'activityId' | 'moduleId' | 'activityOrder' | 'contentLanguage'
> {
  /** The names of its other language versions. */
  translations?: Record<string, string>;
}

/**
 * Minutes come in and seconds are stored. The unit of the volume depends on the kind: pages,
 * seconds, cards or questions. Fields in `more` are spread last and replace the defaults.
 */
const step = (activityType: number, name: string, volume: number, minutes: number, more?: Partial<Step>) => ({
  activityType,
  name,
  volume,
  estimatedDuration: minutes * 60,
  isMandatory: true,
  ...more,
});

/**
 * Two minutes are reckoned for a page, so five pages give 600 seconds.
 */
export const document = (name: string, pages: number, documentFileExtension = 'pdf', file?: string) =>
  step(ActivityTypes.DOCUMENT, name, pages, 2 * pages, { documentFileExtension, file });

export const video = (name: string, minutes: number) =>
  step(ActivityTypes.VIDEO, name, minutes * 60, minutes);

export const youTube = (name: string, minutes: number) =>
  step(ActivityTypes.YOUTUBE_VIDEO, name, minutes * 60, minutes);

/**
 * The metaInformation is JSON text, as it is for assignments and quizzes.
 */
export const interactive = (name: string, minutes: number, content?: Step['content']) =>
  step(ActivityTypes.INTERACTIVE, name, 1, minutes, {
    content,
    metaInformation: JSON.stringify({ opensInNewTab: false, openInBrowser: false }),
  });

/**
 * Half a minute a card, rounded up to whole minutes: 7 cards take 4 minutes, stored as 240
 * seconds.
 */
export const flashcards = (name: string, cards: number) =>
  step(ActivityTypes.FLASHCARD, name, cards, Math.ceil(cards / 2));

/**
 * Here metaInformation is the bare address and not JSON, so it can't be parsed like that of the
 * other kinds.
 */
export const weblink = (name: string, address = elsewhere(name)) =>
  step(ActivityTypes.WEBLINK, name, 1, 5, { metaInformation: address });

export const assignment = (name: string, minutes: number) =>
  step(ActivityTypes.ASSIGNMENT, name, 1, minutes, {
    metaInformation: JSON.stringify({ approxTimeToComplete: minutes }),
  });

/** Without minutes, it has no time limit. */
export const quiz = (name: string, questions: number, minutes?: number, reattemptsAllowed = 2) =>
  step(ActivityTypes.QUIZ, name, questions, minutes ?? questions, {
    metaInformation: JSON.stringify({
      allowedDuration: minutes ?? -1,
      selectAllQuestions: true,
      passCriteria: 60,
      reattemptsAllowed,
    }),
  });

/** A quiz of the separate quiz service. */
export const serviceQuiz: typeof quiz = (...values) => ({
  ...quiz(...values),
  activityType: ActivityTypes.SERVICE_QUIZ,
});

/** A kind that the app lists but can't play. */
export const onTheWeb = (
  kind: 'GROUPWORK' | 'DISCUSSION' | 'FLIPPED_CLASS' | 'APP' | 'VIRTUAL_TOUR',
  name: string,
) => optional(step(ActivityTypes[kind], name, 1, 0));

export const optional = (activity: Step): Step => ({ ...activity, isMandatory: false });

export const translated = (activity: Step, french: string, hindi: string): Step => ({
  ...activity,
  translations: { fr: french, 'in-hi': hindi },
});

/**
 * These three set the same field, so when they are nested the outermost one decides.
 */
export const beforeClass = (activity: Step): Step => ({ ...activity, mappingType: 1 });
export const inClass = (activity: Step): Step => ({ ...activity, mappingType: 2 });
export const afterClass = (activity: Step): Step => ({ ...activity, mappingType: 3 });
