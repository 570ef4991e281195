import { useState } from 'react';

import { useDelayedCall } from '@/components/timers/useDelayedCall';
import { texts } from '@/language/texts';

const TAP_HINT_MS = 5000;
const SWITCH_HINT_MS = 3000;

/** Two taps switch the instructor's picture off, two more switch it on again. A hint tells how. */
export function useVideoSwitch() {
  const [isVideoOff, setVideoOff] = useState(false);
  const [isTappedOnce, setTappedOnce] = useState(false);
  const [hint, setHint] = useState('');
  const tapHint = useDelayedCall(() => setHint(''), TAP_HINT_MS);
  const switchHint = useDelayedCall(() => setHint(''), SWITCH_HINT_MS);
  const { tapAgain, tapToTurnOn, tapToTurnOff } = texts().liveClass.streams;

  function tap(hasInstructor: boolean) {
    switchHint.cancel();
    setTappedOnce(!isTappedOnce);
    if (!isTappedOnce) {
      setHint(isVideoOff ? tapToTurnOn : tapAgain);
      return tapHint.schedule();
    }
    tapHint.cancel();
    if (!hasInstructor) return setHint('');
    setVideoOff(!isVideoOff);
    setHint(isVideoOff ? tapToTurnOff : tapToTurnOn);
    switchHint.schedule();
  }

  return { isVideoOff, hint, label: isVideoOff ? tapToTurnOn : tapToTurnOff, tap };
}
