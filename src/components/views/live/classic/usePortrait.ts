import { useEffect, useState } from 'react';

import { OrientationHelper } from '@/components/screen/OrientationHelper';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

const { PORTRAIT } = OrientationHelper.OrientationStates;

/** Holds the device upright while the class is in view. Tells whether it is turned all the same, as tablets can be. */
export function usePortrait(isShown: boolean) {
  const [isTurned, setTurned] = useState(false);

  useEffect(() => {
    if (!isShown) return;
    OrientationHelper.lockToOrientation(PORTRAIT);
    const watch = (orientation: string) => setTurned(orientation !== PORTRAIT);
    if (PlatformUtils.isiOS()) OrientationHelper.addOrientationListener(watch);
    return () => {
      OrientationHelper.removeOrientationListener(watch);
      OrientationHelper.lockToOrientation(PORTRAIT);
      OrientationHelper.unlockOrientations();
    };
  }, [isShown]);

  return isTurned && isShown;
}
