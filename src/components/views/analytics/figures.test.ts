import { signIn } from '@test/signIn';

import { applyDefaultTerms } from '@/language/defaultTerms';
import type { ModuleAnalytics } from '@/models/people/moduleAnalytics';

import { failFigure } from './learners/fetchModuleLearners';
import { assessmentFigures } from './userModules/assessmentFigures';
import { sortModules } from './userModules/userModuleSorts';

beforeEach(() => {
  signIn();
  applyDefaultTerms();
});

test.each([
  ['2 Pass and 1 Fail', '1'],
  ['10 Fail', '10'],
  ['Fail', '1'],
  ['Pass', '-'],
  [null, ''],
])('"%s" says that so many failed: %s', (result, figure) => {
  expect(failFigure(result)).toBe(figure);
});

const module = (moduleName: string, more?: Partial<ModuleAnalytics>): ModuleAnalytics => ({
  moduleId: 1,
  moduleType: 1,
  moduleName,
  ...more,
});

test.each([
  [[80, 0, 70], { count: 3, average: 50, result: '3 Pass' }],
  [[80, -1], { count: 2, average: undefined, result: undefined }],
  [[], { count: 0, average: undefined, result: undefined }],
])('assessments with the scores %j', (scores, figures) => {
  const assessmentDetails = scores.map((userScorePercentage) => ({ userScorePercentage, result: 'Pass' }));
  expect(assessmentFigures(module('Any', { assessmentDetails }))).toEqual(figures);
});

test('names sort without regard to case, and equals keep their order in both directions', () => {
  const modules = [module('b'), module('A', { skillName: 'first' }), module('a', { skillName: 'second' })];
  const sorted = (order: 'asc' | 'desc') =>
    sortModules(modules, 'moduleName', order).map(({ skillName, moduleName }) => skillName ?? moduleName);
  expect([sorted('asc'), sorted('desc')]).toEqual([
    ['first', 'second', 'b'],
    ['b', 'first', 'second'],
  ]);
});
