/*
 * Expands a table of learners' stories into enrolments and activity usages. The outer loop goes
 * through the learners and the inner one through their modules: it finds the module's activities,
 * decides which are done, records a usage for each of those and then one enrolment with dates and
 * percentage. The activities therefore have to be built first, and their ids and order must follow
 * moduleBuilders. Dates are offsets from today, so what is overdue now stays overdue on another
 * day.
 */
import { progressThrough, type Activity, type Usage } from '../activities';
import { dueInDays, inDays, tonight } from '../dates';
import { EnrolledBy, type Enrolment } from '../enrolments';
import { UserIds } from '../users';

/** One learner's story in one module. Days count from today: negative ones have passed. */
interface Story extends Partial<Enrolment> {
  /**
   * The day of enrolment, for example -34 for thirty-four days ago.
   */
  since: number;
  /**
   * Left out, the enrolment has no due date; 0 means tonight.
   */
  due?: number;
  /** How many of its activities are done. */
  done?: number;
  /**
   * The day of the last visit. It wins over completed as the last access date.
   */
  opened?: number;
  /**
   * With this set, each English activity counts as done and the percentage is 100, so done isn't
   * needed.
   */
  completed?: number;
}

/**
 * Both of these are spread into stories and end up in the rest of the entry, where they replace
 * the defaults: not mandatory, and enrolled by PUSH.
 */
const mandatory = { isMandatory: true };
const chosen = { enrollmentType: EnrolledBy.SELF };

/**
 * Shared by two learners. The loops only read it, and each learner gets enrolment objects of their
 * own.
 */
const newcomer = { 106: { since: -1, due: 6, ...mandatory }, 119: { since: -1, due: 13, ...mandatory } };

/**
 * Keyed by user name, then module id. The groups are for the reader only: JavaScript lists
 * whole-number keys in ascending order, so asha's enrolments begin with module 101, not 108. A
 * module can appear once per learner.
 */
const stories: Partial<Record<keyof typeof UserIds, Record<number, Story>>> = {
  asha: {
    // Overdue
    108: { since: -34, due: -4, ...mandatory },
    115: { since: -25, due: -11, done: 1, opened: -15, ...mandatory },
    112: { since: -15, due: -2 },
    // Due soon
    102: { since: -20, due: 0, done: 1, opened: -6 },
    107: { since: -13, due: 1, done: 2, opened: -2, ...mandatory },
    101: { since: -12, due: 3, done: 3, opened: -1, ...mandatory },
    119: { since: -9, due: 6, ...mandatory },
    // Due later, or never
    103: { since: -2, due: 21, ...mandatory },
    120: { since: -9, due: 30, ...mandatory },
    134: { since: -18, due: 12, done: 2, opened: -3 },
    121: { since: -40 },
    141: { since: -42 },
    125: { since: -7, done: 2, opened: -5, pricePaid: 7.5, ...chosen },
    113: { since: -11, completionPercentage: 35, opened: -8, pricePaid: 30, ...chosen },
    124: { since: -6, due: 19, done: 1, opened: -4 },
    126: { since: -22 },
    // Sessions to come
    104: { since: -4 },
    122: { since: -3 },
    132: { since: -5 },
    105: { since: -8, due: 14, batchId: 1051 },
    139: { since: -10, batchId: 1391, ...chosen },
    138: { since: -1, batchId: 1381, isInWaitlist: true, ...chosen },
    128: { since: -14, due: 16 },
    // Completed, but for one missed session
    106: { since: -60, completed: -58, ...mandatory },
    109: { since: -55, completed: -47, ...mandatory },
    116: { since: -55, completed: -41 },
    111: { since: -38, completed: -30, pricePaid: 12, ...chosen },
    110: {
      since: -45,
      completed: -27,
      batchId: 1101,
      isAttended: true,
      attendedSessionIds: [11011],
      ...mandatory,
    },
    129: { since: -28, completed: -19, rewardPoint: 10 },
    114: { since: -17, completed: -9, isAttended: true },
    133: { since: -24 },
  },
  mateo: {
    102: { since: -5 },
    103: { since: -2, due: 21, ...mandatory },
    119: { since: -30, due: -2, done: 1, opened: -12, ...mandatory },
    140: { since: -16, done: 1, opened: -3, ...chosen },
    122: { since: -3 },
    138: { since: -12, batchId: 1381 },
    123: { since: -50, completed: -44 },
  },
  tara: {
    119: { since: -30, completed: -28, ...mandatory },
    122: { since: -3 },
  },
  kenji: {
    108: { since: -10, due: 9, ...mandatory },
    135: { since: -6, done: 1, opened: -2, ...chosen },
    127: { since: -3, batchId: 1272, isInWaitlist: true },
    114: { since: -17, isRecordingAvailable: true },
  },
  noor: newcomer,
  diego: newcomer,
  farid: { 107: { since: -8, due: 5, done: 1, opened: -1, ...mandatory }, 109: { since: -8, due: 20 } },
  // On two weeks of work experience from his school
  leo: {
    106: { since: -7, completed: -6, ...mandatory },
    101: { since: -7, due: 2, done: 2, opened: -1, ...mandatory },
    115: { since: -4, due: 5 },
    130: { since: -3, done: 1, opened: -2 },
    132: { since: -2 },
  },
};

