import { gradesToSave, scoreFrom, shownScore } from './rubricScores';

test.each([
  ['5', 5],
  ['6', undefined],
  ['-3', undefined],
  ['7.5', undefined],
  ['3.9', 3],
  ['0', '0'],
  ['', ''],
  ['x', undefined],
])('of a target score of 5, "%s" counts as %p', (text, expected) => {
  expect(scoreFrom(text, { targetScore: 5 })).toBe(expected);
});

test('only a typed zero is a score of nothing', () => {
  const grades = [{ score: 0 }, { score: '0' }, { score: '' }, {}, { score: 4 }];
  expect(grades.map(shownScore)).toEqual(['', '0', '', '', '4']);
  expect(gradesToSave(grades).map(({ score }) => score)).toEqual([null, '0', null, null, 4]);
});
