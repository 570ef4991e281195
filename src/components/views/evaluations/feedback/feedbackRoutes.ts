import type { EvaluationGroup } from '@/components/views/evaluations/widget/evaluationGroups';

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    /** The group whose tab opens first, among all that wait. */
    FeedbackView: { evaluation?: EvaluationGroup; evaluationGroups?: EvaluationGroup[] } | undefined;
  }
}
