/*
 * Turns the steps of a journey into what the app shows. A step holds only a reference, whose kind
 * decides which records are searched; the record found is then joined with what this learner has
 * done with it. `itemsOf` returns the steps in order and, beside them, a list of full records for
 * each kind. All those records carry `isCompleted`, from which `progressIn` works out the
 * percentage.
 */
import type {
  JourneyEvaluation,
  JourneyLearningItemJson,
  JourneyTrainingJson,
} from '@/models/journey/JourneyJson';

import { visitOf } from '../artifacts/artifactAnswer';
import { secondsOf, type Artifact } from '../records/artifacts';
import { inDays } from '../records/dates';
import type { Completion, Journey, Step } from '../records/journeys';
import type { Records } from '../records/makeRecords';
import { placeIn } from '../records/moduleAnswers';
import { moduleAnswer, ModuleTypes, type Module } from '../records/modules';
import { UserIds, type User } from '../records/users';

export const ItemTypes = { MODULE: 1, ARTIFACT: 2, COACHING: 3, EVALUATION: 4, OJT: 5 } as const;

/**
 * Present is 0, so the value has to be compared and not tested for truth.
 */
const Attendance = { PRESENT: 0, ABSENT: 1 } as const;
const Progress = { NOT_STARTED: 1, IN_PROGRESS: 2, COMPLETED: 3 } as const;

/** A module as one learner meets it inside a journey, where its key is `id`. */
function moduleItem(records: Records, user: User, module: Module) {
  const { moduleId: id, moduleImageUrl: imageUrl, ...fields } = moduleAnswer(module);
  // Undefined if the learner does not have the module; the fields below then fall back to false, 0
  // or null.
  const own = placeIn(records, user, module);
  const isComplete = !!own?.completedOn;
  const completionPercentage = own?.completionPercentage ?? 0;
  // Applies only while there is no completion date, which outweighs any percentage.
  const begun = completionPercentage ? Progress.IN_PROGRESS : Progress.NOT_STARTED;
  // `learningHoursCompleted` is in minutes, like `estimatedTime`: 90 at 50% gives 45. The batch
  // fields are absent altogether, not null, unless the learner has a batch.
  return {
    ...fields,
    id,
    imageUrl: imageUrl ?? null,
    moduleState: module.state,
    isAssigned: !!own,
    isEnrolled: !!own,
    isComplete,
    isCompleted: isComplete,
    completionPercentage,
    currUserCompletion: completionPercentage,
    learnerStatus: isComplete ? Progress.COMPLETED : begun,
    learningHoursCompleted: Math.round((module.estimatedTime * completionPercentage) / 100),
    enrolledOn: own?.enrolledOn ?? null,
    startedOn: own?.lastAccessedOn ?? null,
    completedOn: own?.completedOn ?? null,
    dueDate: own?.completionDueDate ?? null,
    ...(own?.batch && {
      batchIdForClassroom: own.batch.batchId,
      batchStartDate: own.batch.batchStartDate,
      batchEndDate: own.batch.batchEndDate,
      batchStatus: own.batch.batchStatus,
      batchMeta: JSON.stringify({ isNominationBatch: !!own.batch.meta.isNominationBatch }),
      participantBatchStatus: own.isAttended ? Attendance.PRESENT : Attendance.ABSENT,
    }),
  };
}

/** An artifact has spellings of its own, and a text as its id. */
export function artifactItem(records: Records, user: User, artifact: Artifact) {
  const visit = visitOf(records, user, artifact.id);
  // Adds up all the learner's sittings with this artifact, in seconds.
  const cumulativeTimeSpent = records.artifactUsages
    .filter((usage) => usage.userId === user.userId && usage.artifactId === artifact.id)
    .reduce((total, { timeSpent }) => total + timeSpent, 0);
  // Time alone gets no further than 90; only a completed visit makes it 100. For an artifact of 60
  // seconds, 45 seconds spent give 75, and 600 still give 90.
  const begun = Math.min(90, Math.round((100 * cumulativeTimeSpent) / secondsOf(artifact)));
  // The last visit supplies both dates, as enrolling and completing have none of their own here.
  // The learning time is in whole minutes, rounded up, and stays 0 until completion.
  return {
    id: artifact.id,
    type: artifact.type,
    title: artifact.title,
    image_url: artifact.image_url,
    sourceImageUrl: artifact.sourceImageUrl,
    skills: artifact.skills,
    isEnrolled: !!visit,
    enrolledOn: visit?.lastAccessedOn ?? null,
    isCompleted: !!visit?.isCompleted,
    completedOn: visit?.isCompleted ? visit.lastAccessedOn : null,
    percentageCompletion: visit?.isCompleted ? 100 : begun,
    cumulativeTimeSpent,
    learningHoursCompleted: visit?.isCompleted ? Math.ceil(secondsOf(artifact) / 60) : 0,
  } satisfies JourneyLearningItemJson & Pick<Artifact, 'type'>;
}

/**
 * A training is a module with its id and name under other keys. The rest is kept, `isCompleted`
 * included, which `progressIn` needs. The evaluation's id is derived from the module's: training
 * 42 has evaluation 1042.
 */
