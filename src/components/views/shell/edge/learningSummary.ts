import { AppConfig } from '@/core/AppConfig';
import { type JsonObject, objectsIn } from '@/core/base/json';
import { plainClient } from '@/core/http/plainClient';
import { texts } from '@/language/texts';
import { advisoryScoreUrl } from '@/models/people/advisoryScore';

export const LEARNING_SUMMARY_KEYS = {
  Functional: 'functional',
  SoftSkill: 'softSkill',
  DigitalLearning: 'digitalLearning',
  OverallLQScore: 'overallLQScore',
} as const;

export interface SummaryRow {
  key: (typeof LEARNING_SUMMARY_KEYS)[keyof typeof LEARNING_SUMMARY_KEYS];
  category: string;
  target: number;
  achieved: number;
  isFailed: boolean;
}

/** The signed-in user's four rows; none for somebody whom the HR service doesn't know. */
export async function fetchLearningSummary(signal?: AbortSignal): Promise<SummaryRow[]> {
  const url = advisoryScoreUrl() + encodeURIComponent(AppConfig.getAppUser()?.userName ?? '');
  const [score] = objectsIn(await plainClient.json<JsonObject[]>(url, { isAnonymous: true, signal }));
  if (!score) return [];

  const { Functional, SoftSkill, DigitalLearning, OverallLQScore } = LEARNING_SUMMARY_KEYS;
  return [
    rowOf(Functional, score.FunctionalTarget, score.FunctionalAchieved),
    rowOf(SoftSkill, score.SkillTarget, score.SkillAchieved),
    rowOf(DigitalLearning, score.DigitalTarget, score.DigitalAchieved),
    {
      ...rowOf(OverallLQScore, score.LQCategoryTotalTarget, score.LQCategoryTotalAchieved),
      isFailed: parseInt(String(score.overallLQFlag), 10) === 0,
    },
  ];
}

/** The service sends numbers or texts. What is no number shows as 0, but fails nobody. */
function rowOf(key: SummaryRow['key'], sentTarget: unknown, sentAchieved: unknown): SummaryRow {
  const target = parseFloat(String(sentTarget));
  const achieved = parseFloat(String(sentAchieved));
  return {
    key,
    category: texts().learningQuotient[key],
    target: target || 0,
    achieved: achieved || 0,
    isFailed: target > achieved,
  };
}
