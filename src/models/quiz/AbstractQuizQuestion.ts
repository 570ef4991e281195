import { type ContentItem, QuizQuestionContentItem } from './QuizQuestionContentItem';

export interface QuestionJson {
  instructions?: string | null;
  question?: ContentItem | null;
}

/**
 * What every kind of question has. The server's format lists a question's fields by position, sorted by name:
 * a new field here or in a subclass shifts the others, unless its name begins with "tr_".
 */
export class AbstractQuizQuestion {
  instructions: string;
  question: ContentItem;

  constructor(json: QuestionJson = {}) {
    this.instructions = json.instructions ?? '';
    this.question = json.question ?? new QuizQuestionContentItem();
  }

  getInstructions() {
    return this.instructions;
  }

  getConstructor() {
    return 'AbstractQuizQuestion';
  }
}
