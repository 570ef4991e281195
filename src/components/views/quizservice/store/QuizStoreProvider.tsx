import { createContext, type ReactNode, use, useState, useSyncExternalStore } from 'react';

import { createQuizStore, type QuizState } from './QuizStore';

export const QuizStoreContext = createContext(createQuizStore());

/** Stands around every activity, whatever its type: this file must not load the player. */
export function QuizStoreProvider({ activityId, children }: { activityId?: number; children: ReactNode }) {
  const [held, setHeld] = useState(() => ({ activityId, store: createQuizStore() }));
  // The same screen may go on to another activity.
  if (held.activityId !== activityId) setHeld({ activityId, store: createQuizStore() });
  return <QuizStoreContext value={held.store}>{children}</QuizStoreContext>;
}

/** For presses and answers, which read the state as it is by then. */
export const useQuizStore = () => use(QuizStoreContext);

/** Draws again only when the selected value changes. Select a plain value or a part of the state, no new object. */
export function useQuizState<Value>(select: (state: QuizState) => Value): Value {
  const { subscribe, getState } = useQuizStore();
  return useSyncExternalStore(subscribe, () => select(getState()));
}
