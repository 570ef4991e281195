import { CurrentLanguage } from '@/language/CurrentLanguage';
import { Activity, type ActivityJson } from '@/models/activity/Activity';

import { Module } from './Module';

const version = (
  activityId: number,
  groupId: string | number,
  contentLanguage: string,
  json?: ActivityJson,
) => ({
  activityId,
  isCompleted: false,
  mappingMetadata: JSON.stringify({ groupId, contentLanguage }),
  ...json,
});

const ordered = (activities: ActivityJson[]) =>
  new Module({ activities, metaInformation: JSON.stringify({ maintainSequence: true }) });

/** One activity for each letter: m mandatory, o optional, upper case when completed. */
const moduleOf = (letters: string) =>
  ordered(
    [...letters].map((letter, index) =>
      version(index + 1, `g${index}`, 'en', {
        isMandatory: /m/i.test(letter),
        isCompleted: /[MO]/.test(letter),
      }),
    ),
  );

const idsOf = (activities: { activityId: number }[]) => activities.map((activity) => activity.activityId);
const whatOpens = (module: Module) =>
  module.activities.map((_, index) => module.canLearnerAccessActivity(index));

beforeEach(() => (CurrentLanguage.languageKey = 'en'));

describe('language versions', () => {
  test("each group shows the version in the app's language, else its first", () => {
    CurrentLanguage.languageKey = 'fr';
    const module = ordered([
      version(1, 'a', 'en'),
      version(2, 'b', 'de'),
      version(3, 'a', 'fr'),
      version(4, 'b', 'en'),
    ]);
    expect(idsOf(module.activities)).toEqual([3, 2]);
    expect(module.activitiesVariants.map(idsOf)).toEqual([
      [1, 3],
      [2, 4],
    ]);
    expect(module.uniqueLanguagesForActivities).toEqual(['en', 'de', 'fr']);
    expect(module.getDisplayedActivityIdByIndex(1)?.activityId).toBe(4);
  });

  test('groups with whole numbers as ids come first, rising; any other id is as good as the next', () => {
    const ids = ['a-b', 20, '__proto__', '7', '07'];
    expect(idsOf(ordered(ids.map((id, index) => version(index + 1, id, 'en'))).activities)).toEqual([
      4, 2, 1, 3, 5,
    ]);
  });

  test('activities whose mapping is missing or unreadable stay apart', () => {
    const module = ordered([
      { activityId: 1 },
      { activityId: 2, mappingMetadata: '{' },
      { activityId: 3, mappingMetadata: '{' },
    ]);
    expect(module.activitiesVariants.map(idsOf)).toEqual([[1], [2], [3]]);
  });

  test("the app's language opens until the learner has opened another", () => {
    CurrentLanguage.languageKey = 'fr';
    const module = ordered([version(1, 'a', 'en'), version(2, 'a', 'fr'), version(3, 'a', 'in-hi')]);
    const group = module.getVariantInfoOfAnActivity(0) ?? [];
    const open = (activityId: number, lastAccessedDate: string) =>
      Object.assign(module.getActivityFromAVariantByIndexAndId(0, activityId) ?? {}, { lastAccessedDate });
    const preferred = () => module.getPreferredActivityFromAVariant(group)?.contentLanguage;

    expect(preferred()).toBe('fr');
    open(1, '2024-03-05T10:00:00');
    open(3, '2024-03-05T10:01:00Z');
    expect(preferred()).toBe('in-hi');
    expect(idsOf(group)).toEqual([1, 2, 3]);
  });

  test('a version is of the same class as its activity', () => {
    class Reading extends Activity {}
    const { activitiesVariants } = Module.onGroupVariantsOfActivities([new Reading(version(1, 'a', 'en'))]);
    expect(activitiesVariants).toEqual([[expect.any(Reading)]]);
  });

  test('progress is marked on the version and on the displayed activity, and on no other version', () => {
    const module = ordered([version(1, 'a', 'en', { isCompleted: true }), version(2, 'a', 'fr')]);
    module.setActivityIsInProgressOnQuizReset(0, 1);
    const reset = { isInProgress: true, isCompleted: false, isConsumed: false };
    expect(module.activities).toMatchObject([reset]);
    expect(module.activitiesVariants).toMatchObject([[reset, { isInProgress: false }]]);
  });
});

describe('the sequence', () => {
  test('completing any language version of a mandatory activity opens what follows', () => {
    const optional = { isMandatory: false };
    const module = ordered([
      version(1, 'a', 'en', optional),
      version(2, 'b', 'en'),
      version(3, 'b', 'fr'),
      version(4, 'c', 'en', optional),
    ]);
    expect(whatOpens(module)).toEqual([true, true, false]);
    Object.assign(module.getActivityFromAVariantByIndexAndId(1, 3) ?? {}, { isCompleted: true });
    expect(whatOpens(module)).toEqual([true, true, true]);
    expect(whatOpens(new Module(JSON.parse(JSON.stringify(module))))).toEqual([true, true, true]);
  });

  test('only the nearest mandatory activity matters', () => {
    expect(whatOpens(moduleOf('mMom'))).toEqual([true, false, true, true]);
  });

  test('only the settings text orders a module', () => {
    const activities = [version(1, 'a', 'en'), version(2, 'b', 'en')];
    expect(whatOpens(new Module({ maintainSequence: true, activities }))).toEqual([true, true]);
  });

  test.each([
    ['mm', 0, true],
    ['mm', 1, false],
    ['mo', 0, false],
    ['om', 0, false],
    ['mom', 1, false],
    ['Mom', 1, true],
  ])('in %s, moving on from %i waits for completion: %s', (letters, index, waits) => {
    expect(moduleOf(letters).canAccessNextActivityWithRespectToRigidFlow(index)).toBe(waits);
  });
});

test.each([
  ['MMmo', 2, true, false],
  ['MMmo', 3, false, false],
  ['Mmm', 1, false, false],
  ['MMMo', 3, false, true],
  ['OOo', 2, true, false],
  ['OOO', 2, false, true],
  ['', 0, false, true],
])(
  'in "%s", activity %i is the last to complete: %s; the module is done: %s',
  (letters, index, isLast, isDone) => {
    const { activities, activitiesVariants } = moduleOf(letters);
    for (const variants of [activitiesVariants, []]) {
      expect(Module.isThisTheLastActivityToComplete(activities, variants, index, activities.length)).toBe(
        isLast,
      );
      expect(Module.isMandatoryActivitiesCompleted(activities, variants)).toBe(isDone);
    }
  },
);
