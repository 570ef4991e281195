/*
 * Builds the quiz service's answers from an activity and a learner's attempts. Everything about
 * questions passes through sectionsOf, which decides how much of the solution may be seen; the
 * flat list, the quiz data, the learner's state and the result are made from it. Nothing here
 * changes an attempt. A result needs at least one attempt, because its quiz data comes from the
 * last.
 */
import type { Activity } from '../records/activities';
import type { ServiceAttempt } from '../records/quizAttempts';
import { OWN_ADDRESS } from '../server/ownAddress';
import type { Illustrated } from './Question';
import { questionsOf } from './questionsOf';
import { firstOpenIndex } from './sampleAnswers';
import {
  attemptsLeft,
  endOf,
  mayAttempt,
  questionIdOf,
  quizIdOf,
  RevealAnswer,
  revealsAtOnce,
  scoreOf,
  secondsLeft,
  sectionIdOf,
  serviceSettingsOf,
} from './serviceQuiz';

const QuestionType = { SingleSelection: 1, MultipleSelection: 2 } as const;

/**
 * Without a gauge the imageUrl is undefined, and JSON.stringify leaves such a field out.
 */
const contentOf = ({ text, gauge }: Illustrated) => ({
  text: `<p>${text}</p>`,
  imageUrl: gauge === undefined ? undefined : `${OWN_ADDRESS}/quiz/gauges/${gauge}.png`,
});

/**
 * Says only what the settings permit; whether the attempt is submitted is for the caller to check.
 * Unpublished results outweigh both reveal settings.
 */
function canReview(activity: Activity) {
  const { doNotPublishResults, revealAnswersForAll, revealAnswersForCorrect } = serviceSettingsOf(activity);
  return !doNotPublishResults && (revealAnswersForAll || revealAnswersForCorrect);
}

/** The questions with the learner's choices, and with no more of the solution than may be told by now. */
export function sectionsOf(activity: Activity, attempt?: ServiceAttempt) {
  const { revealQuestionType, revealAnswersForAll } = serviceSettingsOf(activity);
  const isReview = !!attempt?.isSubmitted && canReview(activity);
  // Review for right answers only shows which options are correct, but gives no explanation.
  const explains =
    revealQuestionType === RevealAnswer.AfterEveryQuestion || (isReview && revealAnswersForAll);
  const tellsAtOnce = revealsAtOnce(activity);

  // The attempt's own language is used, as its answers are matched to the questions by position.
  const questions = questionsOf(activity, attempt?.language).map((question, index) => {
    const chosen = attempt?.answers[index] ?? [];
    // During a running attempt this is decided question by question. With option 2 chosen and 1
    // right, a told question marks 2 as active and wrong, and 1 as correct. Until then isCorrect
    // is null, which means "not told" and not "wrong", while the choice itself still travels in
    // chosenAnswerIdsByLearner.
    const isTold = isReview || (tellsAtOnce && chosen.length > 0);
    const { section, options, rightAnswers, explanation } = question;
    const answer = {
      questionId: questionIdOf(activity, index),
      type: rightAnswers.length > 1 ? QuestionType.MultipleSelection : QuestionType.SingleSelection,
      ...contentOf(question),
      answers: options.map((option, place) => ({
        optionNumber: place + 1,
        ...contentOf(option),
        isActive: isTold && chosen.includes(place + 1),
        isCorrect: isTold ? rightAnswers.includes(place + 1) : null,
      })),
      chosenAnswerIdsByLearner: chosen.length ? chosen : undefined,
      answerExplanation: isTold && explains && explanation ? contentOf(explanation).text : null,
    };
    return { section, answer };
  });
  // A Set keeps the order in which titles first appear, and so the order of sections.
  return [...new Set(questions.map(({ section }) => section))].map((title, index) => ({
    sectionId: sectionIdOf(activity, index),
    title,
    questions: questions.filter(({ section }) => section === title).map(({ answer }) => answer),
  }));
}

/** The same in one list, each with its section's id. */
export const sentQuestionsOf = (activity: Activity, attempt: ServiceAttempt) =>
  sectionsOf(activity, attempt).flatMap(({ sectionId, questions }) =>
    questions.map((question) => ({ ...question, sectionId })),
  );

/**
 * The remaining time is also 0 in a running quiz without a limit; timeLimitMinutes tells the two
 * cases apart.
 */
export const quizDataOf = (activity: Activity, attempt: ServiceAttempt) => ({
  settings: serviceSettingsOf(activity),
  sections: sectionsOf(activity, attempt),
  remainTimeInSeconds: attempt.isSubmitted ? 0 : secondsLeft(activity, attempt),
});

export function learnerStateOf(activity: Activity, attempt: ServiceAttempt) {
  const index = firstOpenIndex(questionsOf(activity, attempt.language), attempt.answers);
  // The index counts through questionsOf, but this list runs section by section. The two agree as
  // long as a section's questions stand together, and the quiz must have at least one question.
  const { questionId, sectionId } = sentQuestionsOf(activity, attempt)[index]!;
  return {
    quizId: quizIdOf(activity),
    answerIds: attempt.answers[index] ?? [],
    questionId,
    captureTime: new Date(attempt.lastHeardAt).toISOString(),
    participantRoomId: attempt.participantRoomId,
    expiredTime: new Date(endOf(activity, attempt)).toISOString(),
    sectionId,
  };
}

/** Of submitted attempts. The last one's score is the main one. */
export const resultOf = (activity: Activity, attempts: ServiceAttempt[]) => ({
  leftAttempts: attemptsLeft(activity, attempts),
  summaryResult: attempts.map((attempt) => ({
    isMainScoreRate: attempt === attempts.at(-1),
    ...scoreOf(activity, attempt),
  })),
  visibilityOfReAttemptButton: mayAttempt(activity, attempts),
  visibilityOfReviewButton: canReview(activity),
  quizData: quizDataOf(activity, attempts.at(-1)!),
  isSuccess: true,
  learnerState: null,
  questionConcept: null,
  errorDetails: null,
  quizStatus: 2,
});

/**
 * Has the same fields as resultOf, so a reader can take either and tell them apart by isSuccess.
 */
export const refusedResult = (message: string) => ({
  leftAttempts: 0,
  summaryResult: [],
  visibilityOfReAttemptButton: false,
  visibilityOfReviewButton: false,
  quizData: null,
  isSuccess: false,
  learnerState: null,
  questionConcept: null,
  errorDetails: { message },
  quizStatus: 1,
});
