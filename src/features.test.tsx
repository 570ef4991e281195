/*
 * Holds the combined feature list against the tables that define valid keys. Pairs are gathered
 * slot by slot, then checked in two directions: a filled key has to be known, and for routes, tabs
 * and home tabs a known key has to be filled. Loaders are also called, to prove that they give a
 * stable result.
 */
import { ActivityTypes } from '@/core/tables/activityTypes';
import { BOTTOM_TABS } from '@/core/tables/bottomTabs';
import { DashboardWidgetKeys } from '@/core/tables/dashboardWidgetKeys';
import { HOME_TABS } from '@/core/tables/homeTabs';
import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import { MAIN_ROUTES, ROOT_ROUTES } from '@/navigation/routeTable';
import { SLOT_KINDS, type SlotKind } from '@/navigation/slots';

import { features } from './features';

// The names of pieces and sign-in forms exist only as types: the compiler checks those.
const knownKeys: Partial<Record<SlotKind, readonly (string | number)[]>> = {
  routes: [...new Set([...ROOT_ROUTES, ...MAIN_ROUTES])],
  tabs: BOTTOM_TABS,
  widgets: Object.values(DashboardWidgetKeys),
  homeTabs: HOME_TABS,
  fullScreenWidgets: Object.values(MaxedSingleWidgetViewKeys),
  players: Object.values(ActivityTypes),
};

describe.each(SLOT_KINDS)('the %s of all features', (slot) => {
  // Stays a flat list of pairs, not a merged object, so a key filled by two features is still seen
  // twice below.
  const filled = features.flatMap((feature) =>
    Object.entries((feature[slot] ?? {}) as Record<string, () => unknown>),
  );
  const keys = filled.map(([key]) => key);

  test('have keys that a host knows, each filled once', () => {
    // Object keys are strings, so numeric table values are turned into strings first. A slot
    // without a table is compared with itself and passes.
    expect(knownKeys[slot]?.map(String) ?? keys).toEqual(expect.arrayContaining(keys));
    expect(keys).toEqual([...new Set(keys)]);
  });

  for (const [key, load] of filled) {
    // A component that is new at each call would lose its state whenever its host is drawn.
    test(`${key} loads, and is the same each time`, () => {
      expect(load()).toBeTruthy();
      expect(load()).toBe(load());
    });
  }
});

test.each(['routes', 'tabs', 'homeTabs'] as const)('all %s have their screen', (slot) => {
  const filled = features.flatMap((feature) => Object.keys(feature[slot] ?? {}));
  // Fails when a table gains a key that no manifest fills.
  expect(filled).toEqual(expect.arrayContaining([...knownKeys[slot]!]));
});

test('a service is filled by one feature only', () => {
  const names = features.flatMap(({ services }) => Object.keys(services ?? {}));
  expect(names).toEqual([...new Set(names)]);
});
