import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { SkillsCache } from './skillsCache';

const serve = (answer: () => unknown) => stubServer({ 'api/skill/getSkillsForLearner/0': answer });

beforeEach(() => {
  signIn();
  SkillsCache.clearCache();
});

test('one request serves callers who wait and callers who come later, even when it brings no skills', async () => {
  const sent = serve(() => []);
  const waiting = await Promise.all([SkillsCache.getAllSkills(), SkillsCache.getAllSkills()]);
  expect([...waiting, await SkillsCache.getAllSkills()]).toEqual([[], [], []]);
  expect(sent).toHaveLength(1);
});

test.each([
  ['a failure', () => status(500)],
  ['an answer that is no list', () => ({ message: 'Busy' })],
])('%s releases all who wait, and the next call asks again', async (_name, answer) => {
  serve(answer);
  const outcomes = await Promise.allSettled([SkillsCache.getAllSkills(), SkillsCache.getAllSkills()]);
  expect(outcomes.map((outcome) => outcome.status)).toEqual(['rejected', 'rejected']);

  serve(() => [{ skillId: 1 }]);
  expect(await SkillsCache.getAllSkills()).toEqual([{ skillId: 1 }]);
});

test.each([
  ['skills', [{ skillId: 1 }]],
  ['failure', status(500)],
])("the previous user's late %s leaves the next user's list alone", async (_name, lateAnswer) => {
  let release = (_answer: unknown) => {};
  const answers: unknown[] = [new Promise((resolve) => (release = resolve)), [{ skillId: 2 }]];
  const sent = serve(() => answers.shift());

  const late = SkillsCache.getAllSkills();
  SkillsCache.clearCache();
  await SkillsCache.getAllSkills();
  release(lateAnswer);
  await Promise.allSettled([late]);

  expect(await SkillsCache.getAllSkills()).toEqual([{ skillId: 2 }]);
  expect(sent).toHaveLength(2);
});
