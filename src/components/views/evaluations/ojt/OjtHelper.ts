import type { DateInput } from '@/core/base/dates';
import { twoDecimals } from '@/core/base/twoDecimals';
import { texts } from '@/language/texts';
import { OjtRole } from '@/models/codes/evaluationCodes';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { OjtStatus, OjtVerificationCodeStatus } from './ojtCodes';
import type { OjtCount, OjtListEntry } from './OjtListEntry';

interface OjtStatusOption {
  index: number;
  value: OjtStatus;
  label: string;
}

interface OjtTabItem {
  title: string;
  type: OjtRole;
}

export interface OjtDetailRow {
  key: string;
  title: string;
  value: DateInput;
  isDate: boolean;
  tooltipText?: string;
}

interface OjtWidgetItem {
  count: number;
  isOJT: true;
  ojtType: OjtRole;
  countData: OjtCount;
}

type OjtRole = keyof typeof OjtRole;
type Status = OjtStatus | null | undefined;

/** How each training screen names, colours and describes a training. */
export const OjtHelper = {
  get showAllStatus(): OjtStatusOption {
    return { index: 0, value: OjtStatus.SHOW_ALL, label: texts().fileUpload.showAll };
  },

  /** Not one of the drop-down's: finished trainings stand in the history. */
  get completedStatus(): OjtStatusOption {
    return { index: 7, value: OjtStatus.COMPLETED, label: texts().common.completedText };
  },

  ojtStatusDropdownOptions(): OjtStatusOption[] {
    const open = [
      OjtStatus.NOT_STARTED,
      OjtStatus.IN_PROGRESS,
      OjtStatus.OBSERVATION,
      OjtStatus.CONCLUDED,
      OjtStatus.READY_REATTEMPT,
      OjtStatus.AWAIT_REATTEMPT,
    ];
    return [
      OjtHelper.showAllStatus,
      ...open.map((value, index) => ({ index: index + 1, value, label: OjtHelper.statusText(value) })),
    ];
  },

  isOjtTakeAvailable: (count: OjtCount) => hasAny(count, 'take'),
  isOjtConductAvailable: (count: OjtCount) => hasAny(count, 'conduct'),

  getOjtTakeItem: (count: OjtCount) =>
    hasAny(count, 'take') ? { ojtTake: [widgetItem(count, OjtRole.TAKE)] } : null,
  getOjtConductItem: (count: OjtCount) =>
    hasAny(count, 'conduct') ? { ojtConduct: [widgetItem(count, OjtRole.CONDUCT)] } : null,

  getOJTTabItems(count: OjtCount, isHistory = false): OjtTabItem[] {
    const { ojtConducted, ojtConductTitle, ojtAttended, ojtAttendTitle } = texts().ojt;
    const conduct = { title: isHistory ? ojtConducted : ojtConductTitle, type: OjtRole.CONDUCT };
    const take = { title: isHistory ? ojtAttended : ojtAttendTitle, type: OjtRole.TAKE };
    return [...(hasAny(count, 'conduct') ? [conduct] : []), ...(hasAny(count, 'take') ? [take] : [])];
  },

  /** Every row there is, in the order shown. */
  ojtDetailsRowValues(entry: OjtListEntry): OjtDetailRow[] {
    const { ojt, activity } = texts();
    const score = entry.score == null ? '-' : `${twoDecimals(entry.score)}%`;
    return [
      { key: 'ojtTitle', title: ojt.ojtTitle, value: entry.name, isDate: false },
      { key: 'reportingTo', title: ojt.reportingTo, value: entry.evaluatorName, isDate: false },
      { key: 'assignedOn', title: ojt.assignedOn, value: entry.assignedOn, isDate: true },
      { key: 'completedOn', title: ojt.completedOn, value: entry.completedOn, isDate: true },
      { key: 'reattemptOn', title: ojt.reattemptOn, value: entry.reattemptOn, isDate: true },
      { key: 'attemptCount', title: ojt.reattemptCount, value: entry.attemptCount, isDate: false },
      { key: 'score', title: ojt.percentage, value: score, isDate: false },
      {
        key: 'attemptResult',
        title: activity.quiz.resultHeading,
        value: OjtHelper.getAttemptResultText(entry.attemptResult),
        isDate: false,
        tooltipText: ojt.resultInfo,
      },
      { key: 'dueDate', title: ojt.dueDate, value: entry.dueDate, isDate: true },
    ];
  },

  ojtDetailsKeyBasedOnStatus(status: Status, isGrading = false): string[] {
    const grades = isGrading ? ['score', 'attemptResult'] : [];
    const base = ['ojtTitle', 'reportingTo', 'assignedOn', 'dueDate'];
    const ended = ['ojtTitle', 'reportingTo', 'assignedOn', 'completedOn', ...grades];
    switch (status) {
      case OjtStatus.NOT_STARTED:
      case OjtStatus.IN_PROGRESS:
        return base;
      case OjtStatus.OBSERVATION:
      case OjtStatus.CONCLUDED:
        return ended;
      case OjtStatus.READY_REATTEMPT:
        return [...ended, 'attemptCount'];
      case OjtStatus.AWAIT_REATTEMPT:
        return [...ended, 'reattemptOn', 'attemptCount'];
      case OjtStatus.COMPLETED:
        return [...base, 'attemptCount', 'completedOn', ...grades];
      default:
        return [];
    }
  },

  ojtDetailsRowBasedOnStatus(entry: OjtListEntry): OjtDetailRow[] {
    const keys = OjtHelper.ojtDetailsKeyBasedOnStatus(entry.status, !!entry.passSetting?.isGrading);
    return OjtHelper.ojtDetailsRowValues(entry).filter(({ key }) => keys.includes(key));
  },

  getAttemptResultText(result: unknown): string {
    const { pass, fail } = texts().peopleAnalytics;
    if (typeof result !== 'boolean') return '-';
    return result ? pass : fail;
  },

  /** Empty for a finished training, as the next two are nothing for it. */
  statusText: (status: Status): string => {
    const key = looks[status ?? '']?.text;
    return key ? texts().ojt[key] : '';
  },
  statusTagColor(status: Status) {
    const key = looks[status ?? '']?.color;
    return key && CurrentTheme.Theme[key];
  },

  /** What the evaluator does next. */
  actionButtonText(status: Status): string {
    const { activity, common, ojt } = texts();
    switch (status) {
      case OjtStatus.NOT_STARTED:
        return common.start;
      case OjtStatus.IN_PROGRESS:
        return common.continueText;
      case OjtStatus.OBSERVATION:
        return ojt.reEvaluate;
      case OjtStatus.CONCLUDED:
        return activity.markAsComplete;
      case OjtStatus.READY_REATTEMPT:
      case OjtStatus.AWAIT_REATTEMPT:
        return ojt.startAgain;
      case OjtStatus.COMPLETED:
        return ojt.viewLastResponse;
      default:
        return '';
    }
  },

  isActionButtonDisabled: (status: Status) => status === OjtStatus.AWAIT_REATTEMPT,

  /** The trainee can look at an attempt once it has ended and a new one may follow, or none. */
  canShowActionButtonForEvaluatee: (status: Status) =>
    status === OjtStatus.AWAIT_REATTEMPT ||
    status === OjtStatus.READY_REATTEMPT ||
    status === OjtStatus.COMPLETED,

  /** Nothing for an answer that doesn't say what is wrong with the code. */
  getOtpValidationErrorMessage(result: unknown): string | undefined {
    const { otpExpired, incorrectOtp, otherOtpLive } = texts().ojt;
    const { EXPIRED, INVALID, OTHER_TYPE_ALIVE } = OjtVerificationCodeStatus;
    if (result === EXPIRED) return otpExpired;
    if (result === INVALID) return incorrectOtp;
    return result === OTHER_TYPE_ALIVE ? otherOtpLive : undefined;
  },
};

