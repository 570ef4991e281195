import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

import { isStartCovered } from '@/platform/app/startCover';

/** Has a phone's screen reader say this, once it has read out the control that was pressed. */
export function announce(text: string) {
  if (Platform.OS === 'web' || isStartCovered()) return;
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
}

/**
 * Says what has just appeared or changed. `role="alert"` and `aria-live` are enough for browsers; on phones a
 * text ignores both, and iOS knows no live views at all.
 */
export function Announcement({ text }: { text: string }) {
  useEffect(() => announce(text), [text]);
  return null;
}
