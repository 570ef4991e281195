import { moment } from '@/core/base/dates';
import { ApplicationSettingIds } from '@/core/tables/applicationSettingIds';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { getReporteeAssessmentData } from './getReporteeAssessmentData';
import { SkillAssessmentUtils as Utils } from './SkillAssessmentUtils';

beforeEach(() => signIn());

test('self-ratings come first as one entry, the others from last to first', () => {
  const quiz = { assessmentType: 'QUIZ' };
  const outside = { assessmentType: 'IMOCHA' };
  const selfRatingSkills = [1, 2].map((skillId) => ({
    skillId,
    assessmentType: 'GROWTH_SIMPLE_SKILL_ASSESSMENT',
  }));

  expect(Utils.getGroupedAssessmentItemData([quiz, ...selfRatingSkills, outside])).toEqual([
    { selfRatingSkills },
    outside,
    quiz,
  ]);
  expect(Utils.getGroupedAssessmentItemData([quiz])).toEqual([quiz]);
  expect([quiz, outside].map((item) => Utils.openAssessmentNotAvailablePopup(item.assessmentType))).toEqual([
    false,
    true,
  ]);
});

test.each([
  [10, 0, 0],
  [0, 0, 0],
  [0, 3, 0],
  [4, 3, 0.75],
  [1, 7, 0.7],
])('of %i, %i done is a progress of %d', (total, done, progress) => {
  expect(Utils.getValidProgress(total, done)).toBe(progress);
});

test("the rating bar's colours and badge", () => {
  const colors = Utils.getRatingGradientBarColors(6);
  expect([colors[0], Utils.getRatingGradientBarColors(5)]).toEqual(['#ECAA88', colors.slice(1)]);
  expect(Utils.getValidLevelInfo(0, 0, colors)).toEqual({
    levelText: '-',
    levelBg: CurrentTheme.Theme.PALEGREYTHREE,
  });
  expect(Utils.getValidLevelInfo(0, 2, colors)).toEqual({ levelText: 2, levelBg: colors[2] });
  expect(Utils.getValidLevelInfo(3, 2, colors)).toEqual({ levelText: 3, levelBg: colors[3] });
});

test('a slider rests on the nearest stop, the lower of two', () => {
  expect(Utils.getNearestPosition([100, 10, 20], 15)).toEqual({
    closestValue: 10,
    index: 0,
    minDifference: 5,
  });
  expect(Utils.getNearestPosition([100, 10, 20], 90)).toEqual({
    closestValue: 100,
    index: 2,
    minDifference: 10,
  });
});

test('a missing manager matters only where managers assess', () => {
  expect(Utils.isShowManagerNAToggle(false)).toBe(false);
  signIn({
    settings: {
      [ApplicationSettingIds.SKILL_SCORE_CONFIGURATION]: {
        managerAssesmentConfiguration: { isEnabled: true },
      },
    },
  });
  expect([false, true].map(Utils.isShowManagerNAToggle)).toEqual([true, false]);
});

test('one sort option is selected at a time, and none after a second tap', () => {
  let options = Utils.getDefaultSortingData();
  const tap = (index: number) => {
    options = Utils.toggleSortSelection(options[index]!, options);
    return options.filter(({ isSelected }) => isSelected).map(({ key }) => key);
  };
  expect([tap(0), tap(1), tap(1)]).toEqual([['asc'], ['desc'], []]);
});

test('requests in progress come before those not started and those completed', () => {
  const requests = ['COMPLETED', 'NOT_STARTED', 'EXPIRED', 'IN_PROGRESS'].map((status) => ({ status }));
  Utils.defaultSortPendingRequest(requests);
  expect(requests.map(({ status }) => status)).toEqual([
    'EXPIRED',
    'IN_PROGRESS',
    'NOT_STARTED',
    'COMPLETED',
  ]);
});

test('a request is dated by the calendar day', () => {
  const today = moment().startOf('day');
  expect(
    [today, moment(today).subtract(1, 'minute'), '2024-03-05T10:00'].map(Utils.getAssessmentRequestDate),
  ).toEqual([
    { date: 'Today', isRecent: true },
    { date: 'Yesterday', isRecent: true },
    { date: 'Mar, 05 2024', isRecent: false },
  ]);
});

describe("a reportee's assessments", () => {
  test('are asked for by their group', async () => {
    stubServer({
      'svc/lxp-skill-service/v1/skill-assessments/reportees?skillAssessmentGroupIds=g%261&': () => ({
        items: [],
      }),
    });
    expect(await getReporteeAssessmentData({ skillAssessmentGroupId: 'g&1' })).toEqual({ items: [] });
  });

  test.each([204, 500])('reject at status %i', async (code) => {
    stubServer({ reportees: () => status(code) });
    await expect(getReporteeAssessmentData({ skillAssessmentGroupId: 1 })).rejects.toThrow();
  });
});
