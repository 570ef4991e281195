import { inFirstOrder, pendingSortOptions, shortenedInMiddle } from './surveyRules';

const survey = (evaluationName: string, evaluationEndDate?: string) => ({
  evaluationName,
  evaluationEndDate,
  evaluationStatus: 0,
});
const namesOf = (surveys: { evaluationName?: string | null }[]) =>
  surveys.map(({ evaluationName }) => evaluationName);

test('the latest due date stands first; without any date the names decide, and no date can be sorted by', () => {
  const dated = [survey('A', '2027-03-01T00:00:00Z'), survey('B'), survey('C', '2027-03-09T00:00:00Z')];
  const undated = [survey('b'), survey('a')];
  expect(namesOf(inFirstOrder(dated))).toEqual(['C', 'A', 'B']);
  expect(namesOf(inFirstOrder(undated))).toEqual(['a', 'b']);
  expect([dated, undated].map((surveys) => pendingSortOptions(surveys).length)).toEqual([3, 2]);
});

test('a long name keeps its start and more of its end', () => {
  const name = 'a'.repeat(50) + 'z'.repeat(50);
  expect(shortenedInMiddle(name)).toBe(`${'a'.repeat(33)}...${'z'.repeat(48)}`);
  expect(shortenedInMiddle(name.slice(5, 95))).toBe(name.slice(5, 95));
});
