import { RouteNames } from '@/core/tables/routeNames';

import type { ScreenshotLists } from './settingTypes';
import { oncePerUser, sources } from './sources';

const allRoutesBut = (named: readonly string[]) =>
  Object.values(RouteNames).filter((route) => !named.includes(route));

/** The organisation names either the screens that allow screenshots or those that don't; the rest are the others. */
export const listForScreenshots = (): ScreenshotLists =>
  oncePerUser(listForScreenshots, () => {
    const { locked, unlocked } = sources.appEntitlements()?.listForScreenshots ?? {};
    if (unlocked?.length) return { locked: allRoutesBut(unlocked), unlocked };
    if (locked?.length) return { locked, unlocked: allRoutesBut(locked) };
    return { locked: [], unlocked: [] };
  });
