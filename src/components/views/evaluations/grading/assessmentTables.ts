// What the server says of assessments, as the cards of the evaluator's lists.
import { shownDate } from '@/components/views/evaluations/shownDate';
import { texts } from '@/language/texts';
import type { Sent } from '@/models/module/ModuleJson';
import { CurrentTheme } from '@/theme/CurrentTheme';

type Id = number | string;

export interface AssessmentRow {
  key: string;
  label: string;
  value: string | number;
  /** The row shows the action's button in place of its value. */
  buttonName?: string;
  questionId?: Id;
}

export interface AssessmentCardItem {
  title: string;
  rows: AssessmentRow[];
  assessmentId?: Id;
  questionId?: Id;
  userId?: Id;
  /** The heading then begins with the person's picture. */
  userName?: string;
  profilePic?: string;
  /** A completion status, shown in the heading. */
  status?: number;
  shouldHideFooterButton?: boolean;
}

type AssessmentRecord = Sent<{
  assessmentId: Id;
  assessmentName: string;
  moduleName: string;
  reporteesAttempted: number;
  reporteesEvaluated: number;
  lastEvaluatedOn: string;
}>;

type AssessmentQuestionRecord = Sent<{
  questionId: Id;
  questionName: string;
  learnerAttempted: number;
  reporteesEvaluated: number;
}>;

type AssessmentUserRecord = Sent<{
  userId: Id;
  profilePic: string;
  userName: string;
  completionStatus: number;
  enrolledOn: string;
  reattemptCount: number;
}>;

type ScoresheetRecord = Sent<{
  userId: Id;
  profilePic: string;
  userName: string;
  questions: Sent<{ questionId: Id; questionName: string; score: number | string }>[];
}>;

type Counted = 'reporteesAttempted' | 'reporteesEvaluated';

const countRow = (key: Counted, value: number | null | undefined): AssessmentRow => ({
  key,
  label: texts().activity.assignment[key],
  value: value ?? '-',
});

const moduleRow = ({ moduleName }: AssessmentRecord): AssessmentRow => ({
  key: 'moduleName',
  label: texts().filter.moduleName,
  value: moduleName ?? '-',
});

export const getAssessmentTableData = (records: AssessmentRecord[]): AssessmentCardItem[] =>
  records.map((record) => ({
    assessmentId: record.assessmentId ?? undefined,
    title: record.assessmentName ?? '',
    rows: [
      moduleRow(record),
      countRow('reporteesAttempted', record.reporteesAttempted),
      countRow('reporteesEvaluated', record.reporteesEvaluated),
    ],
  }));

export const getAssessmentHistoryTableData = (records: AssessmentRecord[]): AssessmentCardItem[] =>
  records.map((record) => ({
    assessmentId: record.assessmentId ?? undefined,
    title: record.assessmentName ?? '',
    rows: [
      moduleRow(record),
      countRow('reporteesAttempted', record.reporteesAttempted),
      {
        key: 'evaluatedOn',
        label: texts().activity.assignment.evaluatedOn,
        value: shownDate(record.lastEvaluatedOn),
      },
    ],
  }));

export const getAssessmentQuestionTableData = (records: AssessmentQuestionRecord[]): AssessmentCardItem[] =>
  records.map((record) => ({
    questionId: record.questionId ?? undefined,
    title: record.questionName ?? '',
    rows: [
      countRow('reporteesAttempted', record.learnerAttempted),
      countRow('reporteesEvaluated', record.reporteesEvaluated),
    ],
  }));

export function getAssessmentUserTableData(records: AssessmentUserRecord[]): AssessmentCardItem[] {
  const { peopleAnalytics, ojt, filter } = texts();
  return records.map(({ userId, profilePic, userName, completionStatus, enrolledOn, reattemptCount }) => ({
    userId: userId ?? undefined,
    profilePic: profilePic ?? undefined,
    title: userName ?? '',
    userName: userName ?? '',
    status: completionStatus ?? undefined,
    rows: [
      { key: 'enrolledOn', label: peopleAnalytics.enrolledOnLabel, value: shownDate(enrolledOn) },
      { key: 'reattemptCount', label: ojt.reattemptCountText, value: reattemptCount ?? '-' },
      { key: 'status', label: filter.statusText, value: getAssessmentStatusDetails(completionStatus).text },
    ],
  }));
}

/** The number 0 stands for "not graded yet"; a given zero comes as the text "0". */
export const isGraded = (score: number | string | null | undefined) => !!score;

export function getAssessmentScoresheetTableData(records: ScoresheetRecord[]): AssessmentCardItem[] {
  const { evaluate } = texts().activity.assignment;
  return records.map(({ userId, profilePic, userName, questions }) => ({
    userId: userId ?? undefined,
    profilePic: profilePic ?? '',
    title: userName ?? '',
    userName: userName ?? '',
    shouldHideFooterButton: (questions ?? []).every(({ score }) => isGraded(score)),
    rows: (questions ?? []).map(({ questionId, questionName, score }, index) => ({
      key: 'question',
      label: numbered(index, questionName ?? ''),
      value: isGraded(score) ? (score ?? '-') : '-',
      buttonName: isGraded(score) ? undefined : evaluate,
      questionId: questionId ?? undefined,
    })),
  }));
}

/** "01. ", "02. " … before a title. */
export const numbered = (index: number, title: string) => `${String(index + 1).padStart(2, '0')}. ${title}`;

/** The text of a person's completion status, with the colours of its tag. */
export function getAssessmentStatusDetails(status: number | null | undefined) {
  const { Theme } = CurrentTheme;
  const { notStartedText, inProgress } = texts().module;
  if (status === 2)
    return { text: notStartedText, backgroundColor: Theme.OJT_NOT_STARTED, color: Theme.BLACK };
  if (status === 4) return { text: inProgress, backgroundColor: Theme.OJT_IN_PROGRESS, color: Theme.WHITE };
  return { text: '-', backgroundColor: Theme.OJT_IN_PROGRESS, color: Theme.WHITE };
}
