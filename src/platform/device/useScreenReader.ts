import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** What the device last said: rows that appear later are drawn rightly at once. */
let lastKnown = false;

/** Whether a screen reader has taken over the touch screen, so that gestures no longer reach the app. */
export function useScreenReader(): boolean {
  const [isOn, setIsOn] = useState(lastKnown);

  useEffect(() => {
    const learn = (value: boolean) => {
      lastKnown = value;
      if (value !== isOn) setIsOn(value);
    };
    AccessibilityInfo.isScreenReaderEnabled().then(learn, () => {});
    const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', learn);
    return () => subscription.remove();
  }, [isOn]);

  return isOn;
}
