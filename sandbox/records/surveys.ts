/*
 * Builds the sample surveys, reviews and module feedback of the sandbox and shapes them for
 * answers. `evaluation` fills in the defaults of a pending, optional survey, and the small makers
 * `review` and `submitted` yield the fields that turn it into a 360-degree review or an answered
 * one. The `...Answer` functions then cut a stored entry down to what a caller gets. Dates are
 * counted in days through `inDays`, and pending module feedback is read from the records that are
 * passed in.
 */
import { surveyUrl } from './addresses';
import { inDays } from './dates';
import type { Records } from './makeRecords';
import { UserIds, type User } from './users';

export const EvaluationTypes = { MODULE_FEEDBACK: 1, FEEDBACK_360: 2, GENERAL_FEEDBACK: 3 } as const;
/**
 * The category tells what the person answering is to the one reviewed, not the reverse: Asha's
 * review of Mateo, 'Feedback for Your Manager', is `REPORTEE`, and his review of her is `MANAGER`.
 * `NONE` is for surveys that are no review.
 */
const Categories = { NONE: 0, SELF: 1, PEER: 2, REPORTEE: 3, MANAGER: 4 } as const;
const SurveyContexts = { LESSON: 1, CLASSROOM_MODULE: 2, SELFPACED_MODULE: 3, PROGRAM: 4 } as const;

export const PENDING = 0;
export const SUBMITTED = 1;

/**
 * Leaves each user a hundred numbers, so run ids stay unique as long as evaluation ids are below
 * 100: user 2012 with evaluation 48 gives 201248, but evaluation 100 would give 201300, the same
 * as evaluation 0 of user 2013.
 */
export const runIdOf = (userId: number, evaluationId: number) => userId * 100 + evaluationId;

/** One person's run of an evaluation or a standalone survey, in the evaluations service's field names. */
export interface Evaluation {
  userId: number;
  evaluationId: number;
  evaluationRunId: number;
  evaluationName: string;
  evaluationType: number;
  evaluationCategory: number;
  /**
   * Null when there is no due date.
   */
  evaluationEndDate: string | null;
  isMandatory: boolean;
  evaluationStatus: number;
  /** How many answers are saved. */
  completedStatus: number;
  completedOn: string | null;
  /** The round that a feedback belongs to. */
  evaluationRunName: string;
  /** Whom it is about. */
  evaluateeIds: number[];
}

/**
 * `more` is spread last, so it wins over the defaults. The run id is worked out from the two
 * arguments, and an `evaluationId` in `more` wouldn't change it.
 */
const evaluation = (
  userId: number,
  evaluationId: number,
  evaluationName: string,
  more: Partial<Evaluation>,
): Evaluation => ({
  userId,
  evaluationId,
  evaluationRunId: runIdOf(userId, evaluationId),
  evaluationName,
  evaluationType: EvaluationTypes.GENERAL_FEEDBACK,
  evaluationCategory: Categories.NONE,
  evaluationEndDate: null,
  isMandatory: false,
  evaluationStatus: PENDING,
  completedStatus: 0,
  completedOn: null,
  evaluationRunName: '',
  evaluateeIds: [],
  ...more,
});

/**
 * A review is mandatory and due in 16 days unless the caller sets those fields again after
 * spreading the result, as 'Working with Kenji' does with `isMandatory`.
 */
const review = (evaluationCategory: number, ...evaluateeIds: number[]) => ({
  evaluationType: EvaluationTypes.FEEDBACK_360,
  evaluationCategory,
  evaluationEndDate: inDays(16),
  isMandatory: true,
  evaluationRunName: 'Reviews of this half-year',
  evaluateeIds,
});

/**
 * Takes a positive number of days and turns it round: `submitted(40)` puts `completedOn` 40 days
 * back, two days before that entry's end date of 38 days back.
 */
const submitted = (daysAgo: number) => ({
  evaluationStatus: SUBMITTED,
  completedStatus: 5,
  completedOn: inDays(-daysAgo),
});

/** What Asha has answered, the latest first. One of the first ten isn't a standalone survey. */
const ANSWERED = [
  'Canteen Menu: Your Vote',
  'New Gloves: Do They Fit?',
  'Tools of the Trade',
  'Your View of Water Purifier Basics',
  'First Aid Workshop: One Month Later',
  'Parking at the North Depot',
  'Shift Planner Trial',
  'What Should the Next Podcast Be About?',
  'Working Hours in Summer',
  'Your First Ninety Days at Acme, and What We Should Do Better for Everybody Who Comes after You',
  'Company Day: Date and Place',
  'Spare Parts Ordering',
  'Safety Week Pulse Check, Last Year',
];

