import { useEffect, useState } from 'react';

import type { ViewingState } from '@/components/views/video/player/ViewingState';
import { useScreenReader } from '@/platform/device/useScreenReader';

import { VIDEO_ALL_CONTROLS } from './controlConstants';

/** "briefly": until the media has played for a moment. */
type Visibility = 'briefly' | 'shown' | 'hidden';

/** Whether the controls show. They come back by themselves when the media stops and only they can start it. */
export function useOverlayVisibility({ phase, question }: ViewingState) {
  const [visibility, setVisibility] = useState<Visibility>('briefly');
  // Whoever listens to the screen would never find them again.
  const staysShown = useScreenReader();
  const isStopped = !question && (phase === 'paused' || phase === 'ended' || phase === 'error');
  const [wasStopped, setWasStopped] = useState(isStopped);
  if (isStopped !== wasStopped) {
    setWasStopped(isStopped);
    if (isStopped && visibility === 'hidden') setVisibility('shown');
  }

  const isCountingDown = visibility === 'briefly' && phase === 'playing';
  useEffect(() => {
    if (!isCountingDown) return;
    const timer = setTimeout(() => setVisibility('hidden'), VIDEO_ALL_CONTROLS.OVERLAY_AUTO_HIDE_DURATION);
    return () => clearTimeout(timer);
  }, [isCountingDown]);

  return {
    isShowing: staysShown || visibility !== 'hidden',
    toggle: () => setVisibility((now) => (now === 'hidden' ? 'shown' : 'hidden')),
    keep: () => setVisibility('shown'),
    hideSoon: () => setVisibility('briefly'),
  };
}
