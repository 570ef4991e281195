import { useState } from 'react';

import { useRetryWhenBack } from '@/components/lists/useRetryWhenBack';
import { mayComeLater } from '@/core/http/doWithout';
import { markUnasked } from '@/core/http/unasked';

type Question = (signal: AbortSignal) => unknown;

/** For a question whose answer got lost: it is asked again once one may come, since the next start can be days away. */
export function useAskAgain() {
  const [due, setDue] = useState<Question[]>([]);
  useRetryWhenBack(due.length > 0 ? 'unreachable' : undefined, () => {
    setDue([]);
    due.forEach((question) => question(markUnasked(new AbortController().signal)));
  });
  return (error: unknown, question: Question) => {
    if (mayComeLater(error)) setDue((before) => [...before, question]);
  };
}
