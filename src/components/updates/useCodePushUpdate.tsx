import { useEffect, useId, useRef, useState } from 'react';

import { AppAlert } from '@/components/dialogs/AppAlert';
import { AppConfig } from '@/core/AppConfig';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { texts } from '@/language/texts';
import { isKeptAwake } from '@/platform/device/keepAwake';
import { checkForUpdate } from '@/platform/updates/updates';
import type { Update } from '@/platform/updates/UpdateService';

import { CodePushUpdateModal } from './CodePushUpdateModal';

// Several hosts are mounted at once, and each checks for itself: only one of them may show its modal.
let offeringHost: string | undefined;

/**
 * The check for an over-the-air update, and the modal that the host draws wherever it likes. The check never
 * rejects. With `holdsHomePopUps`, home shows none of its own until an optional update is put off.
 */
export function useCodePushUpdate({ holdsHomePopUps = false } = {}) {
  const host = useId();
  const isMounted = useRef(false);
  const [update, setUpdate] = useState<Update>();

  const withdraw = useLatestCallback(() => {
    if (offeringHost === host) offeringHost = undefined;
    setUpdate(undefined);
  });

  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
      withdraw();
    };
  }, [withdraw]);

  function offer(found: Update | undefined) {
    if (offeringHost || !isMounted.current) return;
    if (holdsHomePopUps) AppConfig.setCodePushAvailability(found !== undefined);
    if (found) offeringHost = host;
    setUpdate(found);
  }

  /** With `tellsOutcome`, as after a tap, the user also hears that there is none, or that the check failed. */
  const checkForCodePushUpdate = useLatestCallback(async (tellsOutcome: boolean = false) => {
    const tell = (message: string) => {
      if (tellsOutcome) AppAlert.show({ title: texts().codePush.update, message });
    };
    try {
      const found = await checkForUpdate(AppConfig.getSandboxUrl());
      // It ends in a restart. Whoever is in a class, a lesson or an upload gets it at a later return.
      if (!tellsOutcome && isKeptAwake()) return;
      offer(found);
      if (!found) tell(texts().codePush.appUpToDate);
    } catch {
      tell(texts().common.emptyView.somethingIsBroken);
    }
  });

  const updateModal = update && (
    <CodePushUpdateModal
      isMandatory={update.isMandatory}
      enableHomeViewModals={holdsHomePopUps && !update.isMandatory}
      onCloseModal={withdraw}
    />
  );
  return { checkForCodePushUpdate, updateModal };
}
