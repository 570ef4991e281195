import { useState } from 'react';

import type { Attempt } from './Attempt';

export interface AttemptStore {
  /** The attempt as it is now, which may be ahead of the screen, or outlive it. */
  get: () => Attempt;
  take: (step: (attempt: Attempt) => Attempt) => Attempt;
  /** For a step that changes nothing on the screen, such as a second of the clock, which draws itself. */
  takeUnseen: (step: (attempt: Attempt) => Attempt) => Attempt;
}

export function useAttemptStore(open: () => Attempt): [Attempt, AttemptStore] {
  const [drawn, setDrawn] = useState(open);
  const [store] = useState(() => createStore(drawn, setDrawn));
  return [drawn, store];
}

function createStore(first: Attempt, draw: (attempt: Attempt) => void): AttemptStore {
  let current = first;
  return {
    get: () => current,
    takeUnseen: (step) => (current = step(current)),
    take(step) {
      current = step(current);
      draw(current);
      return current;
    },
  };
}