function trainingItem(records: Records, user: User, training: Module) {
  const { id, name, ...fields } = moduleItem(records, user, training);
  return {
    ...fields,
    ojtId: id,
    ojtName: name,
    mentorId: UserIds.mateo,
    evaluationId: 1000 + id,
    evaluationRunId: 0,
  } satisfies JourneyTrainingJson;
}

/**
 * Undefined until the learner has a run. The launch day plays no part, so the first run that
 * matches is taken.
 */
export const runOf = ({ journeyRuns }: Records, user: User, journeyId: number, evaluationId: number) =>
  journeyRuns.find(
    (run) => run.userId === user.userId && run.journeyId === journeyId && run.evaluationId === evaluationId,
  );

const pairs = [
  ['selfCount', 'selfCompletedCount'],
  ['peerCount', 'peerCompletedCount'],
  ['managerCount', 'managerCompletedCount'],
  ['reporteeCount', 'reporteeCompletedCount'],
] as const;

/**
 * Each group must have answered at least as often as it was asked. Missing counts are 0, so a
 * group that was not asked holds nothing up. With 1 of 1 from the learner but 2 of 3 from peers,
 * the evaluation is still open.
 */
const isAnswered = (completion: Completion) =>
  pairs.every(([asked, answered]) => (completion[asked] ?? 0) <= (completion[answered] ?? 0));

/**
 * Journey 7's third step gets 702. The step is found by identity, so it must be the very object
 * from `journey.steps`; a copy would give -1. Ids of different journeys stay apart as long as none
 * has more than 100 steps.
 */
const mandatoryIdOf = (journey: Journey, step: Step) => 100 * journey.journeyId + journey.steps.indexOf(step);

/** A journey's steps in their order, and beside them the records that they name: a list for each kind. */
export function itemsOf(records: Records, user: User, journey: Journey) {
  const lists = {
    learningItems: [] as {
      id: number | string;
      learningItemType: number;
      launchDay: number;
      mandatoryId: number;
    }[],
    modules: [] as ReturnType<typeof moduleItem>[],
    artifacts: [] as ReturnType<typeof artifactItem>[],
    evaluations: [] as JourneyEvaluation[],
    ojts: [] as ReturnType<typeof trainingItem>[],
  };
  for (const step of journey.steps) {
    const { item, launchDay } = step;
    const mandatoryId = mandatoryIdOf(journey, step);
    // Called once for each step, whatever its kind, so that `learningItems` keeps the full order.
    const list = (id: number | string, learningItemType: number) =>
      lists.learningItems.push({ id, learningItemType, launchDay, mandatoryId });

    // The type of the reference tells the kinds apart: an object is an evaluation, a text an
    // artifact, and a number a coaching or a module.
    if (typeof item === 'object') {
      const run = runOf(records, user, journey.journeyId, item.evaluationId);
      // Without a run the evaluation is open, even if nobody has been asked.
      const isCompleted = !!run && isAnswered(run.completion);
      list(item.evaluationId, ItemTypes.EVALUATION);
      lists.evaluations.push({
        ...item,
        learningItemType: ItemTypes.EVALUATION,
        journeyId: journey.journeyId,
        launchDay,
        mandatoryId,
        // The learner's own run stands in the journey's user meta.
        evaluationRunId: 0,
        evaluationDueDate: inDays(16),
        completedStatus: run?.completion.selfCompletedCount ?? 0,
        evaluationStatus: Number(isCompleted),
        isCompleted,
        userCompletion: run ? JSON.stringify(run.completion) : null,
      });
    } else if (typeof item === 'string') {
      const artifact = records.artifacts.find(({ id }) => id === item);
      list(item, ItemTypes.ARTIFACT);
      // An id with no artifact behind it stays among the steps but adds no record. The same goes
      // for modules below.
      if (artifact) lists.artifacts.push(artifactItem(records, user, artifact));
    } else if (records.coachings.some(({ coachingId }) => coachingId === item)) {
      // Coachings are looked for before modules, as both have numbers for ids. They get no list of
      // their own.
      list(item, ItemTypes.COACHING);
    } else {
      const module = records.modules.find(({ moduleId }) => moduleId === item);
      // A number that matches no module is also undefined here, so its step is listed as a plain
      // module.
      const isTraining = module?.moduleType === ModuleTypes.OJT;
      list(item, isTraining ? ItemTypes.OJT : ItemTypes.MODULE);
      if (isTraining) lists.ojts.push(trainingItem(records, user, module));
      else if (module) lists.modules.push(moduleItem(records, user, module));
    }
  }
  return lists;
}

/** Out of 100. */
export function progressIn(records: Records, user: User, journey: Journey) {
  // Counts records, not steps, so coachings and steps without a record have no part in it. Of four
  // steps, one a coaching, a single completed one gives 33.3 and not 25.
  const { modules, artifacts, evaluations, ojts } = itemsOf(records, user, journey);
  const items = [...modules, ...artifacts, ...evaluations, ...ojts];
  // An empty journey gives 0, as `&&` stops before the division.
  return items.length && (100 * items.filter(({ isCompleted }) => isCompleted).length) / items.length;
}
