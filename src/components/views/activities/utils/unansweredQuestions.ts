interface Answerable {
  isAnswered(): boolean;
}

export const getAnsweredAndUnAnsweredQuestions = <Question extends Answerable>(
  questions: Question[],
): [answered: Question[], unanswered: Question[]] => [
  questions.filter((question) => question.isAnswered()),
  questions.filter((question) => !question.isAnswered()),
];

/** Their numbers as the learner sees them, from 1. */
export const getUnansweredQuestions = (questions: Answerable[]) =>
  questions.flatMap((question, index) => (question.isAnswered() ? [] : index + 1));
