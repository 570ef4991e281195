import { useState } from 'react';

import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';

import { ALL_SPEEDS, BASIC_SPEEDS } from './playbackSpeeds';

/** The speeds on offer, and the chosen one. Both outlast a change of language. */
export function usePlaybackSpeed(isComplete: boolean) {
  const [rate, setRate] = useState(1);
  const [hasSeenAll, setHasSeenAll] = useState(false);
  if (isComplete && !hasSeenAll) setHasSeenAll(true);
  const mayGoFaster =
    hasSeenAll && ApplicationConfiguration.ShouldAllowFasterVideoPlaybackSpeedsAfterCompletion;

  return {
    rate,
    rates: mayGoFaster ? ALL_SPEEDS : BASIC_SPEEDS,
    onChangePlaybackSpeed: setRate,
    onPlayedToEnd: () => setHasSeenAll(true),
  };
}

export type PlaybackSpeed = ReturnType<typeof usePlaybackSpeed>;
