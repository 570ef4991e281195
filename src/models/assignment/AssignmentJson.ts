import type { AttachmentJson } from '@/components/views/media/attachment/Attachment';
import type { Sent } from '@/models/module/ModuleJson';

/** An assignment as one learner gets it, with their answers and grades. */
export type AssignmentJson = Sent<{
  assignmentId: number;
  analyticsId: number;
  /** JSON text. */
  responseSettings: string;
  /** JSON text. */
  assignmentMetaData: string;
  /** JSON text. */
  gradingSettings: string;
  launchedBatches: object;
  isPersonalized: boolean;
  remainingAttempts: number;
  assignmentStatus: number;
  assignmentQuestions: AssignmentQuestionJson[];
  assignmentAttachments: AttachmentJson[];
}>;

export type AssignmentQuestionJson = Sent<{
  questionId: number;
  /** Rich text. */
  questionObject: string;
  /** Rich text, or empty. */
  responseObject: string;
  /** The JSON text of a `GradeRecord`, or empty. */
  gradeReceived: string;
  questionAttachments: AttachmentJson[];
  responseAttachments: AttachmentJson[];
  feedbackAttachments: AttachmentJson[];
}>;

/** One evaluator's score for one element of a rubric, which is known by its position. */
export type RubricGrade = Sent<{ score: number }>;

/** What one evaluator said about one answer. */
export type Evaluation = Sent<{
  grade: number;
  comment: string;
  gradedByUserId: number;
  usersRubricGrades: RubricGrade[];
}>;

/** The first evaluation of an answer, with all the others. */
export type GradeRecord = Evaluation & Sent<{ averageGrade: number; additionalEvaluations: Evaluation[] }>;
