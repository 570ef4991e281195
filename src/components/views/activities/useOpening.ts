import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useEffect, useLayoutEffect, useState } from 'react';

import { EventBus } from '@/core/state/EventBus';

/** By activity, the opening that came last. A notification can open an activity a second time, above the first. */
const latest = new Map<number, number>();
let count = 0;

/**
 * A player begins anew, under another key, once it is in front again and its activity was opened above it: what stands
 * there is older than what was done since, and must not be saved any more.
 */
export function useOpening(activityId: number) {
  const screen = use(NavigationContext);
  const [opening, setOpening] = useState(() => ++count);
  const isOpenedLast = useCallback(() => latest.get(activityId) === opening, [activityId, opening]);

  // Before the player loads what was done beneath.
  useLayoutEffect(() => {
    EventBus.fire('activityOpened', activityId);
    latest.set(activityId, opening);
  }, [activityId, opening]);
  useEffect(
    () => screen?.addListener('focus', () => void (isOpenedLast() || setOpening(++count))),
    [isOpenedLast, screen],
  );

  return { opening, isOpenedLast };
}
