import { Skill } from './Skill';

test('a score of 0 is a score; a negative or missing one is none', () => {
  const scores = [0, 42, -1, null, undefined].map(
    (currentSkillScore) => new Skill({ currentSkillScore }).currentSkillScore,
  );
  expect(scores).toEqual([0, 42, null, null, null]);
});

test("the learner's level has a name only if the skill lists it", () => {
  const competencyLevels = [
    null as never,
    { level: 1, levelName: 'Beginner' },
    { level: 2, levelName: 'Practitioner' },
  ];
  const names = [2, 4].map(
    (competencyLevel) => new Skill({ competencyLevel, competencyLevels }).competencyLevelName,
  );
  expect(names).toEqual(['Practitioner', '']);
});

test('half a completed module counts as one', () => {
  expect(new Skill({ modulesCount: 7, completionPercentage: 50 }).completedModules).toBe(4);
});

test('the smaller pictures lie beside the picture, if there is one', () => {
  const skill = new Skill();
  expect(skill.posterImage).toBe('');
  skill.setImageUrl('a/b/skill.png');
  expect([skill.posterImage, skill.thumbnailUrl]).toEqual([
    'a/b/skill_Poster_Mobile.png',
    'a/b/skill_th.png',
  ]);
});
