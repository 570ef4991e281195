import { inDays } from './dates';
import { UserIds } from './users';

const { asha, mateo } = UserIds;

const kpi = (userId: number, daysAgo: number, score: number) => ({
  userId,
  metricName: 'First-Time Fix',
  metricScore: score,
  metricDate: inDays(-daysAgo),
  isActionTaken: false,
  isCoachingAccepted: false,
});

/** One for each person and month, newest first. */
export const makeKpiScores = () => [
  kpi(asha, 4, 87.46),
  kpi(mateo, 4, 91.2),
  kpi(asha, 34, 82.1),
  kpi(mateo, 34, 89.75),
];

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
