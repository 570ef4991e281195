import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { readObject } from '@/core/base/json';
import { texts } from '@/language/texts';
import type { Sent } from '@/models/module/ModuleJson';

import type { KpiSummaryItem } from './KpiMetricsService';

/** What a manager can do for a reportee. Lists are sorted by it: those who need help come first. */
export const PeopleCoachingStatus = {
  COACH_NOW: 1,
  AWAIT_COACH: 2,
  ACCEPT_COACH: 3,
  COACH_UNAVAILABLE: 4,
  VIEW_METRICS: 5,
  KPI_METRIC_FEATURE_DISABLE: 6,
} as const;

export type PeopleCoachingStatus = (typeof PeopleCoachingStatus)[keyof typeof PeopleCoachingStatus];

type CoachingCondition =
  'LESS_THAN' | 'LESS_OR_EQUAL' | 'EQUAL_TO' | 'NOT_EQUAL_TO' | 'GREATER_THAN' | 'GREATER_OR_EQUAL';

type ConditionMetaData = Sent<{
  canShowCoachingOnlyWhenTargetNotSatisfied: boolean;
  coachingCondition: CoachingCondition;
  /** The share of the target with which a score is compared. */
  percentage: number;
}>;

/** The part of a reportee's record that decides about coaching. */
export type CoachedReportee = Sent<{
  /** A `ConditionMetaData`, or its JSON text. */
  conditionMetaData: unknown;
  kpiScore: number;
  kpiTarget: number;
  kpiQualitativeScore: number | string;
  kpiQualitativeTarget: number | string;
  conditionalCoachingEnabled: boolean;
  isActionTaken: boolean;
  isCoachingAccepted: boolean;
}>;

type CoachingState = Pick<CoachedReportee, 'isActionTaken' | 'isCoachingAccepted'>;

/** The title of a coach button. */
function getCoachingStatusText(
  item: Pick<Partial<KpiSummaryItem>, 'isActionTaken' | 'isCoachingAccepted'> | null | undefined,
  fallback = texts().coach.coach,
) {
  if (item?.isCoachingAccepted) return texts().coach.coachingAccepted;
  if (item?.isActionTaken) return texts().coach.awaitingAcceptance;
  return fallback;
}

function getMyPeopleStatus(reportee: CoachedReportee): PeopleCoachingStatus {
  const { canShowMetrics, canShowCoachingModule, canShowCoachingOnlyWhenKpiExists } =
    ApplicationConfiguration;
  const condition = readObject<ConditionMetaData>(reportee.conditionMetaData);
  const isTargetGated = condition?.canShowCoachingOnlyWhenTargetNotSatisfied === true;

  if (!canShowMetrics) {
    if (!canShowCoachingModule) return PeopleCoachingStatus.KPI_METRIC_FEATURE_DISABLE;
    return isTargetGated ? PeopleCoachingStatus.VIEW_METRICS : PeopleCoachingStatus.COACH_NOW;
  }
  if (!canShowCoachingModule || !isTargetGated) return PeopleCoachingStatus.VIEW_METRICS;

  const { kpiScore, kpiQualitativeScore } = reportee;
  if (kpiScore == null && kpiQualitativeScore == null)
    return canShowCoachingOnlyWhenKpiExists
      ? PeopleCoachingStatus.COACH_UNAVAILABLE
      : PeopleCoachingStatus.COACH_NOW;
  if (!reportee.conditionalCoachingEnabled) return getPeopleStatusUnderCondition(true, reportee);

  const holds = kpiScore == null ? holdsForQuality(reportee, condition) : holdsForNumber(reportee, condition);
  return holds === undefined
    ? PeopleCoachingStatus.VIEW_METRICS
    : getPeopleStatusUnderCondition(holds, reportee);
}

function getPeopleStatusUnderCondition(holds: boolean, { isActionTaken, isCoachingAccepted }: CoachingState) {
  if (!holds) return PeopleCoachingStatus.COACH_UNAVAILABLE;
  if (!isActionTaken) return PeopleCoachingStatus.COACH_NOW;
  return isCoachingAccepted ? PeopleCoachingStatus.ACCEPT_COACH : PeopleCoachingStatus.AWAIT_COACH;
}

type Comparison = (attainment: number, percentage: number) => boolean;

/** None holds where a score of 0 meets a target of 0. */
const COMPARISONS: Record<CoachingCondition, Comparison> = {
  LESS_THAN: (attainment, percentage) => attainment < percentage,
  LESS_OR_EQUAL: (attainment, percentage) => attainment <= percentage,
  EQUAL_TO: (attainment, percentage) => attainment === percentage,
  NOT_EQUAL_TO: (attainment, percentage) => attainment < percentage || attainment > percentage,
  GREATER_THAN: (attainment, percentage) => attainment > percentage,
  GREATER_OR_EQUAL: (attainment, percentage) => attainment >= percentage,
};

function holdsForNumber({ kpiScore, kpiTarget }: CoachedReportee, condition: ConditionMetaData) {
  const compare = COMPARISONS[condition.coachingCondition as CoachingCondition] as Comparison | undefined;
  return compare?.((Number(kpiScore) / Number(kpiTarget)) * 100, Number(condition.percentage));
}

function holdsForQuality(
  { kpiQualitativeScore, kpiQualitativeTarget }: CoachedReportee,
  { coachingCondition }: ConditionMetaData,
) {
  // One side may come as a number and the other as its text.
  const isEqual = String(kpiQualitativeScore ?? '') === String(kpiQualitativeTarget ?? '');
  if (coachingCondition === 'EQUAL_TO') return isEqual;
  if (coachingCondition === 'NOT_EQUAL_TO') return !isEqual;
  return undefined;
}

/** The two states without coaching have no text. */
function getCoachingStatusTextFromPeopleStatus(status: PeopleCoachingStatus | undefined) {
  const { coach, awaitingAcceptance, coachingAccepted, coachingPaused } = texts().coach;
  switch (status) {
    case PeopleCoachingStatus.COACH_NOW:
      return coach;
    case PeopleCoachingStatus.AWAIT_COACH:
      return awaitingAcceptance;
    case PeopleCoachingStatus.ACCEPT_COACH:
      return coachingAccepted;
    case PeopleCoachingStatus.COACH_UNAVAILABLE:
      return coachingPaused;
    default:
      return undefined;
  }
}

/** Who may be coached, and what the button says. Reads the organisation's switches at every call. */
export const CoachingStatusRules = {
  getCoachingStatusText,
  getMyPeopleStatus,
  getCoachingStatusTextFromPeopleStatus,
};
