import type { ParticipantAssignment } from '@/components/views/assignments/records/ParticipantAssignment';
import type { ParticipantAssignmentQuestion } from '@/components/views/assignments/records/ParticipantAssignmentQuestion';
import type { Answers } from '@/components/views/assignments/useAnswers';
import type { Navigator } from '@/core/navigateTo';

/** What every part of a question's page is given. */
export interface QuestionPage {
  answers: Answers;
  question: ParticipantAssignmentQuestion;
  index: number;
  navigation: Navigator;
}

export const showsGradingCriteria = (assignment: ParticipantAssignment, index: number) =>
  assignment.isGradingAllowed() &&
  !assignment.isSubmitted() &&
  !assignment.assignmentQuestions[index]?.hasThisQuestionGradedByEvaluators();
