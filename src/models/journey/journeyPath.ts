import { type DateValue, moment } from '@/core/base/dates';
import { objectsIn, parseObject } from '@/core/base/json';
import { JourneyAssignmentFlows, LearningItemType } from '@/models/codes/journeyCodes';
import { JourneyCompletionStatus } from '@/models/codes/journeyStatus';
import { ModuleTypes } from '@/models/codes/moduleTypes';

import { getEvaluationCompletionStatus, isSurveyExpired } from './evaluationProgress';
import { getModuleStatus } from './getModuleStatus';
import type { Journey } from './Journey';
import { isEvaluation, type JourneyItem } from './JourneyItem';
import type { JourneyEvaluation, JourneyJson, JourneyUserMeta, LearningItemEntry } from './JourneyJson';
import { JourneyLearningItem } from './JourneyLearningItem';
import { JourneyModule } from './JourneyModule';

/** The steps in the order in which the learner meets them. An entry without its record is left out. */
function orderLearningItems(record: JourneyJson, isDripJourney: boolean): JourneyItem[] {
  const entries = objectsIn(record.learningItems);
  if (isDripJourney) entries.sort((one, other) => dayOf(one) - dayOf(other));
  const evaluations = mapEvaluationFromUserMeta(objectsIn(record.evaluations), record.journeyUserMeta);
  return entries.flatMap((entry) => itemOf(entry, record, evaluations) ?? []);
}

const dayOf = ({ launchDay }: LearningItemEntry) => parseInt(String(launchDay), 10) || 0;

/** Ids are numbers in one list and texts in the other, and what one sends as null another leaves out. */
const isSame = (one: unknown, other: unknown) => String(one ?? '') === String(other ?? '');

function itemOf(
  entry: LearningItemEntry,
  { modules, artifacts, ojts }: JourneyJson,
  evaluations: JourneyEvaluation[],
): JourneyItem | undefined {
  const { id, launchDay, learningItemType, mandatoryId } = entry;
  switch (learningItemType) {
    case LearningItemType.MODULE: {
      const module = objectsIn(modules).find((each) => isSame(each.id, id));
      return module && new JourneyModule({ ...module, launchDay: module.launchDay ?? launchDay });
    }
    case LearningItemType.ARTIFACTS: {
      const artifact = objectsIn(artifacts).find((each) => isSame(each.id, id));
      return artifact && new JourneyLearningItem({ ...artifact, launchDay, learningItemType });
    }
    case LearningItemType.EVALUATION:
      // One evaluation can return on several days.
      return evaluations.find(
        (each) =>
          isSame(each.evaluationId, id) &&
          isSame(each.launchDay, launchDay) &&
          isSame(each.mandatoryId, mandatoryId),
      );
    case LearningItemType.OJT: {
      const training = objectsIn(ojts).find((each) => isSame(each.ojtId, id));
      if (!training) return undefined;
      const { ojtId, ojtName: name } = training;
      return new JourneyModule({ ...entry, ...training, id: ojtId, name, moduleType: ModuleTypes.OJT });
    }
    default:
      return undefined;
  }
}

/** The learner's runs of the evaluations stand in the learner's own meta text. */
function mapEvaluationFromUserMeta(
  evaluations: JourneyEvaluation[],
  userMeta: string | null | undefined,
): JourneyEvaluation[] {
  const { evaluationRuns } = parseObject<JourneyUserMeta>(userMeta) ?? {};
  return evaluations.map((evaluation) => {
    const run = objectsIn(evaluationRuns).find(({ launchDay }) => isSame(launchDay, evaluation.launchDay));
    const own = objectsIn(run?.evaluations).find(({ evaluationId }) =>
      isSame(evaluationId, evaluation.evaluationId),
    );
    return {
      ...evaluation,
      learningItemType: LearningItemType.EVALUATION,
      journeyUserMeta: userMeta,
      evaluationRunId: own?.evaluationRunId ?? evaluation.evaluationRunId,
    };
  });
}

/** The local day on which a step opens; none when the journey has no day of publication. */
function launchDateOf(item: JourneyItem, publishedOn: string | null | undefined) {
  const published = publishedOn ? moment(publishedOn) : undefined;
  if (!published?.isValid()) return undefined;
  return published.startOf('day').add(parseInt(String(item.launchDay), 10) || 0, 'days');
}

export const isItemCompleted = (item: JourneyItem) =>
  isEvaluation(item)
    ? getEvaluationCompletionStatus(item.userCompletion) === JourneyCompletionStatus.COMPLETED
    : getModuleStatus(item).isCompleted;

export interface JourneyStep {
  item: JourneyItem;
  isLocked: boolean;
  /** In a journey by date. */
  launchDate?: DateValue;
}

/** The whole path. `record` is the journey with its items, `journey` says how they open. */
export function stepsOf(journey: Journey, record: JourneyJson): JourneyStep[] {
  const isDripJourney = journey.isDripJourney();
  const items = orderLearningItems(record, isDripJourney);
  return items.map((item, index) => {
    if (!isDripJourney) return { item, isLocked: isLockedByOrder(journey, items.slice(0, index)) };
    const launchDate = launchDateOf(item, record.publishedOn);
    return { item, launchDate, isLocked: isLockedByDate(item, launchDate) };
  });
}

/** In a strict journey, a step opens after the one before it. An expired survey would hold it up for good. */
function isLockedByOrder({ meta }: Journey, before: JourneyItem[]) {
  const previous = before.findLast((item) => !isEvaluation(item) || !isSurveyExpired(item));
  return meta.assignmentFlow === JourneyAssignmentFlows.RIGID && !!previous && !isItemCompleted(previous);
}

/** What the learner has been asked to answer stays open. */
const isLockedByDate = (item: JourneyItem, launchDate: DateValue | undefined) =>
  !(isEvaluation(item) && item.userCompletion) && !!launchDate?.isAfter(moment(), 'day');
