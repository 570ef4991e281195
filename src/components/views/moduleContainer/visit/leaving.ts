import { AppConfig } from '@/core/AppConfig';
import { goBack } from '@/core/navigateTo';
import { fireRefreshSet } from '@/core/refreshSets';
import { EventBus } from '@/core/state/EventBus';

import { canShowSurveyOrCertificate } from './moduleEnd';
import { closeContainer, isClosed, isInFront } from './placeInStack';
import { NONE, swiperView, type Visit } from './Visit';

export function showList(visit: Visit) {
  visit.update({ currentActivityIndex: NONE, swiperViewIndex: swiperView.ACTIVITYLIST });
}

/** The back button of the container itself. */
export function exitModule(visit: Visit) {
  if (isClosed(visit)) return;
  if (visit.state.moduleData) visit.params.onGoBack?.();
  closeContainer(visit);
}

/** From the screen above back to the list. A player that asks twice must not close the module too. */
export function exitActivity(visit: Visit) {
  if (isClosed(visit) || isInFront(visit)) return;
  showList(visit);
  goBack(visit.navigation);
  afterActivity(visit);
}

/** A screen above may close without a word, as on Android's back button. The list must not stay dead then. */
export function onContainerInFront(visit: Visit) {
  if (visit.state.currentActivityIndex === NONE) return;
  showList(visit);
  afterActivity(visit);
}

function afterActivity(visit: Visit) {
  // A live session's goes back, and so closes the container as well.
  visit.params.onGoBack?.();
  if (!isClosed(visit)) canShowSurveyOrCertificate(visit);
}

export const refreshForActivityComplete = () => fireRefreshSet('moduleProgressed');

/** Offline, nothing but the list of downloaded modules remembers the marks of progress. */
export function updateOfflineActivityData({ state: { moduleData } }: Visit) {
  if (moduleData && !AppConfig.getOnlineStatus() && AppConfig.getAppUser()?.allowOffline())
    EventBus.fire('onActivityConsumedOrCompleted', moduleData);
}

export function endVisit(visit: Visit) {
  const { isAnyActivityCompleted, isAnyActivityMovedToInProgress } = visit.state;
  visit.hasEnded = true;
  if (isAnyActivityCompleted || isAnyActivityMovedToInProgress) refreshForActivityComplete();
  updateOfflineActivityData(visit);
}
