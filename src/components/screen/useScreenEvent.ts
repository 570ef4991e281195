import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';

import { useLatestCallback } from '@/core/base/useLatestCallback';

/** "blur": another screen comes to the front. "focus": this one is there again. */
export function useScreenEvent(name: 'blur' | 'focus', act: () => unknown) {
  const screen = use(NavigationContext);
  const onEvent = useLatestCallback(() => void act());
  useEffect(() => screen?.addListener(name, onEvent), [name, onEvent, screen]);
}
