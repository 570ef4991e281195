import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import type { Feature } from '@/navigation/slots';

const widget = () =>
  (require('./widget/PeopleEvaluationWidget') as typeof import('./widget/PeopleEvaluationWidget'))
    .PeopleEvaluationWidget;
const surveys = () =>
  require('./surveys/StandaloneSurveyView') as typeof import('./surveys/StandaloneSurveyView');
const trainings = () => require('./ojt/OJTTabView') as typeof import('./ojt/OJTTabView');
const withoutInputs = () =>
  (require('./ListWithoutInputs') as typeof import('./ListWithoutInputs')).ListWithoutInputs;

/** Surveys, feedback, on-the-job training, grading and the closing of a batch. */
export const evaluations: Feature = {
  widgets: { peopleEvaluations: widget },
  fullScreenWidgets: { [MaxedSingleWidgetViewKeys.PEOPLE_EVALUATION]: widget },
  pieces: {
    PendingStandaloneSurveyList: () =>
      (
        require('./surveys/PendingStandaloneSurveyList') as typeof import('./surveys/PendingStandaloneSurveyList')
      ).PendingStandaloneSurveyList,
  },
  routes: {
    StandaloneSurveyListView: () => surveys().StandaloneSurveyView,
    PendingStandaloneSurveyList: () => surveys().PendingSurveyScreen,
    CompletedStandaloneSurveyList: () => surveys().CompletedSurveyScreen,
    FeedbackView: () =>
      (require('./feedback/FeedbackView') as typeof import('./feedback/FeedbackView')).FeedbackView,
    FeedbackListTab: withoutInputs,
    OJT_LIST: withoutInputs,
    OJT_TAB_VIEW: () => trainings().OJTTabView,
    OJT_HISTORY: () => trainings().OJTHistoryView,
    OJT_OTP_VIEW: () => (require('./ojt/OJTOtpView') as typeof import('./ojt/OJTOtpView')).OJTOtpView,
    OJT_VERIFICATION_SUCCESS_VIEW: () =>
      (require('./ojt/OTPVerificationSuccess') as typeof import('./ojt/OTPVerificationSuccess'))
        .OTPVerificationSuccess,
    OJT_WEB_VIEW: () => (require('./ojt/OJTWebView') as typeof import('./ojt/OJTWebView')).OJTWebView,
    OJT_MENTOR_COMPLETED_VIEW: () =>
      (require('./ojt/OJTMentorCompletedView') as typeof import('./ojt/OJTMentorCompletedView'))
        .OJTMentorCompletedView,
    PendingAssessmentFeedbacks: () =>
      (
        require('./grading/PendingAssessmentFeedbacks') as typeof import('./grading/PendingAssessmentFeedbacks')
      ).PendingAssessmentFeedbacks,
    AssessmentEvaluationTabView: () =>
      (require('./grading/AssessmentFeedbackTabView') as typeof import('./grading/AssessmentFeedbackTabView'))
        .AssessmentFeedbackTabView,
    AssessmentFeedbackWebView: () =>
      (require('./grading/AssessmentFeedbackWebView') as typeof import('./grading/AssessmentFeedbackWebView'))
        .AssessmentFeedbackWebView,
    ClassroomCompletionTodoListView: () =>
      (
        require('./batch/ClassroomCompletionToDoListView') as typeof import('./batch/ClassroomCompletionToDoListView')
      ).ClassroomCompletionToDoListView,
    ClassroomCompletionView: () =>
      (require('./batch/ClassroomCompletionView') as typeof import('./batch/ClassroomCompletionView'))
        .ClassroomCompletionView,
    AssessmentScoresheet: () =>
      (require('./grading/AssessmentScoreSheetView') as typeof import('./grading/AssessmentScoreSheetView'))
        .AssessmentScoreSheetView,
  },
};
