import { inDays } from './dates';
import { openJourneyRows } from './openJourneyRows';
import { EvaluationTypes } from './surveys';
import { UserIds } from './users';

export const JourneyTypes = { STANDARD: 1, ADAPTIVE: 2 } as const;
const Assignments = { ALL_AT_ONCE: 1, AS_I_LEARN: 2 } as const;
export const Flows = { FLEXIBLE: 1, RIGID: 2, DRIP: 3 } as const;
/** How somebody came to a journey. */
export const JoinedBy = { NOBODY: 0, PUSH: 1, SELF: 2 } as const;

/** A survey, or a review by several people. */
export interface JourneyEvaluation {
  evaluationId: number;
  evaluationName: string;
  evaluationType: number;
  evaluationCategory: number;
}

export interface Step {
  /** The number of a module, a training or a coaching, the text of an artifact. */
  item: number | string | JourneyEvaluation;
  /** Days after the journey's publication. */
  launchDay: number;
}

export interface Journey {
  journeyId: number;
  journeyName: string;
  description: string;
  journeyType: number;
  assignmentType: number;
  assignmentFlow: number;
  isPublished: boolean;
  publishedOn: string;
  durationDays: number;
  /** Of an adaptive journey, those that each learner begins with. */
  steps: Step[];
  /** Anybody may join. */
  isOpen: boolean;
  tags: string[];
  /** Colleagues who never sign in. */
  othersCount: number;
  points: number;
  scorecardId: number;
  surveyId?: string;
  isCertificateAvailable: boolean;
}

/** One learner's place in one journey. The progress follows from the learner's modules. */
interface JourneyPlace {
  userId: number;
  journeyId: number;
  enrollmentType: number;
  joinedOn: string;
  /** The answers to the survey at the journey's end. */
  webhookResponse?: string;
}

/** How many are asked for an evaluation, and how many have answered. */
export interface Completion {
  selfCount: number;
  selfCompletedCount: number;
  peerCount?: number;
  peerCompletedCount?: number;
  managerCount?: number;
  managerCompletedCount?: number;
  reporteeCount?: number;
  reporteeCompletedCount?: number;
}

/** An evaluation that has been assigned to one learner. */
interface JourneyRun {
  userId: number;
  journeyId: number;
  launchDay: number;
  evaluationId: number;
  evaluationRunId: number;
  completion: Completion;
}

const salesReview: JourneyEvaluation = {
  evaluationId: 61,
  evaluationName: 'How You Sell: A View from All Sides',
  evaluationType: EvaluationTypes.FEEDBACK_360,
  evaluationCategory: 1,
};

const toolsSurvey: JourneyEvaluation = {
  evaluationId: 62,
  evaluationName: 'What Would Make Selling Easier?',
  evaluationType: EvaluationTypes.GENERAL_FEEDBACK,
  evaluationCategory: 0,
};

type Details = Pick<Journey, 'journeyName' | 'description' | 'durationDays' | 'publishedOn'> &
  Partial<Omit<Journey, 'steps'>> & { steps: (Step['item'] | [item: Step['item'], launchDay: number])[] };

const journey = (journeyId: number, { steps, ...details }: Details): Journey => ({
  journeyId,
  journeyType: JourneyTypes.STANDARD,
  assignmentType: Assignments.AS_I_LEARN,
  assignmentFlow: Flows.FLEXIBLE,
  isPublished: true,
  isOpen: false,
  tags: [],
  othersCount: 7 + ((journeyId * 29) % 140),
  points: 0,
  scorecardId: 0,
  isCertificateAvailable: false,
  steps: steps.map((step) =>
    Array.isArray(step) ? { item: step[0], launchDay: step[1] } : { item: step, launchDay: 0 },
  ),
  ...details,
});