function dueDateOf(due?: number) {
  // Compared with undefined and not tested for truth, because 0 is a real due day.
  if (due === undefined) return undefined;
  return due === 0 ? tonight() : dueInDays(due);
}

/** Who is enrolled in what, and the activities that each has done there. */
export function makeProgress(activities: Activity[]) {
  const enrolments: Enrolment[] = [];
  const usages: Usage[] = [];
  // Keeps a missing day missing, so that an unopened module has no access date.
  const dayOf = (days?: number) => (days === undefined ? undefined : inDays(days));

  for (const [userName, modules] of Object.entries(stories)) {
    const userId = UserIds[userName as keyof typeof UserIds];
    // The story's own fields are taken out here, and only Enrolment fields remain in rest. The
    // keys arrive as strings, hence the Number(id) below.
    for (const [id, { since, due, opened, completed, done = 0, ...rest }] of Object.entries(modules)) {
      // Holds the activities in each language, since progressThrough gets the module's whole list.
      const inModule = activities.filter(({ moduleId }) => moduleId === Number(id));
      // Counts by activityOrder, the step's position, and not by id, because translations take ids
      // too. With done: 2, the English versions of steps 1 and 2 are finished, whatever their ids.
      const doneIds = inModule
        .filter(
          ({ contentLanguage, activityOrder }) =>
            contentLanguage === 'en' && (completed || activityOrder <= done),
        )
        .map(({ activityId }) => activityId);
      // One day serves for all of a module's finished activities. For module 115 of asha it is
      // fifteen days ago; with neither opened nor completed it is undefined.
      const lastDay = dayOf(opened ?? completed);
      const dates = { lastAccessedDate: lastDay, completionDate: lastDay };
      // The id is read from the length before each push, so usages are numbered 1, 2, 3 across all
      // learners.
      for (const activityId of doneIds)
        usages.push({
          analyticsId: usages.length + 1,
          userId,
          activityId,
          isCompleted: true,
          isGraded: true,
          ...dates,
        });
      // The rest comes last so that a story can overrule what is worked out here: module 113 of
      // asha states 35 per cent instead of having it calculated.
      enrolments.push({
        userId,
        moduleId: Number(id),
        enrollmentType: EnrolledBy.PUSH,
        isMandatory: false,
        enrolledOn: inDays(since),
        completionDueDate: dueDateOf(due),
        lastAccessedOn: lastDay,
        completedOn: dayOf(completed),
        completionPercentage: completed ? 100 : progressThrough(inModule, doneIds),
        ...rest,
      });
    }
  }
  // Handed in, and not passed
  usages.push({
    analyticsId: usages.length + 1,
    userId: UserIds.asha,
    activityId: 1253,
    isCompleted: false,
    lastAccessedDate: dayOf(-5),
  });
  // The attempt at activity 1253 is added after the loops, so it takes the last number and has no
  // part in the percentage of module 125, which rests on the two activities done.
  return { enrolments, usages };
}
