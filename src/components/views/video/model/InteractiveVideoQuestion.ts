import { parseObject } from '@/core/base/json';
import {
  MultipleChoiceQuestion,
  type MultipleChoiceQuestionJson,
} from '@/models/quiz/MultipleChoiceQuestion';

interface QuestionData {
  questionId?: number | null;
  questionObject?: string | MultipleChoiceQuestion | null;
  timeToProjectQuestion?: number | null;
}

export interface SavedVideoQuestion {
  questionId?: number | null;
  /** What `serializeForDataSave` wrote. */
  questionObject?: string | null;
}

/** A question, and the moment of the video at which it is put. */
export class InteractiveVideoQuestion {
  isNewQuestion: boolean;
  questionId: number;
  questionObject: MultipleChoiceQuestion;
  /** In milliseconds. */
  timeToProjectQuestion: number;

  constructor({ questionId, questionObject, timeToProjectQuestion }: QuestionData = {}) {
    this.isNewQuestion = !(Number(questionId) > 0);
    this.questionId = questionId || Date.now();
    this.questionObject = this.parseQuestionObject(questionObject);
    this.timeToProjectQuestion = timeToProjectQuestion || 0;
  }

  static deserializeFromSavedData({ questionId, questionObject }: SavedVideoQuestion) {
    return new InteractiveVideoQuestion({ ...parseObject<QuestionData>(questionObject), questionId });
  }

  parseQuestionObject(value: QuestionData['questionObject']) {
    if (value instanceof MultipleChoiceQuestion) return value;
    const question = new MultipleChoiceQuestion(
      value && typeof value === 'object' ? value : parseObject<MultipleChoiceQuestionJson>(value),
    );
    question.curateData();
    return question;
  }

  isNew() {
    return this.isNewQuestion;
  }

  /** The video goes on only after a right answer, so a question without one must never be put. */
  canBeAnswered() {
    return this.questionObject.options.some((_, index) => this.questionObject.isCorrectAnswer(index + 1));
  }

  cloneQuestionObject() {
    return this.parseQuestionObject(JSON.stringify(this.questionObject));
  }

  setQuestionId(id: number) {
    this.questionId = id;
    this.isNewQuestion = !(id > 0);
  }

  setQuestionObject(question: MultipleChoiceQuestion) {
    this.questionObject = question;
  }

  setProjectionTime(milliseconds: number) {
    this.timeToProjectQuestion = milliseconds;
  }

  serializeForDataSave() {
    const { questionObject, timeToProjectQuestion } = this;
    return JSON.stringify({ questionObject: JSON.stringify(questionObject), timeToProjectQuestion });
  }

  /** What its author has yet to do; the empty text when it is whole. */
  isQuestionValidPopupValue() {
    const { question, options, correctAnswer } = this.questionObject;
    if (!question.itemText) return 'Fill Question';
    if (options.some((option) => !option.itemText)) return 'Fill Option';
    return correctAnswer > options.length ? 'Select Correct Answer' : '';
  }
}
