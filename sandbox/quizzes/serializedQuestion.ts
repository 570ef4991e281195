const FIELD = '\u2669';
const NUMBER = '\u220f';

// Codes are given to nested objects first; the table is sorted by class name.
const ITEM = '\u2640';
const QUESTION = '\u2641';
const CLASS_TABLE = [
  2,
  QUESTION,
  'Mopokiv.model.quiz.MultipleChoiceQuestion',
  ITEM,
  'Mopokiv.model.quiz.QuizQuestionContentItem',
];

const object = (code: string, fields: (string | number)[]) => `\u276a${[code, ...fields].join(FIELD)}\u276b`;
const list = (elements: string[]) => `\u2560${elements.join('\u2550')}\u2563`;
const item = (itemText: string) => object(ITEM, [itemText, list([])]);

interface MultipleChoice {
  correctAnswer: number;
  instructions: string;
  options: string[];
  question: string;
  z_correctAnswers: number[];
}

/** A question as the server stores it: version, class table, then its fields in the order of their names. */
export function serializedQuestion(fields: MultipleChoice) {
  const root = object(QUESTION, [
    fields.correctAnswer,
    fields.instructions,
    list(fields.options.map(item)),
    item(fields.question),
    list(fields.z_correctAnswers.map((option) => NUMBER + FIELD + option)),
  ]);
  return [1, ...CLASS_TABLE, root].join(FIELD);
}
