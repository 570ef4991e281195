import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { ApplicationSettingIds as Ids } from '@/core/tables/applicationSettingIds';

import { SkillService } from './SkillService';

beforeEach(() => signIn());

test.each([
  ['POST', '17/user/1001/is-pinned', '{"isSkillPinned":false}', () => SkillService.setSkillPinning(17, true)],
  ['PATCH', '17/users/1001/competencyLevel', '3', () => SkillService.completeGrowthAssessment(3, 17)],
  ['POST', '17/users/1001/skill-progress/update', '0', () => SkillService.updateSkillProgress(17, 0)],
  [
    'POST',
    '17/user/1001/assessments/5/complete',
    '{"assessmentId":5,"assessmentResult":{"score":60}}',
    () => SkillService.completeSkillAssesment({ assessmentResult: { score: 60 } }, 17, 5),
  ],
])('%s %s sends %s, and needs no answer', async (method, path, body, write) => {
  const sent = stubServer({ [`svc/skill-learning/api/skills/${path}`]: () => status(204) });
  await write();
  expect(sent).toMatchObject([{ method, body }]);
});

test.each([
  [{}, 'test/api/skills/explore?&exclude'],
  [
    {
      [Ids.SKILL_SCORE_CONFIGURATION]: { skillCategoryIds: [5, 9] },
      [Ids.NLP_SEARCH_CONFIGURATION]: { searchConfiguration: { provider: 'pazijex' } },
    },
    'test/modular/api/skills/explore?programCategoryIds=5&programCategoryIds=9&exclude',
  ],
])('with the settings %j explorable skills come from %s', async (settings, address) => {
  signIn({ settings });
  stubServer({ [`${address}NonTovrinSkills=false`]: () => [] });
  expect(await SkillService.getExplorableSkills()).toEqual([]);
});

test('a learner without scores is answered without a body', async () => {
  stubServer({ skillScores: () => status(204) });
  expect(await SkillService.getSkillScore()).toEqual([]);
});

test('a read rejects when its answer has another form', async () => {
  stubServer({ explore: () => null, skillScores: () => status(204) });
  await expect(SkillService.getExplorableSkills()).rejects.toThrow();
  await expect(SkillService.getSkillScoreById(1)).rejects.toThrow();
});

test.each([
  [204, true],
  [404, false],
])('the manager check takes %i for %s', async (code, expected) => {
  stubServer({ 'manager-assigned': () => status(code) });
  expect(await SkillService.checkIfManagerAssigned(new AbortController().signal)).toBe(expected);
});
