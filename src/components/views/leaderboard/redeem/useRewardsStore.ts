import { useRef, useState } from 'react';

import { showFailure } from '@/components/lists/showFailure';
import { LeaderboardService } from '@/components/views/leaderboard/board/LeaderboardService';
import { InAppBrowser } from '@/components/webpage/InAppBrowser';
import { pause } from '@/core/base/pause';
import { ifInFront, navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

/** The mask takes as long to go as it took to appear. */
const MASK_MS = 500;

/** The way to the outside store in which points are redeemed. Coming back calls `onBack`. */
export function useRewardsStore(navigation: Navigator, onBack: () => void) {
  const [isOpening, setIsOpening] = useState(false);
  const isRunning = useRef(false);

  async function open() {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsOpening(true);
    try {
      const url = await LeaderboardService.getRedemptionUrl();
      await pause(MASK_MS);
      setIsOpening(false);
      await pause(MASK_MS);
      show(url);
    } catch (error) {
      setIsOpening(false);
      void showFailure(error);
    } finally {
      isRunning.current = false;
    }
  }

  function show(url: string) {
    const screen = ifInFront(navigation);
    if (!screen.isFocused()) return;
    // A browser would take a page that opens so long after the tap for a pop-up.
    if (!PlatformUtils.isiOS())
      return navigateTo(screen, RouteNames.CUSTOM_WEB_URL_WITH_PARAMS_VIEW, {
        url,
        onGoBack: onBack,
      });
    void InAppBrowser.openUrl(url, { dismissButtonStyle: 'close' }, ({ type }) => {
      if (type === 'cancel') onBack();
    });
  }

  return { isOpening, open };
}