/** None of these is due as a pop-up: the mandatory ones are 360-degree feedback. */
export const makeEvaluations = () => [
  evaluation(UserIds.asha, 41, 'How Is the New Van Working for You?', { evaluationEndDate: inDays(9) }),
  evaluation(UserIds.asha, 42, 'Half-Year Review', review(Categories.SELF, UserIds.asha)),
  evaluation(UserIds.asha, 45, 'Working with Kenji', {
    ...review(Categories.PEER, UserIds.kenji),
    isMandatory: false,
    completedStatus: 1,
  }),
  evaluation(UserIds.asha, 46, 'The Service Desk Team', {
    ...review(Categories.PEER, 2005, 2015, 2023, 2029, 2037),
    isMandatory: false,
    evaluationEndDate: null,
  }),
  evaluation(UserIds.asha, 47, 'Feedback for Your Manager', review(Categories.REPORTEE, UserIds.mateo)),
  evaluation(UserIds.asha, 48, 'Working with Arjun', {
    ...review(Categories.PEER, 2012),
    ...submitted(40),
    evaluationEndDate: inDays(-38),
  }),
  evaluation(UserIds.mateo, 42, 'Half-Year Review', review(Categories.MANAGER, UserIds.asha)),
  ...ANSWERED.map((name, index) =>
    evaluation(UserIds.asha, 60 + index, name, {
      ...submitted(6 + 9 * index),
      ...(name.startsWith('Your View of') && { evaluationType: EvaluationTypes.MODULE_FEEDBACK }),
    }),
  ),
];

/** Three with a due date, without one, and due later; one of them begun. */
export const surveysFor = ({ userId }: User) => [
  evaluation(userId, 81, 'Tool Bags: Which One Lasts?', { evaluationEndDate: inDays(4) }),
  evaluation(userId, 82, 'Ideas for the Winter Campaign', { completedStatus: 2 }),
  evaluation(userId, 83, 'How We Plan Your Routes', { evaluationEndDate: inDays(12) }),
];

/**
 * These stay `GENERAL_FEEDBACK`, unlike the mandatory entries of `makeEvaluations`. Ids 43 and 44
 * fall in the gap which that list leaves after 42, so a user's run ids don't clash.
 */
export const mandatorySurveysFor = ({ userId }: User) => [
  evaluation(userId, 43, 'Safety Week Pulse Check', { isMandatory: true, evaluationEndDate: inDays(3) }),
  evaluation(userId, 44, 'Working at Acme: Yearly Survey', {
    isMandatory: true,
    evaluationEndDate: inDays(11),
    completedStatus: 4,
  }),
];

/** The form takes its title from its id. */
export const surveyIdFor = (name: string) => name.replace(/\W+/g, '-');

/** Feedback on a module or a lesson. It comes with the sign-in answer. */
export interface FeedbackSurvey {
  userId: number;
  contextType: number;
  feedbackName: string;
  teacherName: string;
  launchedDate: string;
  /**
   * Built from the id that `surveyIdFor` makes of the name: 'Welcome to Acme' becomes
   * `Welcome-to-Acme`.
   */
  previewUrl: string;
}

/**
 * Users of the `K12` segment get a lesson and a program, all others a self-paced and a classroom
 * module.
 */
export function feedbackSurveysFor({ userId, clientSegment }: User): FeedbackSurvey[] {
  const isPupil = clientSegment === 'K12';
  const survey = (feedbackName: string, contextType: number, daysAgo: number) => ({
    userId,
    contextType,
    feedbackName,
    teacherName: 'Tara Okafor',
    launchedDate: inDays(-daysAgo),
    previewUrl: surveyUrl(surveyIdFor(feedbackName), userId),
  });
  return [
    survey('Welcome to Acme', isPupil ? SurveyContexts.LESSON : SurveyContexts.SELFPACED_MODULE, 2),
    isPupil
      ? survey('Field Essentials', SurveyContexts.PROGRAM, 1)
      : survey('Electrical Isolation in Practice', SurveyContexts.CLASSROOM_MODULE, 1),
  ];
}

/**
 * Filters the list held in the records instead of calling `feedbackSurveysFor` again, so an entry
 * removed from that list no longer counts as pending.
 */
export const pendingSurveysOf = ({ feedbackSurveys }: Records, user: User) =>
  feedbackSurveys.filter(({ userId }) => userId === user.userId);

/** As the lists have it of all that waits for somebody, or has been answered. */
export const evaluationAnswer = ({ userId, evaluateeIds, evaluationRunName, ...listed }: Evaluation) =>
  listed;

/** A review, with the people whom it is about. */
export const reviewAnswer = ({ users }: Records, entry: Evaluation) => ({
  evaluationId: entry.evaluationId,
  evaluationRunId: entry.evaluationRunId,
  evaluationName: entry.evaluationName,
  evaluationCategory: entry.evaluationCategory,
  evaluationRunName: entry.evaluationRunName,
  evaluationStatus: entry.evaluationStatus,
  completedStatus: entry.completedStatus,
  evaluationEndDate: entry.evaluationEndDate,
  evaluateeDetails: entry.evaluateeIds.flatMap((id) =>
    users
      .filter(({ userId }) => userId === id)
      .map(({ userId, firstName, lastName, userImage }) => ({
        evaluateeUserId: userId,
        evaluateeUserName: `${firstName} ${lastName}`,
        evaluateeProfilePic: userImage || null,
      })),
  ),
});
