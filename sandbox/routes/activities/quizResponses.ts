import { isChoice, isRight, type Answers, type Question } from '../../quizzes/Question';
import { is } from '../../server/checkedBody';
import { refuse } from '../../server/failures';

type Entry = Record<string, unknown> | null | undefined;

const isList = (value: unknown): value is Entry[] => Array.isArray(value);
const isDuration = (value: unknown): value is number => is.number(value) && value >= 0;

/** What a save and a submission share. */
export const responseFields = {
  quizId: is.number,
  participantUserId: is.number,
  questionAnswers: isList,
  timeSpent: isDuration,
};

function parsed(text: unknown): Entry {
  try {
    return is.text(text) ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}

/** One entry for every question. A save's marks may be those of choices that it holds back; a submission's may not. */
export function checkedAnswers(questions: Question[], sent: Entry[], { mustBeMarked = false } = {}): Answers {
  if (sent.length !== questions.length) refuse(400, `This quiz has ${questions.length} questions.`);
  return questions.map((question, index) => {
    const wrong = (field: string) => refuse(400, `Missing or wrong in question ${index + 1}: ${field}.`);
    const entry = sent.find((each) => each?.questionNo === index + 1) ?? wrong('questionNo');
    const chosen = parsed(entry.participantAnswerData)?.answers;
    if (!isChoice(question, chosen)) return wrong('participantAnswerData');
    if (!is.flag(entry.isCorrect) || (mustBeMarked && entry.isCorrect !== isRight(question, chosen)))
      wrong('isCorrect');
    return chosen;
  });
}

/** The app gets the text back as it is, and so do the learner's other devices. */
export function checkProgressRecord(questions: Question[], metaData: string) {
  const { TimeLeftToComplete, currentQuestionToView, responseQuestionList: list } = parsed(metaData) ?? {};
  const isFor = (question: Question, index: number) => (entry: Entry) =>
    entry?.questionNumber === index + 1 &&
    (entry.participantAnswers === null || isChoice(question, entry.participantAnswers));
  const isSound =
    (TimeLeftToComplete === null || isDuration(TimeLeftToComplete)) &&
    questions.some((_, index) => currentQuestionToView === index + 1) &&
    isList(list) &&
    list.length === questions.length &&
    // In the order in which the learner has them.
    questions.every((question, index) => list.some(isFor(question, index)));
  if (!isSound) refuse(400, 'Missing or wrong: metaData.');
}
