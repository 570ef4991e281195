import { setDateLocale } from '@/core/base/dates';

import { Journey } from './Journey';
import type { JourneyItem } from './JourneyItem';
import type { JourneyJson } from './JourneyJson';
import { isItemCompleted, stepsOf } from './journeyPath';

const FLEXIBLE = { assignmentType: 2, assignmentFlow: 1 };
const RIGID = { assignmentType: 2, assignmentFlow: 2 };
const DRIP = { assignmentType: 2, assignmentFlow: 3 };
const done = { isComplete: true, completedOn: '2026-03-01', completionPercentage: 100 };

const stepsUnder = (meta: object, record: JourneyJson) =>
  stepsOf(new Journey({ journeyMetaData: JSON.stringify(meta) }), record);
const nameOf = (item: JourneyItem) => ('name' in item ? item.name : item.evaluationName);

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 10, 9) }));
afterEach(() => {
  jest.useRealTimers();
  setDateLocale('en-in');
});

test('each entry finds its record in the list of its kind, and one without a record is left out', () => {
  const steps = stepsUnder(FLEXIBLE, {
    learningItems: [
      { id: '12', learningItemType: 1 },
      { id: 'a1', learningItemType: 2, launchDay: 4 },
      { id: 5, learningItemType: 4, launchDay: 9, mandatoryId: 2 },
      { id: 7, learningItemType: 5 },
      { id: 12, learningItemType: 3 },
      { id: 99, learningItemType: 1 },
    ],
    modules: [{ id: 12, name: 'Knocking', moduleType: 1 }],
    artifacts: [{ id: 'a1', title: 'An article' }],
    evaluations: [
      { evaluationId: 5, launchDay: 1, mandatoryId: 2, evaluationName: 'Early', learningItemType: 4 },
      { evaluationId: 5, launchDay: 9, mandatoryId: 2, evaluationName: 'Late', learningItemType: 4 },
    ],
    ojts: [{ ojtId: 7, ojtName: 'Side by side', isCompleted: true }],
    journeyUserMeta: JSON.stringify({
      evaluationRuns: [{ launchDay: 9, evaluations: [{ evaluationId: 5, evaluationRunId: 501 }] }],
    }),
  });
  expect(steps.map(({ item }) => nameOf(item))).toEqual(['Knocking', 'An article', 'Late', 'Side by side']);
  expect(steps[2]?.item).toMatchObject({ evaluationRunId: 501 });
  expect(steps[3]?.item).toMatchObject({ moduleId: 7, moduleType: 8 });
});

describe.each(['en-in', 'ar'] as const)('by date, in %s', (locale) => {
  test('the steps stand in the order of their days, and open on them', () => {
    setDateLocale(locale);
    const steps = stepsUnder(DRIP, {
      publishedOn: '2026-03-10T08:00:00',
      learningItems: [10, 0, 1].map((launchDay) => ({ id: launchDay + 1, learningItemType: 1, launchDay })),
      modules: [1, 2, 11].map((id) => ({ id })),
    });
    expect(
      steps.map(({ launchDate, isLocked }) => [launchDate?.clone().locale('en').format('MMM D'), isLocked]),
    ).toEqual([
      ['Mar 10', false],
      ['Mar 11', true],
      ['Mar 20', true],
    ]);
  });
});

test('by date, an evaluation that has been handed out is open before its day', () => {
  const evaluation = { evaluationId: 5, launchDay: 3, learningItemType: 4 };
  const [asked, other] = ['{"selfCount":1}', null].map(
    (userCompletion) =>
      stepsUnder(DRIP, {
        publishedOn: '2026-03-10',
        learningItems: [{ id: 5, launchDay: 3, learningItemType: 4, mandatoryId: null }],
        evaluations: [{ ...evaluation, userCompletion }],
      })[0],
  );
  expect([asked?.isLocked, other?.isLocked]).toEqual([false, true]);
});

test('in a strict journey, a step waits for the one before it', () => {
  const learningItems = [1, 2, 3].map((id) => ({ id, learningItemType: 1 }));
  const modules = [{ id: 1, ...done }, { id: 2 }, { id: 3 }];
  const locks = (meta: object) =>
    stepsUnder(meta, { learningItems, modules }).map(({ isLocked }) => isLocked);
  expect(locks(RIGID)).toEqual([false, false, true]);
  expect(locks(FLEXIBLE)).toEqual([false, false, false]);
});

test('in a strict journey, a survey that has expired holds nobody up, and opens nothing too early', () => {
  const learningItems = [1, 4, 1].map((learningItemType, id) => ({ id, learningItemType }));
  const survey = { evaluationId: 1, learningItemType: 4, evaluationType: 3 };
  const isLastLocked = (first: object, evaluationDueDate: string) =>
    stepsUnder(RIGID, {
      learningItems,
      modules: [{ id: 0, ...first }, { id: 2 }],
      evaluations: [{ ...survey, evaluationDueDate }],
    })[2]?.isLocked;
  expect(isLastLocked(done, '2026-03-11')).toBe(true);
  expect(isLastLocked(done, '2026-03-09')).toBe(false);
  expect(isLastLocked({}, '2026-03-09')).toBe(true);
});

test.each([
  ['an artifact without a day of completion', { artifacts: [{ id: 'a', isCompleted: true }] }, 2, false],
  [
    'a finished artifact',
    { artifacts: [{ id: 'a', isCompleted: true, completedOn: '2026-03-01' }] },
    2,
    true,
  ],
  ['a finished training', { ojts: [{ ojtId: 'a' as never, ojtName: '', isCompleted: true }] }, 5, true],
  ['a reopened module', { modules: [{ id: 'a' as never, ...done, moduleState: 3 }] }, 1, false],
] satisfies [string, JourneyJson, number, boolean][])('%s', (_, lists, learningItemType, isDone) => {
  const [step] = stepsUnder(RIGID, { learningItems: [{ id: 'a', learningItemType }], ...lists });
  expect(step && isItemCompleted(step.item)).toBe(isDone);
});
