import type { Attachment } from '@/components/views/media/attachment/Attachment';
import type { GradeRecord } from '@/models/assignment/AssignmentJson';

interface AssignmentFeedbackViewParams {
  gradeReceived: GradeRecord | null;
  questionId: number;
  /** The empty text when the question has none. */
  maxPoint?: number | string;
  /** The files of all evaluators, told apart by `uploadedBy`. */
  feedbackAttachments: Attachment[];
  allowGrading: boolean;
}

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    AssignmentFeedbackView: AssignmentFeedbackViewParams;
  }
}
