import type { Sent } from '@/models/module/ModuleJson';

/** One thing that a rubric judges. */
export type RubricGrade = Sent<{
  rubricDefinition: string;
  /** The highest score. */
  targetScore: number;
  /** In per cent. */
  weightage: number;
  /** The number 0 stands for "not given"; a given zero is the text "0". */
  score: number | string;
}>;

export const shownScore = ({ score }: RubricGrade) => (score ? String(score) : '');

/** The score that an edited field stands for, or nothing where the edit is refused. */
export function scoreFrom(text: string, { targetScore }: RubricGrade): number | string | undefined {
  if (text === '') return '';
  const score = parseInt(text, 10);
  if (!(score >= 0 && score <= Number(targetScore))) return undefined;
  return score || '0';
}

/** What the grading page gets: null where nothing was given. */
export const gradesToSave = (grades: readonly RubricGrade[]) =>
  grades.map((grade) => ({ ...grade, score: grade.score || null }));
