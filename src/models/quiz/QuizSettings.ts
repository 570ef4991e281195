import type { JsonObject } from '@/core/base/json';
import { texts } from '@/language/texts';
import { DifficultyLevels } from '@/models/codes/quizCodes';
import { LazyRecord } from '@/models/module/LazyRecord';
import type { Sent } from '@/models/module/ModuleJson';

import { MarkingSchemeEntry, type MarkingSchemeEntryJson } from './MarkingSchemeEntry';

export const NO_TIME_LIMIT = -1;
const UNLIMITED_REATTEMPTS = -1;

const Categories = { ALLOWED_DURATION: 1, MARKING_SCHEME: 2 } as const;
const RandomisedState = { SECTION_DIFFICULTY_BOTH: 1, DIFFICULTY_ONLY: 2 } as const;

export type QuizSettingsJson = Sent<{
  launchCount: number;
  answerTiming: number;
  isRevealedBenchmarkReport: boolean;
  allowPartialSubmission: boolean;
  allowedDuration: number;
  shouldJumbleQuestion: boolean;
  shouldRevelExplanation: boolean;
  shouldRevealExplanationByQuestion: boolean;
  passCriteria: number | string;
  markingScheme: MarkingSchemeEntryJson[];
  selectAllQuestions: boolean;
  questionBreakdown: JsonObject[];
  selectedQuestionCollection: unknown[];
  differentQuestionForLearners: boolean;
  questionRandomisedBasedOn: number;
  questionCount: number;
  reattemptsAllowed: number;
  isPassNeeded: boolean;
  isReattemptToBeatScore: boolean;
  isProctoredQuiz: boolean;
  allowOnlyForwardNavigation: boolean;
  isRevealCorrectnessOfOption: boolean;
}>;

/** What the author of a classic quiz has decided. */
export class QuizSettings extends LazyRecord<QuizSettingsJson> {
  static readonly Categories = Categories;
  static readonly RandomisedState = RandomisedState;

  launchCount = this.json.launchCount;
  answerTiming = this.json.answerTiming;
  /** Minutes, or `NO_TIME_LIMIT`. */
  allowedDuration = this.json.allowedDuration || NO_TIME_LIMIT;
  allowPartialSubmission = this.json.allowPartialSubmission !== false;
  allowOnlyForwardNavigation = this.json.allowOnlyForwardNavigation || false;
  isProctoredQuiz = this.json.isProctoredQuiz || false;

  selectAllQuestions = this.json.selectAllQuestions !== false;
  questionCount = this.json.questionCount || null;
  questionBreakdown = this.json.questionBreakdown || [];
  selectedQuestionCollection = this.json.selectedQuestionCollection || [];
  questionRandomisedBasedOn: number =
    this.json.questionRandomisedBasedOn || RandomisedState.SECTION_DIFFICULTY_BOTH;
  differentQuestionForLearners = this.json.differentQuestionForLearners || false;
  shouldJumbleQuestion = this.json.shouldJumbleQuestion || false;

  markingScheme = (Array.isArray(this.json.markingScheme)
    ? this.json.markingScheme
    : this.getDefaultMarkingScheme()
  ).map((entry) => new MarkingSchemeEntry(entry));
  /** The pass mark in percent; empty for none. */
  passCriteria: number | string = this.json.passCriteria || '';
  isPassNeeded = this.json.isPassNeeded || false;
  /** -1 for any number. */
  reattemptsAllowed = this.json.reattemptsAllowed || 0;
  isReattemptToBeatScore = this.json.isReattemptToBeatScore || false;

  /** The server's spelling. */
  shouldRevelExplanation = this.json.shouldRevelExplanation || false;
  shouldRevealExplanationByQuestion = this.json.shouldRevealExplanationByQuestion || false;
  isRevealCorrectnessOfOption = this.json.isRevealCorrectnessOfOption || false;
  isRevealedBenchmarkReport = this.json.isRevealedBenchmarkReport || false;

  getNumberOfQuestionsToLaunch(volume: number) {
    return this.questionCount || volume;
  }

  isReattemptAllowed(attemptCount: number) {
    const allowed = this.reattemptsAllowed;
    return allowed === UNLIMITED_REATTEMPTS || (allowed !== 0 && attemptCount < allowed);
  }

  shouldDisplayAllQuestionsToLearner() {
    return this.selectAllQuestions;
  }

  isRandomisedOnSectionsAndDifficulty() {
    return this.questionRandomisedBasedOn === RandomisedState.SECTION_DIFFICULTY_BOTH;
  }

  isProctoredQuizEnabled() {
    return this.isProctoredQuiz;
  }

  getAllowedDuration() {
    return this.allowedDuration;
  }

  getMarkingScheme() {
    return this.markingScheme;
  }

  getMarkingSchemeForDifficultyLevel(level: number) {
    return this.markingScheme.find((entry) => entry.difficultyLevelId === level);
  }

  getDefaultMarkingScheme(): MarkingSchemeEntryJson[] {
    const { easy, medium, difficult } = texts().activity.quiz;
    const entry = (difficultyLevelId: number, difficultyLevelName: string, positivePoints: number) => ({
      difficultyLevelId,
      difficultyLevelName,
      positivePoints,
      negativePoints: 0,
    });
    return [
      entry(DifficultyLevels.EASY, easy, 1),
      entry(DifficultyLevels.MEDIUM, medium, 2),
      entry(DifficultyLevels.DIFFICULT, difficult, 3),
    ];
  }

  getSettingValue(category: number) {
    if (category === Categories.ALLOWED_DURATION) return this.allowedDuration;
    return category === Categories.MARKING_SCHEME ? this.markingScheme : undefined;
  }

  setSettingValue(category: number, value: number | MarkingSchemeEntry[]) {
    if (category === Categories.ALLOWED_DURATION && !Array.isArray(value)) this.allowedDuration = value;
    if (category === Categories.MARKING_SCHEME && Array.isArray(value)) this.markingScheme = value;
  }

  setMarkingSchemePoints(level: number, pointType: number, value: number) {
    this.getMarkingSchemeForDifficultyLevel(level)?.setPoints(pointType, value);
  }

  /** The breakdown belongs to the old way of drawing questions, and goes with it. */
  setRandomisedSelection(state: number) {
    this.questionRandomisedBasedOn = state;
    this.questionBreakdown = [];
  }

  setAllowedDuration(minutes: number) {
    this.allowedDuration = minutes;
  }

  setPassCriteriaValue(percent: number | string) {
    this.passCriteria = percent;
  }

  setReattemptValue(count: number) {
    this.reattemptsAllowed = count;
  }

  setQuestionCount(count: number | null) {
    this.questionCount = count;
  }
}
