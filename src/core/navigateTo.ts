import type { NavigationAction } from '@react-navigation/native';

import { BOTTOM_TABS } from '@/core/tables/bottomTabs';
import { HOME_TABS } from '@/core/tables/homeTabs';
import { RouteNames, type RouteName } from '@/core/tables/routeNames';
import type { RouteParams } from '@/core/tables/routeParams';

/** What these functions need of the `navigation` of any screen, tab or drawer. */
export interface Navigator {
  dispatch(action: NavigationAction): void;
  getState(): { type: string; routeNames: string[] } | undefined;
  getParent(): Navigator | undefined;
}

/** A screen's own `navigation`: it knows whether the screen is in front. */
export interface ScreenNavigator extends Navigator {
  isFocused(): boolean;
}

/** A route and its parameters, which may be left out only where the route needs none. */
export type Target<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [route: Name, params?: RouteParams[Name]]
  : [route: Name, params: RouteParams[Name]];

/**
 * Opens a screen from anywhere in the app. An open instance is returned to when it shows the same
 * record; the route table says by which parameter a record is known.
 */
export function navigateTo<Name extends RouteName>(navigation: Navigator, ...[route, params]: Target<Name>) {
  const { owner, name, params: nested } = locate(navigation, route, params);
  owner.dispatch({ type: 'NAVIGATE', payload: { name, params: nested, ...arrivalAt(name) } });
}

/** Opens a screen on top of its stack, even where one of its kind is open further down. */
export function pushScreen<Name extends RouteName>(navigation: Navigator, ...[route, params]: Target<Name>) {
  const { owner, name, params: nested } = locate(navigation, route, params);
  owner.dispatch({ type: 'PUSH', payload: { name, params: nested } });
}

/** Opens a screen in place of the current one of the stack that it belongs to. */
export function replaceWith<Name extends RouteName>(navigation: Navigator, ...[route, params]: Target<Name>) {
  const { owner, name, params: nested } = locate(navigation, route, params);
  // Only a stack can replace; tabs and the drawer just change what they show.
  const type = owner.getState()?.type === 'stack' ? 'REPLACE' : 'NAVIGATE';
  owner.dispatch({ type, payload: { name, params: nested } });
}

/** Goes back to a screen of a stack; where it isn't open, it takes the place of the current one. */
export function returnTo<Name extends RouteName>(navigation: Navigator, ...[route, params]: Target<Name>) {
  const { owner, name, params: nested } = locate(navigation, route, params);
  const type = owner.getState()?.type === 'stack' ? 'POP_TO' : 'NAVIGATE';
  owner.dispatch({ type, payload: { name, params: nested } });
}

export const goBack = (navigation: Navigator) => navigation.dispatch({ type: 'GO_BACK' });

/** The nearest navigator that knows the route or a screen that holds it, and what to ask of it. */
function locate(navigation: Navigator, asked: RouteName, params: object | undefined) {
  // Notifications know a skill's screen by a name that is in no navigator.
  const route = asked === RouteNames.DETAILED_SKILL_VIEW ? RouteNames.SKILL_SCREEN_VIEW : asked;
  const navigators = withParents(navigation);
  navigators.find((each) => each.getState()?.type === 'drawer')?.dispatch({ type: 'CLOSE_DRAWER' });

  let target: { name: RouteName; params?: object } = { name: route, params };
  for (const holder of [...holdersOf(route), undefined]) {
    const { name } = target;
    const owner = navigators.find((each) => each.getState()?.routeNames.includes(name));
    if (owner) return { owner, ...target };
    if (holder)
      target = { name: holder, params: { screen: name, params: target.params, ...arrivalAt(name) } };
  }
  return { owner: navigation, name: route, params };
}

/** A tab of home keeps the parameters it has: the count in its title is one of them. */
const arrivalAt = (route: RouteName) => ({ pop: true, ...(isHomeTab(route) && { merge: true }) });

const isHomeTab = (route: RouteName) => HOME_TABS.some((tab) => tab === route);

/** The navigator and all around it, from the inside out. */
export function withParents(navigation: Navigator): Navigator[] {
  const parent = navigation.getParent();
  return parent ? [navigation, ...withParents(parent)] : [navigation];
}

/** The screens around a signed-in route, from the inside out. */
function holdersOf(route: RouteName): RouteName[] {
  const aroundMainStack = [RouteNames.DRAWER_HOME_ITEM, RouteNames.DRAWER_HOME_VIEW];
  const aroundTabs = [RouteNames.HOME_VIEW, ...aroundMainStack];
  if (isHomeTab(route)) return [RouteNames.HOME_TAB_TRIGGER, ...aroundTabs];
  return BOTTOM_TABS.some((tab) => tab === route) ? aroundTabs : aroundMainStack;
}
