import { ModuleStates } from '@/models/codes/moduleStates';
import { ModuleTypes } from '@/models/codes/moduleTypes';

import type { JourneyEvaluation } from './JourneyJson';
import type { JourneyLearningItem } from './JourneyLearningItem';
import { JourneyModule } from './JourneyModule';
import { isEvaluation, type JourneyItem } from './JourneyItem';
import { absentLineOf, hasMissedBatch } from './statusLineOf';

/** How far the learner is with one item. None of the flags may hold. */
export interface ItemProgress {
  isNotStarted: boolean;
  isInProgress: boolean;
  isCompleted: boolean;
  isReopened: boolean;
  completionPercentage: number;
  /** What stands in place of "Start"; empty for that. */
  moduleStatus: string;
}

/** A partner's course that was opened, and whose progress the partner has yet to report. */
export const STARTED_MARK = 1;

/** In a standard journey, an artifact that was looked into is still not started. */
export function getModuleStatus(item: JourneyItem, isStandardJourney = false): ItemProgress {
  return { ...NO_PROGRESS, ...progressOf(item, isStandardJourney) };
}

const NO_PROGRESS: ItemProgress = {
  isNotStarted: false,
  isInProgress: false,
  isCompleted: false,
  isReopened: false,
  completionPercentage: 0,
  moduleStatus: '',
};

function progressOf(item: JourneyItem, isStandardJourney: boolean): Partial<ItemProgress> {
  if (isEvaluation(item)) return evaluationProgress(item);
  switch (item.moduleType) {
    case ModuleTypes.ARTIFACT:
      return artifactProgress(item, isStandardJourney);
    case ModuleTypes.MOOC: {
      const common = commonProgress(item);
      return {
        ...common,
        isInProgress: common.isInProgress || item.completionPercentage === STARTED_MARK,
      };
    }
    case ModuleTypes.CLASSROOM:
      return classroomProgress(item);
    case ModuleTypes.OJT:
      return { isCompleted: 'isCompleted' in item && item.isCompleted };
    default:
      return moduleProgress(item);
  }
}

type Learning = JourneyModule | JourneyLearningItem;

function commonProgress({ isComplete, completedOn, completionPercentage }: Learning) {
  return {
    isNotStarted: !isComplete && completionPercentage === 0,
    isInProgress: !isComplete && !completedOn && completionPercentage > 0,
    isCompleted: isComplete && !!completedOn,
    completionPercentage,
  };
}

const evaluationProgress = ({
  completedStatus = 0,
  evaluationStatus = 0,
  isCompleted,
}: JourneyEvaluation) => ({
  isNotStarted: completedStatus < 1 && evaluationStatus < 1,
  isInProgress: completedStatus === 1 && evaluationStatus === 0,
  isCompleted: !!isCompleted,
});

function artifactProgress(item: Learning, isStandardJourney: boolean) {
  const { isComplete, isEnrolled, completionPercentage } = item;
  const timeSpent = 'cumulativeTimeSpent' in item ? item.cumulativeTimeSpent : 0;
  const isBeingRead = timeSpent > 0 && completionPercentage < 100;
  return {
    ...commonProgress(item),
    isInProgress:
      !isStandardJourney && (isBeingRead || (isEnrolled && !isComplete && completionPercentage > 0)),
    completionPercentage: isBeingRead ? timeSpent : completionPercentage,
  };
}

function classroomProgress(item: Learning) {
  const isAbsent =
    item instanceof JourneyModule &&
    !!item.batchMeta &&
    !item.batchMeta.isNominationBatch &&
    hasMissedBatch(item);
  return {
    ...commonProgress(item),
    ...(item.isComplete && { completionPercentage: 100 }),
    moduleStatus: isAbsent ? absentLineOf(item, 'D MMM YYYY') : '',
  };
}

function moduleProgress(item: Learning) {
  const { completionPercentage, ...flags } = commonProgress(item);
  // The two kinds of record tell it apart: only this one keeps its state under "Reopened".
  if (!(item instanceof JourneyModule))
    return { ...flags, completionPercentage, moduleStatus: item.isReopened ? 'Reopened' : '' };
  const isReopened =
    item.moduleState === ModuleStates.REOPENED || item.getMetaInformation().isReopened === true;
  return isReopened ? { isReopened, completionPercentage } : { ...flags, completionPercentage };
}
