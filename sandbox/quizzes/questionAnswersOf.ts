import type { Activity } from '../records/activities';
import { OWN_ADDRESS } from '../server/ownAddress';
import { levelOf } from './classicQuiz';
import { isRight, type Answers, type Illustrated } from './Question';
import { questionsOf } from './questionsOf';
import { serializedQuestion } from './serializedQuestion';

/** A classic quiz's questions as the server sends them, each with the learner's stored answer. */
export const questionAnswersOf = (activity: Activity, answers: Answers) =>
  questionsOf(activity).map((question, index) => {
    const { rightAnswers } = question;
    // Every fourth was written before several answers could be right, and has only the older field.
    const isOlder = index % 4 === 3 && rightAnswers.length === 1;
    return {
      questionNo: index + 1,
      serializedString: serializedQuestion({
        correctAnswer: rightAnswers[0] ?? 0,
        instructions: '',
        options: question.options.map((option) => textOf(option)),
        question: textOf(question),
        z_correctAnswers: isOlder || !rightAnswers.length ? [0] : rightAnswers,
      }),
      difficultyLevel: levelOf(question, index),
      sectionName: question.section,
      questionExplanationText: explanationOf(question.explanation, index),
      participantAnswerData: answers[index] ? JSON.stringify({ answers: answers[index] }) : '',
      isCorrect: isRight(question, answers[index]),
    };
  });

/** Only with a picture is it HTML. The picture is named by its bare path, unless a root is given. */
const textOf = ({ text, gauge }: Illustrated, root = '') =>
  gauge === undefined ? text : `<p>${text}</p><p><img src="${root}quiz/gauges/${gauge}.png"></p>`;

/** Explanations come as HTML, as rich-text blocks and as plain text, in turn. */
function explanationOf(explanation: Illustrated | undefined, index: number) {
  if (!explanation) return '<p><br></p>';
  const { text, gauge } = explanation;
  if (gauge !== undefined) return textOf(explanation, `${OWN_ADDRESS}/`);
  const block = {
    key: `q${index}`,
    text,
    type: 'unstyled',
    depth: 0,
    inlineStyleRanges: [{ offset: 0, length: text.search(/[.,।]|$/), style: 'BOLD' }],
    entityRanges: [],
    data: {},
  };
  return [`<p>${text}</p>`, JSON.stringify({ entityMap: {}, blocks: [block] }), text][index % 3];
}
