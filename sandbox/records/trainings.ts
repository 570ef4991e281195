/*
 * Makes the on-the-job trainings of the sandbox and shapes them for answers. `training` joins a
 * course from `courses` with a status and works out the dates, progress and result that follow;
 * `makeTrainings` calls it for a fixed set of learners and evaluators. `trainingAnswer` looks up
 * people's names in the records and holds back the session code and the checks. `areCodesOn` reads
 * from the organisation's settings whether codes are in use.
 */
import { inDays } from './dates';
import type { Records } from './makeRecords';
import { SettingIds } from './settings';
import { UserIds } from './users';

export const Statuses = {
  NOT_STARTED: 'NOT_STARTED',
  IN_PROGRESS: 'IN_PROGRESS',
  OBSERVATION: 'OBSERVATION',
  CONCLUDED: 'CONCLUDED',
  READY_REATTEMPT: 'READY_REATTEMPT',
  AWAIT_REATTEMPT: 'AWAIT_REATTEMPT',
  COMPLETED: 'COMPLETED',
} as const;

export type CodeType = 'START' | 'CONCLUDE';

/** One person's on-the-job training, in the service's field names but for the last two. */
export interface Training {
  /** Shared by all who get the same training. One that a journey or a module list names has the module's. */
  id: number;
  name: string;
  status: keyof typeof Statuses;
  /**
   * 1000 above the course id, so course 128 has 1128.
   */
  evaluationId: number;
  evaluateeId: number;
  evaluatorId: number;
  venue: string;
  objectives: string;
  /**
   * A `passCriteria` of 0 goes with `isGrading` false: the training has no pass mark.
   */
  passSetting: { isGrading: boolean; passCriteria: number };
  assignedOn: string;
  dueInDays: number;
  dueDate: string;
  completedOn: string | null;
  reattemptOn: string | null;
  attemptCount: number;
  /**
   * Null means that there is no score, which differs from a score of 0.
   */
  score: number | null;
  /**
   * Null while there is no score, and for trainings without grading.
   */
  attemptResult: boolean | null;
  /**
   * In per cent. `training` doesn't derive it from `checks`: the 40 for two checks out of five is
   * written by hand in `makeTrainings`, so change both together.
   */
  completionProgress: number;
  /** What the evaluator has said of each checkpoint. */
  checks: Record<string, boolean>;
  /**
   * `expiresAt` is a number, unlike the dates above, which are text.
   */
  code?: { type: CodeType; expiresAt: number };
}

/** What the learner tells the evaluator, first to begin a session and then to end it. */
export const CODES: Record<CodeType, string> = { START: '2468', CONCLUDE: '8642' };

/**
 * The texts themselves are the keys of `checks`, so rewording one cuts it off from whatever is
 * already saved under the old text.
 */
export const CHECKPOINTS = [
  'Greets the customer and says why they have come',
  'Explains each step, and how long it will take',
  'Works safely, and keeps the place clean',
  'Checks the result together with the customer',
  'Agrees on the next step and its date',
];

const courses = {
  salesCall: {
    id: 128,
    name: 'Your First Joint Sales Call',
    venue: 'At the customer’s, Pune West',
    objectives:
      'Lead the call from the greeting to the next step. Ask at least three open questions before you show a product, and sum up what the customer has told you.',
    passCriteria: 70,
  },
  installing: {
    id: 302,
    name: 'Installing a Clear 300 on Your Own',
    venue: 'North Depot Workshop, Delhi',
    objectives:
      'Mount, connect and flush the purifier within ninety minutes, and hand it over to the customer.',
    passCriteria: 80,
  },
  calming: {
    id: 303,
    name: 'Calming an Upset Customer',
    venue: 'Service desk, ground floor',
    objectives: 'Listen first, name the feeling, and agree on one step with a time.',
    passCriteria: 0,
  },
  lamp: {
    id: 304,
    name: 'Changing a UV Lamp',
    venue: 'Hotel Meridian, plant room',
    objectives:
      'Switch off and lock the supply, change the lamp without touching the glass, and log its number.',
    passCriteria: 60,
  },
  site: {
    id: 305,
    name: 'Reading a Site Before You Start',
    venue: 'Green Valley School, Nashik',
    objectives: 'Find water, power, drain and the way out before you unload the van.',
    passCriteria: 60,
  },
  ladder: {
    id: 306,
    name: 'Working from a Ladder',
    venue: 'Training tower, Acme Academy',
    objectives: 'Check, place and secure the ladder. Keep three points of contact.',
    passCriteria: 100,
  },
  van: {
    id: 91,
    name: 'Van and Tool Inspection',
    venue: 'Depot yard, bay 4',
    objectives: 'Go round the van in the order of the card, and find the three faults that we have hidden.',
    passCriteria: 80,
  },
  briefing: {
    id: 308,
    name: 'Leading the Morning Briefing',
    venue: 'Regional office, Pune',
    objectives: 'Ten minutes, three topics, and a question to everybody.',
    passCriteria: 0,
  },
};

