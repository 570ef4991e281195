import { buildSettings } from '@/core/state/buildSettings';

import { stubServer } from '@test/server';
import { signIn } from '@test/signIn';
import { fetchLearningSummary } from './learningSummary';

function serve(score: object) {
  Object.assign(buildSettings, { HR_SERVICE_URL: 'https://acme.test/hr/' });
  signIn().userName = 'north/asha';
  return stubServer({ GetAdvisoryUploadScore: () => [score] });
}

test("the user's name is one segment of the address, and the token stays at home", async () => {
  const sent = serve({});
  await fetchLearningSummary();
  expect(sent[0]?.url).toBe('https://acme.test/hr/advisory_api/GetAdvisoryUploadScore/north%2Fasha');
  expect(sent[0]?.headers.has('Access-Token')).toBe(false);
});

test.each([
  [80, 75, { target: 80, achieved: 75, isFailed: true }],
  [75, '75', { target: 75, achieved: 75, isFailed: false }],
  ['9', '10.5', { target: 9, achieved: 10.5, isFailed: false }],
  ['n/a', 5, { target: 0, achieved: 5, isFailed: false }],
  [80, null, { target: 80, achieved: 0, isFailed: false }],
])('a target of %p with %p achieved', async (SkillTarget, SkillAchieved, row) => {
  serve({ SkillTarget, SkillAchieved });
  expect((await fetchLearningSummary())[1]).toEqual({ key: 'softSkill', category: 'Soft Skill', ...row });
});

test.each([
  [0, true],
  ['0', true],
  [1, false],
  [null, false],
])('the overall row goes by its flag alone: %p', async (overallLQFlag, isFailed) => {
  serve({ LQCategoryTotalTarget: 80, LQCategoryTotalAchieved: 75, overallLQFlag });
  expect((await fetchLearningSummary())[3]?.isFailed).toBe(isFailed);
});
