import { useEffect } from 'react';

import { useLatestCallback } from '@/core/base/useLatestCallback';
import { isConnected, onConnectionChange } from '@/core/connection';
import type { Notice } from '@/core/services';

import { showNotice } from './showNotice';

/** A lift or a tunnel is no reason to say anything. */
const PATIENCE_MS = 3000;

/** Shows a notice, if one is given, for as long as the network is as named and the caller is mounted. */
export function useConnectionNotice(
  when: 'online' | 'offline',
  getNotice: () => Pick<Notice, 'text' | 'action'> | undefined,
) {
  const latestNotice = useLatestCallback(getNotice);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let dismiss: (() => void) | undefined;
    let isFirstReportWanted = true;

    function show() {
      const notice = latestNotice();
      if (notice) dismiss = showNotice({ ...notice, color: 'SNACK_BAR_COLOR', duration: 'untilDismissed' });
    }

    function withdraw() {
      isFirstReportWanted = false;
      clearTimeout(timer);
      dismiss?.();
    }

    function follow(isOnline: boolean) {
      withdraw();
      if (isOnline === (when === 'online')) timer = setTimeout(show, PATIENCE_MS);
    }

    void isConnected().then((isOnline) => isFirstReportWanted && follow(isOnline));
    const stopListening = onConnectionChange(follow);
    return () => {
      stopListening();
      withdraw();
    };
  }, [when, latestNotice]);
}
