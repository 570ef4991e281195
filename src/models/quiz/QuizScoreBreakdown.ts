import { texts } from '@/language/texts';
import { DifficultyLevels } from '@/models/codes/quizCodes';

import type { QuizQuestionAnswer } from './QuizQuestionAnswer';
import type { QuizSettings } from './QuizSettings';

/** Levels count from 1; the counters and their getters take the level less one. */
export const LEVEL_INDEXES = [0, 1, 2];

const sumOverLevels = (valueOf: (index: number) => number) =>
  LEVEL_INDEXES.reduce((sum, index) => sum + valueOf(index), 0);

/** Counts and points of some questions, by their stored marks. */
export class QuizScoreBreakdown {
  readonly rightCount: number;
  readonly wrongCount: number;
  readonly unAnsweredCount: number;
  readonly RightCounts: number[];
  readonly WrongCounts: number[];
  readonly UnAnsweredQuestionsInLevel: number[];
  readonly QuestionsInLevel: number[];
  /** Wrong answers can take it below 0. */
  readonly participantScore: number;
  readonly totalScore: number;

  constructor(
    questions: QuizQuestionAnswer[],
    private readonly quizSettings: QuizSettings,
  ) {
    const right = questions.filter((question) => question.isRight());
    const wrong = questions.filter((question) => !question.isRight() && question.isAnswered());
    const unanswered = questions.filter((question) => !question.isAnswered());
    this.rightCount = right.length;
    this.wrongCount = wrong.length;
    this.unAnsweredCount = unanswered.length;
    this.RightCounts = countByLevel(right);
    this.WrongCounts = countByLevel(wrong);
    this.UnAnsweredQuestionsInLevel = countByLevel(unanswered);
    this.QuestionsInLevel = countByLevel(questions);
    this.participantScore = this.getParticipantScore();
    this.totalScore = this.getTotalScore();
  }

  getDifficultyLevelRightCount(index: number) {
    return this.RightCounts[index] ?? 0;
  }

  getDifficultyLevelWrongCount(index: number) {
    return this.WrongCounts[index] ?? 0;
  }

  getDifficultyLevelUnAnsweredQuestions(index: number) {
    return this.UnAnsweredQuestionsInLevel[index] ?? 0;
  }

  /** The level's answered questions. */
  getDifficultyLevelTotalCount(index: number) {
    return this.getDifficultyLevelRightCount(index) + this.getDifficultyLevelWrongCount(index);
  }

  getDifficultyLevelScore(index: number) {
    const { positivePoints, negativePoints } = this.pointsOf(index);
    return (
      this.getDifficultyLevelRightCount(index) * positivePoints +
      this.getDifficultyLevelWrongCount(index) * negativePoints
    );
  }

  getTotalScore() {
    return sumOverLevels((index) => this.QuestionsInLevel[index]! * this.pointsOf(index).positivePoints);
  }

  getParticipantScore() {
    return sumOverLevels((index) => this.getDifficultyLevelScore(index));
  }

  /** Whole per cent, a half rounded up; 0 for a quiz without points. */
  getPercentage() {
    return this.totalScore ? Math.round((this.participantScore * 100) / this.totalScore) || 0 : 0;
  }

  /** This one takes the level itself, 1 to 3. */
  getDifficultyLevelText(level: number) {
    const { activity, filter } = texts();
    const names: Record<number, string> = {
      [DifficultyLevels.EASY]: activity.quiz.easy,
      [DifficultyLevels.MEDIUM]: activity.quiz.medium,
      [DifficultyLevels.DIFFICULT]: activity.quiz.difficult,
    };
    return names[level] ?? filter.none;
  }

  private pointsOf(index: number) {
    return this.quizSettings.getMarkingSchemeForDifficultyLevel(index + 1) ?? NO_POINTS;
  }
}

const NO_POINTS = { positivePoints: 0, negativePoints: 0 };

const countByLevel = (questions: QuizQuestionAnswer[]) =>
  LEVEL_INDEXES.map((index) => questions.filter((each) => each.getDifficultyLevel() === index + 1).length);
