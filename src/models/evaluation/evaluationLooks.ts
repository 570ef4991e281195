import { texts } from '@/language/texts';
import { EvaluationCategory, EvaluationTypes, OjtRole } from '@/models/codes/evaluationCodes';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

type Code = number | null | undefined;

/** The four sides of 360-degree feedback. `name` is the key of both the title and the drawing. */
const SIDES = [
  {
    category: EvaluationCategory.SELF,
    name: 'selfFeedback',
    short: 'self',
    icon: 'selfWithoutBg',
    color: 'SELF_COLOR',
  },
  {
    category: EvaluationCategory.PEER,
    name: 'peerFeedback',
    short: 'peer',
    icon: 'peerWithoutBg',
    color: 'PEER_COLOR',
  },
  {
    category: EvaluationCategory.REPORTEE,
    name: 'reporteeFeedback',
    short: 'reportee',
    icon: 'reporteeWithoutBg',
    color: 'REPORTEE_COLOR',
  },
  {
    category: EvaluationCategory.MANAGER,
    name: 'managerFeedback',
    short: 'manager',
    icon: 'managerWithoutBg',
    color: 'MANAGER_COLOR',
  },
] as const;

const AVATAR_COLORS = ([1, 2, 3, 4, 5, 6, 7, 8] as const).map((number) => `AVATAR_COLOR_${number}` as const);

const sideOf = (category: Code, type: Code) =>
  type === EvaluationTypes.FEEDBACK_360_DEGREE ? SIDES.find((side) => side.category === category) : undefined;

/** Approvals come before the two flags here, and after them in the texts. */
function lookOf(category: Code, type: Code, isOjt?: boolean, isAssessment?: boolean) {
  if (type === EvaluationTypes.APPROVAL_APPROVER)
    return { name: 'approvalApproverIcon', color: 'APPROVAL_WORKFLOW_COLOR' } as const;
  if (type === EvaluationTypes.APPROVAL_LEARNER)
    return { name: 'learnerApprovalRequestsIcon', color: 'APPROVAL_WORKFLOW_COLOR' } as const;
  if (isOjt) return { name: 'ojtWithBg', color: 'OJT_COLOR' } as const;
  if (isAssessment) return { name: 'assessmentFeedback', color: 'ASSESSMENT_FEEDBACK' } as const;
  if (type === EvaluationTypes.MODULE_FEEDBACK)
    return { name: 'moduleSurvey', color: 'MODULE_SURVEY_COLOR' } as const;
  return sideOf(category, type) ?? ({ name: 'standaloneSurvey', color: 'STANDALONE_SURVEY_COLOR' } as const);
}

export const getEvaluationCategoryIcon = (...kind: Parameters<typeof lookOf>) =>
  IllustrationNames[lookOf(...kind).name];

export const getEvaluationCategoryIconColor = (...kind: Parameters<typeof lookOf>) =>
  CurrentTheme.Theme[lookOf(...kind).color];

export const getEvaluationCategoryWithoutBgIcon = (category: Code, type: Code) =>
  AppImages[sideOf(category, type)?.icon ?? 'standaloneSurveyWithoutBg'];

/** The title of a group of evaluations. */
export function getEvaluationCategoryText(
  category: Code,
  type: Code,
  isOjt?: boolean,
  ojtRole?: string,
  isAssessment?: boolean,
) {
  const { ojt, peopleAnalytics, peopleEvaluation } = texts();
  if (isOjt) return ojtRole === OjtRole.TAKE ? ojt.ojtAttendTitle : ojt.ojtConductTitle;
  if (isAssessment) return peopleAnalytics.assessments;
  if (type === EvaluationTypes.MODULE_FEEDBACK) return peopleEvaluation.moduleSurvey;
  if (type === EvaluationTypes.APPROVAL_LEARNER) return peopleEvaluation.learningRequests;
  if (type === EvaluationTypes.APPROVAL_APPROVER) return peopleEvaluation.requestsToApprove;
  const side = sideOf(category, type);
  return side ? peopleEvaluation[side.name] : peopleEvaluation.standaloneSurvey;
}

export function getEvaluationCategoryShortText(category: Code) {
  const side = sideOf(category, EvaluationTypes.FEEDBACK_360_DEGREE);
  return side && texts().peopleEvaluation[side.short];
}

export function getButtonText(
  is360?: boolean,
  isOjt?: boolean,
  ojtRole?: string,
  isAssessment?: boolean,
  type?: Code,
) {
  const { activity, common, ojt, peopleEvaluation } = texts();
  if (isOjt) return ojtRole === OjtRole.TAKE ? ojt.viewOJT : ojt.startOJT;
  if (isAssessment) return activity.assignment.evaluate;
  if (is360) return peopleEvaluation.provideFeedback;
  if (type === EvaluationTypes.APPROVAL_LEARNER) return common.seeAll;
  if (type === EvaluationTypes.APPROVAL_APPROVER) return common.takeAction;
  return peopleEvaluation.takeSurvey;
}

export const getAvatarColor = (index: number) => CurrentTheme.Theme[AVATAR_COLORS[index] ?? 'PRIMARYCOLOR'];
