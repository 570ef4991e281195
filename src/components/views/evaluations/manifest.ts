import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import type { Feature } from '@/navigation/slots';

import { ListWithoutInputs } from './ListWithoutInputs';
import { ClassroomCompletionToDoListView } from './batch/ClassroomCompletionToDoListView';
import { ClassroomCompletionView } from './batch/ClassroomCompletionView';
import { FeedbackView } from './feedback/FeedbackView';
import { AssessmentFeedbackTabView } from './grading/AssessmentFeedbackTabView';
import { AssessmentFeedbackWebView } from './grading/AssessmentFeedbackWebView';
import { AssessmentScoreSheetView } from './grading/AssessmentScoreSheetView';
import { PendingAssessmentFeedbacks } from './grading/PendingAssessmentFeedbacks';
import { OJTMentorCompletedView } from './ojt/OJTMentorCompletedView';
import { OJTOtpView } from './ojt/OJTOtpView';
import { OJTHistoryView, OJTTabView } from './ojt/OJTTabView';
import { OJTWebView } from './ojt/OJTWebView';
import { OTPVerificationSuccess } from './ojt/OTPVerificationSuccess';
import { PendingStandaloneSurveyList } from './surveys/PendingStandaloneSurveyList';
import {
  CompletedSurveyScreen,
  PendingSurveyScreen,
  StandaloneSurveyView,
} from './surveys/StandaloneSurveyView';
import { PeopleEvaluationWidget } from './widget/PeopleEvaluationWidget';

/** Surveys, feedback, on-the-job training, grading and the closing of a batch. */
export const evaluations: Feature = {
  widgets: { peopleEvaluations: () => PeopleEvaluationWidget },
  fullScreenWidgets: { [MaxedSingleWidgetViewKeys.PEOPLE_EVALUATION]: () => PeopleEvaluationWidget },
  pieces: {
    PendingStandaloneSurveyList: () => PendingStandaloneSurveyList,
  },
  routes: {
    StandaloneSurveyListView: () => StandaloneSurveyView,
    PendingStandaloneSurveyList: () => PendingSurveyScreen,
    CompletedStandaloneSurveyList: () => CompletedSurveyScreen,
    FeedbackView: () => FeedbackView,
    FeedbackListTab: () => ListWithoutInputs,
    OJT_LIST: () => ListWithoutInputs,
    OJT_TAB_VIEW: () => OJTTabView,
    OJT_HISTORY: () => OJTHistoryView,
    OJT_OTP_VIEW: () => OJTOtpView,
    OJT_VERIFICATION_SUCCESS_VIEW: () => OTPVerificationSuccess,
    OJT_WEB_VIEW: () => OJTWebView,
    OJT_MENTOR_COMPLETED_VIEW: () => OJTMentorCompletedView,
    PendingAssessmentFeedbacks: () => PendingAssessmentFeedbacks,
    AssessmentEvaluationTabView: () => AssessmentFeedbackTabView,
    AssessmentFeedbackWebView: () => AssessmentFeedbackWebView,
    ClassroomCompletionTodoListView: () => ClassroomCompletionToDoListView,
    ClassroomCompletionView: () => ClassroomCompletionView,
    AssessmentScoresheet: () => AssessmentScoreSheetView,
  },
};
