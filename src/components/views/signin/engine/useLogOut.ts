import { useRef, useState } from 'react';

import { showNotice } from '@/components/notice/showNotice';
import { useBusEvent } from '@/core/state/useBusEvent';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import { texts } from '@/language/texts';
import { useLeaveSession } from '@/navigation/useLeaveSession';

import { logOutFromApp } from './logOutFromApp';

/** The log-out that the user asks for, which "user:logout" starts too. After a failure it can be tried again. */
export function useLogOut() {
  const [isLoggingOut, setIsLoggingOut] = useState(false);
  const hasBegun = useRef(false);
  const leaveSession = useLeaveSession();

  async function proceedLogout() {
    if (hasBegun.current) return;
    hasBegun.current = true;
    setIsLoggingOut(true);
    try {
      await logOutFromApp();
      await CurrentLanguage.setLangSwitchedInLogin(false);
      leaveSession();
    } catch {
      hasBegun.current = false;
      setIsLoggingOut(false);
      showNotice({ text: texts().drawer.cannotLogoutText, color: 'ALERT' });
    }
  }
  useBusEvent('user:logout', proceedLogout);

  return { isLoggingOut, proceedLogout };
}
