import { withParents, type Navigator, type Target } from '@/core/navigateTo';
import type { RouteName } from '@/core/tables/routeNames';

/**
 * Opens a screen of the root stack in place of all others. Replacing only the current one would leave the
 * sign-in screen under an organisation's, and the back button would lead round a gate or into a stale form.
 */
export function showAlone<Name extends RouteName>(navigation: Navigator, ...[name, params]: Target<Name>) {
  const root = withParents(navigation).at(-1) ?? navigation;
  root.dispatch({ type: 'RESET', payload: { index: 0, routes: [{ name, params }] } });
}
