import type { AssessmentCardItem } from './assessmentTables';

type Id = number | string;

/** The learner whose answers are graded. */
interface GradedUser {
  userId: Id;
  userName: string;
  profilePic: string;
}

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    AssessmentEvaluationTabView: { assessment: Pick<AssessmentCardItem, 'assessmentId'>; title?: string };
    AssessmentFeedbackWebView: {
      assessmentId: Id;
      userDetails?: GradedUser;
      questionDetails?: { questionId?: Id };
      /** As the list of learners loaded them last. */
      allUsers?: readonly object[];
      title?: string;
    };
    AssessmentScoresheet: { assessmentId: Id };
  }
}
