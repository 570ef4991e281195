import { useEffect, useState } from 'react';

import { OrientationHelper } from '@/components/screen/OrientationHelper';

const { PORTRAIT, LANDSCAPE } = OrientationHelper.OrientationStates;

/** Holds the device as the session's page wants it, upright at first, for as long as the page is in view. */
export function useSessionOrientation(isShown: boolean) {
  const [{ orientation, isLocked }, setWish] = useState<{
    orientation: typeof PORTRAIT | typeof LANDSCAPE;
    isLocked: boolean;
  }>({ orientation: PORTRAIT, isLocked: true });

  useEffect(() => {
    if (!isShown) return;
    OrientationHelper.unlockOrientations();
    if (isLocked) OrientationHelper.lockToOrientation(orientation);
  }, [isShown, isLocked, orientation]);

  useEffect(() => {
    if (!isShown) return;
    return () => {
      OrientationHelper.lockToOrientation(PORTRAIT);
      OrientationHelper.unlockOrientations();
    };
  }, [isShown]);

  return {
    isLandscape: orientation === LANDSCAPE,
    lockLandscape: () => setWish({ orientation: LANDSCAPE, isLocked: true }),
    lockPortrait: () => setWish({ orientation: PORTRAIT, isLocked: true }),
    unlock: () => setWish((wish) => ({ ...wish, isLocked: false })),
  };
}
