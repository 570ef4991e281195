import { AbstractQuizQuestion, type QuestionJson } from './AbstractQuizQuestion';
import type { QuestionObject, QuestionOption } from './QuizQuestion';

export interface MultipleChoiceQuestionJson extends QuestionJson {
  options?: QuestionOption[] | null;
  correctAnswer?: number | null;
  z_correctAnswers?: number[] | null;
}

/** Its options count from 1; 0 names none. */
export class MultipleChoiceQuestion extends AbstractQuizQuestion implements QuestionObject {
  options: QuestionOption[];
  /** All that older questions have. */
  correctAnswer: number;
  z_correctAnswers: number[];

  constructor(json: MultipleChoiceQuestionJson = {}) {
    super(json);
    this.options = json.options ?? [];
    this.correctAnswer = json.correctAnswer ?? 0;
    this.z_correctAnswers = json.z_correctAnswers ?? [this.correctAnswer];
  }

  override getConstructor() {
    return 'MultipleChoiceQuestion';
  }

  /** The question and every option have a text, and no two options the same. */
  validateQuestion() {
    const optionTexts = this.options.map((option) => option.itemText);
    return (
      !!this.question.itemText &&
      optionTexts.every(Boolean) &&
      new Set(optionTexts).size === optionTexts.length
    );
  }

  /** A question stored before there were several answers is read with the default list. Either list can be null. */
  curateData() {
    this.options ??= [];
    const [first, ...others] = this.z_correctAnswers ?? [0];
    if (first === 0 && others.length === 0) this.z_correctAnswers = [this.correctAnswer];
  }

  isCorrectAnswer(option: number) {
    return this.z_correctAnswers.includes(option);
  }

  setCorrectAnswers(answers: number[]) {
    this.z_correctAnswers = answers;
  }

  getCorrectAnswers() {
    return this.z_correctAnswers;
  }
}
