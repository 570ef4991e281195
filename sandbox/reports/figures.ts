/*
 * Pure arithmetic over learning records: modules are flattened into their assessments, which are
 * then counted and averaged. The functions take plain arrays and change none of them, so one
 * learner's modules or those of many learners joined together go through the same code. Empty
 * input gives zeros instead of NaN, since both divisions are guarded.
 */
import type { Assessment, Learner, Learning } from './learningOf';

export const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);
export const average = (values: number[]) => (values.length ? sum(values) / values.length : 0);
export const percent = (part: number, whole: number) => (whole ? (100 * part) / whole : 0);

export const assessmentsOf = (learning: Learning[]) => learning.flatMap(({ assessments }) => assessments);

/**
 * Untaken assessments carry a negative placeholder as their score, which would pull an average
 * down if it weren't filtered out first.
 */
const isTaken = ({ assessmentDetail }: Assessment) => assessmentDetail !== null;
export const passesOf = (assessments: Assessment[]) =>
  assessments.filter(({ result }) => result === 'Pass').length;

/** Of the assessments that have been taken. */
export const scoreOf = (assessments: Assessment[]) =>
  average(assessments.filter(isTaken).map(({ userScorePercentage }) => userScorePercentage));

/** What any number of modules add up to, whoever takes them. */
export function figuresOf(learning: Learning[]) {
  const assessments = assessmentsOf(learning);
  return {
    skillCount: new Set(learning.map(({ module }) => module.skillId)).size,
    moduleCount: learning.length,
    participationCount: learning.filter(({ completionLevel }) => completionLevel > 0).length,
    completionCount: learning.filter(({ completedOn }) => completedOn).length,
    assesmentCount: assessments.length,
    passCount: passesOf(assessments),
    averageScore: scoreOf(assessments),
  };
}

/** "2 Pass and 1 Fail", "Fail", "3 Fail". Nothing until one has been taken. */
export function resultText(assessments: Assessment[]) {
  const passed = passesOf(assessments);
  const failed = assessments.filter(({ result }) => result === 'Fail').length;
  if (passed && failed) return `${passed} Pass and ${failed} Fail`;
  // At most one of the two counts is above zero from here on, so one pair of number and word
  // describes the result.
  const [count, word] = passed ? [passed, 'Pass'] : [failed, 'Fail'];
  if (!count) return undefined;
  return count === 1 ? word : `${count} ${word}`;
}

export const learningOfAll = (learners: Learner[]) => learners.flatMap(({ learning }) => learning);
