import { useEffect } from 'react';

import { restoreBrightness, setFullBrightness } from '@/platform/device/brightness';

/** The screen lights the learner's face for the camera. */
export function useFullBrightness(isOn: boolean) {
  useEffect(() => {
    if (!isOn) return;
    setFullBrightness();
    return restoreBrightness;
  }, [isOn]);
}
