import { lot } from '../reports/lot';
import { makeColleagues } from './colleagues';
import { kpis } from './kpis';
import type { Records } from './makeRecords';
import { UserIds } from './users';

/** How well somebody usually does, as a share of the targets. Whoever is too new for figures has no entry. */
export interface Performance {
  userId: number;
  level: number;
}

/** Those below the target, by user id. Three of them haven't been coached about it: see coachings.ts. */
const STRUGGLING: Record<number, number> = {
  [UserIds.asha]: 0.6,
  2008: 0.66,
  2009: 0.46,
  2014: 0.6,
  2016: 0.63,
  2020: 0.48,
  2027: 0.61,
};
const NEWCOMERS = [2022, 2034];

const usualLevel = (userId: number) => 0.74 + lot(userId) / 450;

export const performanceOf = (userId: number): Performance => ({
  userId,
  level: STRUGGLING[userId] ?? usualLevel(userId),
});

export const makePerformances = () =>
  [UserIds.asha, UserIds.mateo, ...makeColleagues().map(({ userId }) => userId)]
    .filter((userId) => !NEWCOMERS.includes(userId))
    .map(performanceOf);

/** A coaching that answers a person's newest score. */
export interface MetricAction {
  userId: number;
  actionRecordId: number;
}

/** Those below the target whom Mateo has coached. */
export const makeMetricActions = (): MetricAction[] => [
  { userId: 2008, actionRecordId: 83 },
  { userId: 2014, actionRecordId: 84 },
  { userId: 2020, actionRecordId: 85 },
  { userId: 2027, actionRecordId: 86 },
];

const REPORTED_WEEKS = 16;
/** Of the total score, which goes up to 10. */
export const TARGET_SCORE = 7;
const WEEK_WITHOUT_TOTAL = 5;
const WEEK_WITHOUT_RATING = 2;
const WEEK = 7 * 24 * 60 * 60 * 1000;

/** The Sunday on which a week's figures came out. Week 0 is the newest. */
function dateOf(week: number) {
  const sunday = new Date(Date.now() - week * WEEK);
  sunday.setUTCDate(sunday.getUTCDate() - sunday.getUTCDay());
  return `${sunday.toISOString().slice(0, 10)}T00:00:00Z`;
}

function figuresOf({ userId, level }: Performance, week: number) {
  return Object.values(kpis).map(({ coachingSet, ...kpi }) => {
    const share = level + (lot(userId, kpi.metricId, week) - 50) / 600;
    const digits = kpi.metricUnit === '%' || kpi.metricId === kpis.rating.metricId ? 10 : 1;
    const most = kpi.metricId === kpis.rating.metricId ? 5 : kpi.metricUnit === '%' ? 100 : Infinity;
    return { ...kpi, metricValue: Math.min(most, Math.round(digits * kpi.metricTarget * share) / digits) };
  });
}

/** What was reported about one person, the newest week first. */
export function reportsOf(
  { performances, metricActions, coachings }: Records,
  userId: number,
  weeks = REPORTED_WEEKS,
) {
  const performance = performances.find((each) => each.userId === userId);
  if (!performance) return [];
  const action = metricActions.findLast((each) => each.userId === userId);
  const coaching = coachings.find(({ coachingId }) => coachingId === action?.actionRecordId);
  return Array.from({ length: weeks }, (_, week) => {
    const figures = figuresOf(performance, week);
    const shares = figures.map(({ metricValue, metricTarget }) => Math.min(1, metricValue / metricTarget));
    const metricDate = dateOf(week);
    return {
      metricTimeStampId: 100 * userId + week,
      metricDate,
      metricScore:
        week === WEEK_WITHOUT_TOTAL
          ? null
          : Math.round((100 * shares.reduce((total, share) => total + share)) / shares.length) / 10,
      metricValues: figures
        .filter((kpi) => week !== WEEK_WITHOUT_RATING || kpi.metricId !== kpis.rating.metricId)
        .map((kpi) => ({ ...kpi, metricDate })),
      isActionTaken: !week && !!action,
      isCoachingAccepted: !week && !!coaching?.isCoachingAccepted,
    };
  });
}

export type KpiReport = ReturnType<typeof reportsOf>[number];

export const latestReportOf = (records: Records, userId: number): KpiReport | undefined =>
  reportsOf(records, userId, 1)[0];

/** Two coordinators are measured by a word. */
const RATED_IN_WORDS: Record<number, string> = { 2005: 'Developing', 2029: 'Strong' };

/** The one figure that the service's second version goes by. */
export function latestKpiOf(records: Records, userId: number) {
  const report = latestReportOf(records, userId);
  if (!report) return undefined;
  const { metricDate, metricValues } = report;
  const word = RATED_IN_WORDS[userId];
  if (word) return { metricDate, metricName: 'Team Huddles', score: word, target: 'Strong' };
  const { metricName, metricValue, metricTarget } = metricValues[0]!;
  return { metricDate, metricName, score: metricValue, target: metricTarget };
}

/** Who has which of the three kinds of bench scorecard. */
export interface Scorecard {
  userId: number;
  scorecardType: number;
}

/** What a client's own HR service knows, by user name. It sends some of its numbers as texts. */
export const makeAdvisoryScores = (): Record<string, Record<string, number | string>> => ({
  asha: {
    AdvisoryScore: 78,
    LQScore: 64,
    FunctionalTarget: 40,
    FunctionalAchieved: '42.5',
    SkillTarget: '20',
    SkillAchieved: '9',
    DigitalTarget: 10,
    DigitalAchieved: 12.5,
    LQCategoryTotalTarget: '70',
    LQCategoryTotalAchieved: 64,
    overallLQFlag: '0',
  },
  mateo: {
    AdvisoryScore: 0,
    LQScore: 81,
    FunctionalTarget: 30,
    FunctionalAchieved: 34,
    SkillTarget: 30,
    SkillAchieved: 35,
    DigitalTarget: '10',
    DigitalAchieved: '12',
    LQCategoryTotalTarget: 70,
    LQCategoryTotalAchieved: '81',
    overallLQFlag: 1,
  },
});
