import { goBack } from '@/core/navigateTo';
import { replaceCurrentScreenWithHomeView } from '@/models/module/ModuleNavigation';

import { NONE, type Visit } from './Visit';

const routesOf = (visit: Visit) => visit.navigation.getState().routes;
const positionOf = (visit: Visit) => routesOf(visit).findIndex(({ key }) => key === visit.routeKey);

/** True from the first moment of the closing animation, during which the screen is still mounted. */
export const isClosed = (visit: Visit) => visit.hasEnded || positionOf(visit) < 0;

export const isInFront = (visit: Visit) => routesOf(visit).at(-1)?.key === visit.routeKey;

/** Closes the container, with whatever is open above it. Where nothing lies below, home takes its place. */
export function closeContainer(visit: Visit) {
  if (isClosed(visit)) return;
  const position = positionOf(visit);
  if (position === 0) return replaceCurrentScreenWithHomeView(visit.navigation);
  visit.navigation.dispatch({ type: 'POP', payload: { count: routesOf(visit).length - position } });
}

/** The learner has gone on to a screen that isn't one of the container's own activities. */
export const isLeftBehind = (visit: Visit) => !isInFront(visit) && visit.state.currentActivityIndex === NONE;

/** For a module that won't open: what the learner has gone on to meanwhile stays. */
export function withdrawContainer(visit: Visit) {
  if (!isLeftBehind(visit) || isClosed(visit)) return closeContainer(visit);
  visit.navigation.dispatch({ type: 'POP', payload: { count: 1 }, target: visit.navigation.getState().key });
}

/** One screen back, but never out of the main stack. */
export function goBackUnlessHome(visit: Visit) {
  if (routesOf(visit).length > 1) goBack(visit.navigation);
}
