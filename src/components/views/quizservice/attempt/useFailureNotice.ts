import { useEffect, useRef } from 'react';

import { showNotice } from '@/components/notice/showNotice';
import { texts } from '@/language/texts';

/** Gives a function that says so when its request fails. The notice goes with the next try, or with its caller. */
export function useFailureNotice() {
  const dismiss = useRef<() => void>(undefined);
  useEffect(() => () => dismiss.current?.(), []);

  return async (request: Promise<boolean>) => {
    dismiss.current?.();
    const hasWorked = await request;
    if (!hasWorked)
      dismiss.current = showNotice({ text: texts().common.alert.somethingWentWrong, color: 'ALERT' });
    return hasWorked;
  };
}
