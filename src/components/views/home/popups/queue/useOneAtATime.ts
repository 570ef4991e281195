import { createRef, useEffect, useState } from 'react';

import type { ModalHandle, ModalRef } from '@/components/dialogs/ModalBox';
import { useLatestCallback } from '@/core/base/useLatestCallback';

/**
 * Pop-ups by kind, of which one is open at most: iOS shows no second one beside it.
 * Draw a pop-up once `shown` has its data. That stays, so that nothing changes in a box while it fades.
 */
export function useOneAtATime<Data>() {
  type Kind = keyof Data;
  const [refs] = useState(() => new Map<Kind, ModalRef>());
  const [{ shown, latest }, setState] = useState<{ shown: Partial<Data>; latest?: Kind }>({ shown: {} });

  useEffect(() => {
    for (const [kind, ref] of refs) if (kind !== latest) ref.current?.close();
    if (latest) refs.get(latest)?.current?.open();
  }, [refs, shown, latest]);

  function refOf(kind: Kind) {
    const ref = refs.get(kind) ?? createRef<ModalHandle>();
    refs.set(kind, ref);
    return ref;
  }

  const show = useLatestCallback((kind: Kind, data: Data[Kind]) =>
    setState((now) => ({ shown: { ...now.shown, [kind]: data }, latest: kind })),
  );
  const hide = useLatestCallback((kind: Kind) =>
    setState((now) => (now.latest === kind ? { shown: now.shown } : now)),
  );

  /** `latest` was shown last and hasn't been hidden, though the back button may have closed it. */
  return { shown, latest, refOf, show, hide };
}