export const makeJourneys = () => [
  journey(51, {
    journeyName: 'Welcome & First Visits',
    description: '<p>Everything that you need before you ring the first doorbell <b>on your own</b>.</p>',
    durationDays: 30,
    publishedOn: inDays(-62),
    assignmentFlow: Flows.RIGID,
    steps: [106, 109, 116, 111, 'artifact-1'],
    points: 25,
    scorecardId: 510,
    surveyId: 'Welcome-First-Visits',
    isCertificateAvailable: true,
  }),
  journey(52, {
    journeyName: 'Run Your Week',
    description: '<p>Expenses, numbers, notes: an hour of desk work, done in half the time.</p>',
    durationDays: 7,
    publishedOn: inDays(-1),
    assignmentFlow: Flows.RIGID,
    steps: [121, 118, 'artifact-14', 123, 140],
  }),
  journey(53, {
    journeyName: 'Ready for Heat Pumps',
    description: '<p>A new step every few days, so that there is time to try each one on the job.</p>',
    durationDays: 14,
    publishedOn: inDays(0),
    assignmentFlow: Flows.DRIP,
    steps: [
      [135, 10],
      [130, 0],
      ['artifact-11', 5],
    ],
  }),
  journey(54, {
    journeyName: 'A Year on the Road',
    description:
      '<p>Thirty short lessons for everybody who spends the day in a van. Take them in any order; most fit between two visits.</p>',
    durationDays: 365,
    publishedOn: inDays(-12),
    isOpen: true,
    tags: ['On the Road', 'New Starters'],
    steps: [
      ...[106, 107, 'artifact-5', 101, 108, 109, 'artifact-16', 111, 'artifact-1', 102, 112, 'artifact-10'],
      ...[103, 115, 'artifact-8', 116, 118, 119, 121, 'artifact-13', 125, 'artifact-6', 129, 131, 134],
      ...['artifact-9', 'artifact-15', 135, 140, 141],
    ],
  }),
  journey(55, {
    journeyName: 'Selling Side by Side',
    description: '<p>Learn from a colleague, then let colleagues tell you how you are doing.</p>',
    durationDays: 21,
    publishedOn: inDays(-16),
    assignmentType: Assignments.ALL_AT_ONCE,
    assignmentFlow: 0,
    // The coaching was planned when the apps were to show such steps. They never did.
    steps: [111, salesReview, 128, 81, 125, toolsSurvey],
  }),
  journey(56, {
    journeyName: 'Your Way to Senior Field Officer',
    description: '<p>Chosen for you, and chosen anew with everything that you learn.</p>',
    journeyType: JourneyTypes.ADAPTIVE,
    assignmentType: Assignments.ALL_AT_ONCE,
    assignmentFlow: 0,
    durationDays: 90,
    publishedOn: inDays(-20),
    steps: [107, 113, 134, 'artifact-2', 111, 119, 124],
  }),
  ...openJourneyRows.map(([journeyName, durationDays, tags, steps, description], index) =>
    journey(61 + index, {
      journeyName,
      description,
      durationDays,
      tags,
      steps,
      publishedOn: inDays(-3 * index - 2),
      isOpen: true,
      assignmentFlow: index % 4 === 1 ? Flows.RIGID : Flows.FLEXIBLE,
    }),
  ),
];

export const makeJourneyPlaces = (): JourneyPlace[] => {
  const joined = (journeyId: number, daysAgo: number, enrollmentType: number = JoinedBy.PUSH) => ({
    userId: UserIds.asha,
    journeyId,
    enrollmentType,
    joinedOn: inDays(-daysAgo),
  });
  return [
    joined(51, 60),
    joined(52, 1),
    joined(53, 0),
    joined(54, 5, JoinedBy.SELF),
    joined(55, 15),
    joined(56, 0.1),
  ];
};

/** Asha has rated herself; her peers have yet to answer. */
export const makeJourneyRuns = (): JourneyRun[] => [
  {
    userId: UserIds.asha,
    journeyId: 55,
    launchDay: 0,
    evaluationId: salesReview.evaluationId,
    evaluationRunId: 5561,
    completion: { selfCount: 1, selfCompletedCount: 1, peerCount: 2, peerCompletedCount: 0 },
  },
];

/** For orders and stops, where an unknown id is the test's mistake. */
export function journeyNumbered({ journeys }: { journeys: Journey[] }, id: number) {
  const found = journeys.find(({ journeyId }) => journeyId === id);
  if (!found) throw new Error(`The sandbox has no journey ${id}.`);
  return found;
}
