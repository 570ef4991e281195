import { navigateTo, type Navigator, withParents } from '@/core/navigateTo';
import { type RouteName, RouteNames } from '@/core/tables/routeNames';

interface Screen {
  route: RouteName;
  params?: object;
  /** Without the home screen underneath. */
  isAlone?: boolean;
}

/**
 * Shows the signed-in part of the app: its home screen, or another screen of the main stack.
 * Coming from sign-in, none of the screens of sign-in stay to go back to.
 */
export function enterHome(navigation: Navigator, screen?: Screen) {
  if (!isInHome(navigation)) {
    const home = { name: RouteNames.DRAWER_HOME_VIEW, params: screen && wayTo(screen) };
    rootOf(navigation).dispatch({ type: 'RESET', payload: { index: 0, routes: [home] } });
  } else if (screen) openInHome(navigation, screen);
  else navigateTo(navigation, RouteNames.HOME_VIEW);
}

/** Opens a screen in the main stack, even one that the root stack has too. */
export function openInHome(navigation: Navigator, screen: Screen) {
  const payload = { name: RouteNames.DRAWER_HOME_VIEW, params: wayTo(screen), pop: true };
  rootOf(navigation).dispatch({ type: 'NAVIGATE', payload });
}

const wayTo = ({ route, params, isAlone = false }: Screen) => ({
  screen: RouteNames.DRAWER_HOME_ITEM,
  // An `initial` screen takes the place of the stack's own first one.
  params: { screen: route, params, initial: isAlone, pop: true },
});

const isInHome = (navigation: Navigator) =>
  withParents(navigation).some((each) => each.getState()?.type === 'drawer');

const rootOf = (navigation: Navigator) => withParents(navigation).at(-1) ?? navigation;
