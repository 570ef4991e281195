import { useCallback, useEffect, useState } from 'react';

import { useScreenEvent } from '@/components/screen/useScreenEvent';

/** By activity, the opening that came last. A notification can open an activity a second time, above the first. */
const latest = new Map<number, number>();
let count = 0;

/**
 * A player begins anew, under another key, once it is in front again and its activity was opened above it: what stands
 * there is older than what was done since, and must not be saved any more.
 */
export function useOpening(activityId: number) {
  const [opening, setOpening] = useState(() => ++count);
  const isOpenedLast = useCallback(() => latest.get(activityId) === opening, [activityId, opening]);

  useEffect(() => void latest.set(activityId, opening), [activityId, opening]);
  useScreenEvent('focus', () => isOpenedLast() || setOpening(++count));

  return { opening, isOpenedLast };
}
