import { firstWrongOption, type Answers, type Question } from './Question';

const right = ({ rightAnswers, options }: Question) =>
  rightAnswers.length || !options.length ? rightAnswers : [1];
const wrong = (question: Question) => (question.options.length ? [firstWrongOption(question)] : []);

/** The attempts that nobody has made by hand. */
export const sampleAnswers = {
  begun: (questions) => questions.map((question, index) => (index < 2 ? right(question) : [])),
  passed: (questions) => questions.map((question, index) => (index === 1 ? wrong : right)(question)),
  failed: (questions) =>
    questions.map((question, index) => {
      if (index === 0) return right(question);
      return index === questions.length - 1 ? [] : wrong(question);
    }),
} satisfies Record<string, (questions: Question[]) => Answers>;

/** Where a running attempt stands: at the first question without an answer, else at the last. */
export function firstOpenIndex(questions: Question[], answers: Answers) {
  const open = questions.findIndex((_, index) => !answers[index]?.length);
  return open < 0 ? questions.length - 1 : open;
}