const looks: Partial<
  Record<string, { text: keyof Ojt; color: `OJT_${string}` & keyof typeof CurrentTheme.Theme }>
> = {
  NOT_STARTED: { text: 'notStarted', color: 'OJT_NOT_STARTED' },
  IN_PROGRESS: { text: 'inProgress', color: 'OJT_IN_PROGRESS' },
  OBSERVATION: { text: 'observation', color: 'OJT_OBSERVATION' },
  CONCLUDED: { text: 'concluded', color: 'OJT_CONCLUDED' },
  READY_REATTEMPT: { text: 'readyReattempt', color: 'OJT_READY_FOR_RE_ATTEMPT' },
  AWAIT_REATTEMPT: { text: 'awaitReattempt', color: 'OJT_AWAITING_RE_ATTEMPT' },
};

type Ojt = ReturnType<typeof texts>['ojt'];
type Side = 'take' | 'conduct';

const hasAny = ({ current, history }: OjtCount, side: Side) =>
  (current?.[side] ?? 0) > 0 || (history?.[side] ?? 0) > 0;

const widgetItem = (count: OjtCount, ojtType: OjtRole): OjtWidgetItem => ({
  count: count.current?.[ojtType === OjtRole.TAKE ? 'take' : 'conduct'] ?? 0,
  isOJT: true,
  ojtType,
  countData: count,
});
