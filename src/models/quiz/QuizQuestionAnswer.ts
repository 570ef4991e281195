import type { MultipleChoiceQuestion } from './MultipleChoiceQuestion';
import { QuizQuestion } from './QuizQuestion';

export interface ParticipantAnswerData {
  /** The chosen options, from 1. */
  answers: number[];
}

interface Fields {
  questionObject: MultipleChoiceQuestion;
  difficultyLevel?: number | null;
  sectionName?: string | null;
  questionExplanationText?: string | null;
  isCorrect?: boolean | null;
  questionNo: number;
  participantAnswerData?: ParticipantAnswerData | null;
}

type Changes = Partial<
  Pick<QuizQuestionAnswer, 'participantAnswerData' | 'participantAnswerSaved' | 'isCorrect'>
>;

/** The learner's copy of a question, with their answer. */
export class QuizQuestionAnswer extends QuizQuestion<MultipleChoiceQuestion> {
  /** The server's key for the question, not its place in the attempt. */
  override questionNo: number;
  /** As last marked, which may be older than the answers. */
  override isCorrect: boolean;
  override participantAnswerData: ParticipantAnswerData;
  /** The answer was handed in, and can't be changed any more. */
  override participantAnswerSaved: boolean;
  participantAnswer?: number;

  constructor(fields: Fields) {
    super(fields.questionObject, fields.difficultyLevel, fields.sectionName, fields.questionExplanationText);
    this.questionNo = fields.questionNo;
    this.isCorrect = !!fields.isCorrect;
    this.participantAnswerData = fields.participantAnswerData ?? { answers: [] };
    // Without options there is nothing to hand in.
    this.participantAnswerSaved = this.isAnswered() || this.getOptionCount() === 0;
  }

  /** Screens tell a changed question by its being another object. */
  copyWith(changes: Changes): QuizQuestionAnswer {
    return Object.assign(Object.create(QuizQuestionAnswer.prototype), this, changes);
  }

  getParticipantAnswer() {
    return this.participantAnswer;
  }

  getParticipantAnswerData() {
    return this.participantAnswerData;
  }

  getParticipantAnswers() {
    return this.participantAnswerData.answers;
  }

  setParticipantAnswer(option: number) {
    this.participantAnswer = option;
  }

  setParticipantAnswers(answers: number[]) {
    this.participantAnswerData = { answers };
  }

  /** By the stored mark, unless told to judge the answers anew. */
  isRight(recompute = false) {
    return recompute
      ? this.isAnswered() && this.isCorrectAnswer(this.getParticipantAnswers())
      : this.isCorrect;
  }

  isAnswered() {
    return this.getParticipantAnswers().length > 0;
  }

  isAnswerSaved() {
    return this.participantAnswerSaved;
  }

  checkIfParticipantAnswered(option: number) {
    return this.getParticipantAnswers().includes(option);
  }

  setCorrect(isCorrect: boolean) {
    this.isCorrect = isCorrect;
    return isCorrect;
  }

  getQuestionNo() {
    return this.questionNo;
  }
}
