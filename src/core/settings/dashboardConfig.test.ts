/*
 * Checks which widgets the dashboard shows, in which order, with which titles and options.
 * `signInWith` stores a dashboard together with the switches that add widgets to it, and `config`
 * is read afterwards. Terms are set apart from signing in, so a title can change while the same
 * user stays.
 */
import { signIn } from '@test/signIn';

import { ApplicationConfiguration as config } from '@/core/ApplicationConfiguration';
import { ApplicationSettingIds as Ids } from '@/core/tables/applicationSettingIds';
import { setTerms } from '@/language/termForms';

const on = { enabled: true, title: '' };

/**
 * The switches live in different settings: the journey in the web entitlements, artifacts and
 * banners in settings of their own, trending beside the dashboard. One empty object is enough for
 * a banner, since only the length of the list counts.
 */
function signInWith(
  dashboardConfig: object | undefined,
  { journey = false, banners = false, artifacts = false, trending = false } = {},
) {
  signIn({
    appEntitlements: { dashboardConfig, trendingModulesEnabled: trending },
    webEntitlements: { enableJourney: journey },
    settings: {
      [Ids.MODULES_CONFIGURATION]: { artifactModuleConfig: { enabled: artifacts } },
      [Ids.LANDING_PAGE_WIDGET_CONFIGURATION]: {
        learnerLandingPage: { default: { banners: banners ? [{}] : null } },
      },
    },
  });
}

// The journey goes right behind learningProgress, or to the front when that is missing. A banner
// moves to the front even when it is stored further back, whereas a stored journey,
// continueLearning or lastEmptyWidget keeps its place.
test.each([
  ['learningProgress todo', { journey: true }, 'learningProgress journey todo lastEmptyWidget'],
  [
    'learningProgress todo',
    { journey: true, banners: true },
    'banner learningProgress journey todo lastEmptyWidget',
  ],
  ['todo skills', { journey: true }, 'journey todo skills lastEmptyWidget'],
  ['learningProgress todo journey', { journey: true }, 'learningProgress todo journey lastEmptyWidget'],
  ['todo banner', { banners: true }, 'banner todo lastEmptyWidget'],
  ['todo banner', {}, 'todo banner lastEmptyWidget'],
  ['todo', { artifacts: true }, 'todo continueLearning lastEmptyWidget'],
  ['continueLearning lastEmptyWidget todo', { artifacts: true }, 'continueLearning lastEmptyWidget todo'],
])('the stored widgets %p with %j are shown as %p', (stored, switches, shown) => {
  signInWith(Object.fromEntries(stored.split(' ').map((key) => [key, on])), switches);
  // `toEqual` ignores the order of an object's keys, so the keys are joined into a text to compare
  // it.
  expect(Object.keys(config.dashboardConfig).join(' ')).toBe(shown);
});

test("stored members win over an added widget's, except for the spacer", () => {
  const off = { enabled: false };
  signInWith(
    { title: 'Home', banner: { order: 3 }, continueLearning: off, lastEmptyWidget: off },
    { banners: true, artifacts: true },
  );
  // The banner gains `enabled` and `title` but keeps its stored order 3 instead of 0. The spacer's
  // stored `enabled: false` is overwritten.
  expect(config.dashboardConfig).toEqual({
    title: 'Home',
    banner: { ...on, order: 3 },
    continueLearning: { enabled: false, title: '' },
    lastEmptyWidget: on,
  });
});

test("the titles of enabled widgets take the organisation's terms anew at each read", () => {
  // Single quotes keep the placeholder as plain text; in backticks it would be evaluated here.
  const title = 'My ${terms.modules}';
  const stored = {
    todo: { ...on, title },
    recommended: { enabled: false, title },
    trending: { ...on, title },
    skills: { ...on, title },
  };
  signInWith(stored);
  setTerms([['term_module', ['Course', 'Q$&As']]]);
  expect(config.dashboardConfig).toMatchObject({ ...stored, todo: { title: 'My Q$&As' } });
  setTerms([['term_module', ['Kurs', 'Kurse']]]);
  expect(config.dashboardConfig.todo).toMatchObject({ title: 'My Kurse' });
  signInWith(stored, { trending: true });
  expect(config.dashboardConfig.trending).toMatchObject({ title: 'My Kurse' });
});

test('without a stored dashboard the standard one is shown, and nothing is added to it', () => {
  signInWith(undefined, { journey: true, banners: true });
  expect(Object.keys(config.dashboardConfig).join(' ')).toBe(
    'title showTitle learningProgress liveNow todo skills recommended trending completed myTeams',
  );
  expect(config.dashboardConfig).toMatchObject({
    title: 'Your Learning Dashboard',
    todo: on,
    trending: { enabled: false },
  });
  expect([config.getProgramDetail(), config.getRecommendedDefaultCategory()]).toEqual([null, null]);
});

test("a widget's own options can be read one by one", () => {
  signInWith({
    mySkills: { showRoleTile: true },
    program: { sortOrder: 'name' },
    recommended: { defaultCategory: 4 },
  });
  expect([config.isShowRoleTileInMySkills, config.isNewSkillWidgetEnable]).toEqual([true, false]);
  expect([config.getProgramDetail(), config.getRecommendedDefaultCategory()]).toEqual([
    { sortOrder: 'name' },
    4,
  ]);
  // Category 0 means none, so it reads as null just like a missing one.
  signInWith({ recommended: { defaultCategory: 0 } });
  expect(config.getRecommendedDefaultCategory()).toBeNull();
});
