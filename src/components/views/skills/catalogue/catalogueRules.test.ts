import { signIn } from '@test/signIn';

import { applyDefaultTerms } from '@/language/defaultTerms';
import { Skill } from '@/models/skill/Skill';

import { catalogueSkills, moduleLineOf, sectionsByProgram } from './catalogueRules';
import { orderedPrograms, programScoreOf, scoreColorsOf } from './programRules';

beforeAll(applyDefaultTerms);
beforeEach(() => signIn({ appEntitlements: { exploreEnabled: true } }));

test.each([
  [{}, {}, [2, 1]],
  [{ isSelfEnrolled: false }, {}, [2]],
  [{ customTodoSkills: ['2'] }, {}, [1]],
  [{}, { excludeTovrinSkills: true }, [1]],
])('with %j and %j the catalogue shows %j', (selection, skills, ids) => {
  signIn({ appEntitlements: { dashboardConfig: { skills } } });
  const records = [
    { skillId: 1, name: 'Budgets', isSkill: false, isSelfEnrolled: true },
    { skillId: 2, name: 'audits', isSkill: false, tovrinSkillId: 902 },
    { skillId: 3, name: 'Coaching', isSkill: true },
    { skillId: 4, name: 'Driving' },
  ];
  expect(catalogueSkills(records, selection).map(({ skillId }) => skillId)).toEqual(ids);
});

test.each([
  [{ modulesCount: 4, completionPercentage: 50 }, 'Module completion: 2 of 4'],
  [{ modulesCount: 4 }, '4 Modules enrolled'],
  [{ modulesCount: 1 }, '1 Module enrolled'],
  [{ explorableModulesCount: 2 }, 'Available to explore'],
  [{}, 'No Modules in this Skill'],
])('the tile of %j says "%s"', (record, line) => {
  expect(moduleLineOf(new Skill(record))).toBe(line);
});

test("sections follow their programmes' ids", () => {
  const skills = [2, 1, 2].map((programId) => new Skill({ programId, programName: `P${programId}` }));
  expect(sectionsByProgram(skills).map((each) => `${each.title}:${each.skills.length}`)).toEqual([
    'P1:1',
    'P2:2',
  ]);
});

test("a programme's score leaves unscored skills out, and has the colour of its band", () => {
  const scores = [80, 0, 60].map((skillScore, skillId) => ({ skillId, programId: 1, skillScore }));
  expect([programScoreOf(1, scores), programScoreOf(2, scores)]).toEqual([70, 0]);
  const bands = [35, 36, 70, 71].map((score) => scoreColorsOf(score).ring.replace('PROGRESS_', ''));
  expect(bands).toEqual(['RED', 'YELLOW', 'YELLOW', 'GREEN']);
});

test.each([
  [undefined, undefined, 'A b c Z'],
  ['score', undefined, 'c b A Z'],
  ['score', 1, 'c'],
])('by %s, at most %s programmes are %s', (sortOrder, limit, names) => {
  const records = ['b', 'Z', 'A', 'c'].map((name, index) => ({ programId: index + 1, name }));
  const scores = [10, 0, 0, 9].map((skillScore, index) => ({ skillId: 1, programId: index + 1, skillScore }));
  expect(orderedPrograms(records, scores, sortOrder, limit).map(({ name }) => name)).toEqual(
    names.split(' '),
  );
});
