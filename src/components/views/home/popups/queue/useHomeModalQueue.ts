import { DrawerStatusContext } from '@react-navigation/drawer';
import { useIsFocused } from '@react-navigation/native';
import { use, useEffect, useRef, useState } from 'react';

import { useIsModalOpen } from '@/components/dialogs/openModals';
import { useLatestCallback } from '@/core/base/useLatestCallback';

import type { HomeModalData, InterruptionData, QueuedData } from './HomeModalData';
import { withEntry, withoutKind } from './homeModalQueue';
import { useOneAtATime } from './useOneAtATime';

const OPENING_DELAY_MS = 1000;

type Kind = keyof QueuedData;
interface Entry {
  kind: Kind;
  data: QueuedData[Kind];
}

export type HomeModalQueue = ReturnType<typeof useHomeModalQueue>;

/** Opens the most urgent pop-up a moment after home has come to rest, and the next when that one is settled. */
export function useHomeModalQueue() {
  const [queue, setQueue] = useState<Entry[]>([]);
  const { shown, latest, refOf, show, hide } = useOneAtATime<HomeModalData>();
  const opening = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isFocused = useIsFocused();
  const isMenuOpen = use(DrawerStatusContext) === 'open';
  const isCovered = useIsModalOpen();
  const isInterrupted = latest === 'ENROLLED_REPORTEES' || latest === 'INVALID_NOTIFICATION';
  const mayOpen = isFocused && !isMenuOpen && !isCovered && !isInterrupted;

  useEffect(() => {
    const [head] = queue;
    if (!head || head.kind === 'LIVE' || !mayOpen) return;
    opening.current = setTimeout(() => show(head.kind, head.data), OPENING_DELAY_MS);
    return () => clearTimeout(opening.current);
  }, [queue, mayOpen, show]);

  const makeWayForLiveClass = useLatestCallback(() => {
    if (latest && latest !== 'INVALID_NOTIFICATION') hide(latest);
  });
  useEffect(() => {
    if (queue[0]?.kind === 'LIVE') makeWayForLiveClass();
  }, [queue, makeWayForLiveClass]);

  return {
    shown,
    refOf,
    holds: (kind: Kind) => queue.some((entry) => entry.kind === kind),
    /** Without data there is nothing to queue. */
    add<Added extends Kind>(kind: Added, data: QueuedData[Added] | undefined) {
      if (data !== undefined) setQueue((now) => withEntry(now, { kind, data }));
    },
    /** By kind, since a more urgent entry may have become the head while this pop-up was open. */
    settle(kind: Kind) {
      // Now, not at the next drawing: an opening due in between would bring the settled pop-up back for good.
      clearTimeout(opening.current);
      hide(kind);
      setQueue((now) => withoutKind(now, kind));
    },
    /** Opens at once; the queue waits for `resume`. */
    interrupt: <Shown extends keyof InterruptionData>(kind: Shown, data: InterruptionData[Shown]) =>
      show(kind, data),
    resume: (after: keyof InterruptionData) => hide(after),
  };
}
