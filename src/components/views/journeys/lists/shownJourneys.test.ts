import { Journey } from '@/models/journey/Journey';
import { standardJourneySortOptions } from '@/models/journey/journeyLists';

import { pendingJourneysOf } from './myJourneys';
import { journeyFilterOptions, shownJourneys } from './shownJourneys';

const journeys = (
  [
    ['Walnut', 2, 100, '2024-03-01'],
    ['acorn', 5, 40, '2024-05-01'],
    ['Birch', 9, 100, undefined],
    ['Cedar', 1, 0, '2024-04-01'],
  ] as const
).map(
  ([journeyName, durationDays, completedPercentage, publishedOn]) =>
    new Journey({ journeyName, durationDays, completedPercentage, publishedOn }),
);

const namesOf = (shown: Journey[]) => shown.map(({ name }) => name).join(' ');
const [newest, , , byName] = standardJourneySortOptions();

function choosing(...labels: string[]) {
  const categories = journeyFilterOptions(journeys);
  for (const option of categories.flatMap(({ options }) => options))
    option.isSelected = labels.includes(option.label!);
  return categories;
}

test('what is pending comes newest first, and what has no date before that', () => {
  expect(namesOf(pendingJourneysOf(journeys))).toBe('acorn Cedar');
  const undated = new Journey({ journeyName: 'Dogwood' });
  expect(namesOf(pendingJourneysOf([...journeys, undated]))).toBe('Dogwood acorn Cedar');
});

test.each<[string[], string]>([
  [[], 'Birch Cedar Walnut acorn'],
  [['Completed'], 'Birch Walnut'],
  [['Short 0-2 Days', 'Long more than 7 Days'], 'Birch Cedar Walnut'],
  [['Completed', 'Short 0-2 Days'], 'Walnut'],
])('with the filter %j the names read "%s"', (labels, expected) => {
  expect(namesOf(shownJourneys(journeys, choosing(...labels), byName!))).toBe(expected);
});

test('the usual order is the newest first, after those without a date', () => {
  expect(namesOf(shownJourneys(journeys, [], newest!))).toBe('Birch acorn Cedar Walnut');
});

test('a single status is no choice', () => {
  const keysOf = (some: Journey[]) => journeyFilterOptions(some).map(({ key }) => key);
  expect([keysOf(journeys), keysOf(journeys.slice(0, 1))]).toEqual([
    ['journeyStatus', 'duration'],
    ['duration'],
  ]);
});