const { asha, mateo } = UserIds;
/**
 * Evaluates Mateo, who is the evaluator of everybody else in `makeTrainings`.
 */
const AMARA = 2001;

function training(
  course: keyof typeof courses,
  status: Training['status'],
  {
    evaluateeId = asha,
    evaluatorId = mateo,
    since = 9,
    score,
    ...more
  }: Partial<Training> & { since?: number } = {},
): Training {
  const { passCriteria, ...described } = courses[course];
  const isGrading = passCriteria > 0;
  // True for the other five statuses, `OBSERVATION` and both reattempt ones included. Each of them
  // gets one attempt, a completion date and a progress of 100 by default.
  const hasEnded = status !== Statuses.NOT_STARTED && status !== Statuses.IN_PROGRESS;
  // `more` is spread last and replaces what was worked out. For example, 'van' with `since` 36 and
  // a score of 92 was assigned 36 days ago, due 6 days ago and completed 35 days ago; 92 reaches
  // the 80 needed, so `attemptResult` is true. 'ladder' with 60 of 100 gives false, and 'calming',
  // which has no grading, gives null.
  return {
    ...described,
    status,
    evaluationId: 1000 + described.id,
    evaluateeId,
    evaluatorId,
    passSetting: { isGrading, passCriteria },
    assignedOn: inDays(-since),
    dueInDays: 30,
    dueDate: inDays(30 - since),
    completedOn: hasEnded ? inDays(1 - since) : null,
    reattemptOn: null,
    attemptCount: hasEnded ? 1 : 0,
    score: score ?? null,
    attemptResult: isGrading && score != null ? score >= passCriteria : null,
    completionProgress: hasEnded ? 100 : 0,
    checks: {},
    ...more,
  };
}

/** Asha has one in each status. Mateo conducts them, and some of his colleagues' people's too. */
export const makeTrainings = (): Training[] => [
  training('salesCall', 'NOT_STARTED', { since: 14 }),
  training('installing', 'IN_PROGRESS', {
    completionProgress: 40,
    checks: { [CHECKPOINTS[0]!]: true, [CHECKPOINTS[1]!]: true },
  }),
  training('calming', 'OBSERVATION'),
  training('lamp', 'CONCLUDED', { score: 80 }),
  training('site', 'READY_REATTEMPT', { score: 40 }),
  training('ladder', 'AWAIT_REATTEMPT', { score: 60, reattemptOn: inDays(5) }),
  training('van', 'COMPLETED', { score: 92, since: 36 }),
  training('installing', 'NOT_STARTED', { evaluateeId: 2012, since: 3 }),
  training('installing', 'NOT_STARTED', { evaluateeId: 2031, since: 3 }),
  training('lamp', 'CONCLUDED', { evaluateeId: 2016, score: 100 }),
  training('calming', 'NOT_STARTED', { evaluateeId: 2021, since: 2 }),
  training('site', 'NOT_STARTED', { evaluateeId: 2027, since: 1 }),
  training('salesCall', 'OBSERVATION', { evaluateeId: 2032, score: 60 }),
  training('van', 'COMPLETED', { evaluateeId: 2039, score: 80, since: 50 }),
  training('briefing', 'NOT_STARTED', { evaluateeId: mateo, evaluatorId: AMARA, since: 4 }),
];

/** The service's record, with both names. */
export function trainingAnswer({ users }: Records, { code, checks, ...entry }: Training) {
  // An id with no user gives an empty name instead of an error.
  const nameOf = (id: number) => {
    const user = users.find(({ userId }) => userId === id);
    return user ? `${user.firstName} ${user.lastName}` : '';
  };
  return { ...entry, userName: nameOf(entry.evaluateeId), evaluatorName: nameOf(entry.evaluatorId) };
}

/**
 * Narrower than `hasEnded` in `training`: a `CONCLUDED` training has a completion date there but
 * isn't over.
 */
export const isOver = ({ status }: Training) => status === Statuses.COMPLETED;

/** Whether sessions begin and end with a code that the evaluator types. */
export function areCodesOn({ organisation }: Records) {
  const system = organisation.settings[SettingIds.SYSTEM_CONFIGURATION] as {
    ojtConfiguration?: { otpEnabled?: boolean };
  };
  // A missing `ojtConfiguration` or `otpEnabled` counts as off, but the system configuration
  // itself must be there, or reading from it throws.
  return !!system.ojtConfiguration?.otpEnabled;
}
