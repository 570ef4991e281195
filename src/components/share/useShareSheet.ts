import { NavigationContext } from '@react-navigation/native';
import { use, useRef, useState } from 'react';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { AppConfig } from '@/core/AppConfig';
import { getShareTypePermissionForBuzzForOtherViews } from '@/models/buzz/getShareTypePermissionForBuzzForOtherViews';

/** For the host of a `ShareSheet`: opens it once the learner's permissions for the feed are up to date. */
export function useShareSheet() {
  const sheet = useRef<ModalHandle>(null);
  const screen = use(NavigationContext);
  const [fetchingBuzzOptionsForShare, setFetching] = useState(false);

  async function openShareModal() {
    if (AppConfig.isBuzzAvailable()) {
      setFetching(true);
      await getShareTypePermissionForBuzzForOtherViews();
      setFetching(false);
    }
    // Whoever has gone on to another screen meanwhile would get the sheet over that one.
    if (screen?.isFocused() ?? true) sheet.current?.open();
  }

  return {
    sheetProps: { forwardedRef: sheet },
    fetchingBuzzOptionsForShare,
    openShareModal: () => void openShareModal(),
  };
}
