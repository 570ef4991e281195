import { isObject } from '@/core/base/json';

import { accountRoutes } from './routes/accountRoutes';
import { evaluationRoutes } from './routes/evaluationRoutes';
import type { MainRoute, MainRouteName, MainRoutes } from './routes/MainRoute';
import { managerRoutes } from './routes/managerRoutes';
import { moduleRoutes } from './routes/moduleRoutes';
import { skillRoutes } from './routes/skillRoutes';
import { socialRoutes } from './routes/socialRoutes';

/** A row for every screen that opens over the tabs. Only the main stack imports it, so it loads after sign-in. */
const mainRoutes: MainRoutes = {
  ...moduleRoutes,
  ...skillRoutes,
  ...socialRoutes,
  ...evaluationRoutes,
  ...managerRoutes,
  ...accountRoutes,
};

// The table has checked each row against its route's parameters; to a navigator all rows are alike.
export const rowOf = (route: MainRouteName) => mainRoutes[route] as MainRoute<object>;

const valueAt = (params: unknown, path: string) =>
  path.split('.').reduce((value, key) => (isObject(value) ? value[key] : undefined), params);

/** The identity of a screen: two records of the same route open as two screens. */
export function recordIdOf(route: MainRouteName, params: unknown) {
  const id = rowOf(route)
    .identity?.map((path) => valueAt(params, path))
    .find(Boolean);
  // Links carry ids as text, lists as numbers.
  return id ? String(id) : undefined;
}
