import { objectsIn } from '@/core/base/json';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { countResults, type ModuleAnalytics } from '@/models/people/moduleAnalytics';

/** What a card says about a module's assessments. */
export function assessmentFigures({ assessmentDetails }: ModuleAnalytics) {
  const assessments = objectsIn(assessmentDetails);
  const scores = assessments.map(({ userScorePercentage }) => userScorePercentage);
  // One that isn't scored yet makes any average premature.
  const isScored = scores.length > 0 && scores.every((score) => score != null && score !== -1);
  return {
    count: assessments.length,
    result: isScored ? resultText(assessments) : undefined,
    average: isScored
      ? Math.round(scores.reduce<number>((sum, score) => sum + (score ?? 0), 0) / scores.length)
      : undefined,
  };
}

function resultText(assessments: Parameters<typeof countResults>[0]) {
  const { passCount, failCount, passAndFail } = texts().peopleAnalytics;
  const { passes, fails } = countResults(assessments);
  if (passes && fails) return stringTemplateParser(passAndFail, { resultPass: passes, resultFail: fails });
  if (passes) return stringTemplateParser(passCount, { count: passes });
  if (fails) return stringTemplateParser(failCount, { fail: fails });
  const [only, ...others] = assessments;
  return only?.result && others.length === 0 ? `1 ${only.result}` : undefined;
}
