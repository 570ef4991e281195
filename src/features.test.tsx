import { BOTTOM_TABS } from '@/core/tables/bottomTabs';
import { DashboardWidgetKeys } from '@/core/tables/dashboardWidgetKeys';
import { MAIN_ROUTES, ROOT_ROUTES } from '@/navigation/routeTable';

import { features } from './features';

const knownKeys = {
  routes: [...ROOT_ROUTES, ...MAIN_ROUTES],
  tabs: BOTTOM_TABS,
  widgets: Object.values(DashboardWidgetKeys),
};

describe.each(['routes', 'tabs', 'widgets'] as const)('the %s of all features', (slot) => {
  const filled = features.flatMap((feature) => Object.entries<() => unknown>(feature[slot] ?? {}));
  const keys = filled.map(([key]) => key);

  test('have keys that a host knows, each filled once', () => {
    expect(knownKeys[slot]).toEqual(expect.arrayContaining(keys));
    expect(keys).toEqual([...new Set(keys)]);
  });

  test.each(filled)('%s loads', (_, load) => {
    expect(load()).toBeTruthy();
  });
});

test('a service is filled by one feature only', () => {
  const names = features.flatMap(({ services }) => Object.keys(services ?? {}));
  expect(names).toEqual([...new Set(names)]);
});
