import { useEffect, useState, useSyncExternalStore } from 'react';

import { fireRefreshSet } from '@/core/refreshSets';
import { getAppState, onAppStateChange } from '@/platform/app/appState';

import type { ArtifactId } from '../ArtifactService';
import { ArtifactAnalyticsTracker } from './ArtifactAnalyticsTracker';

interface Shown {
  moduleId?: ArtifactId;
  artifactType?: string;
  isFocused: boolean;
  isPlaying: boolean;
}

/** Tracks the time for as long as its screen lives. */
export function useArtifactTracker({ moduleId, artifactType, isFocused, isPlaying }: Shown) {
  const [record, setRecord] = useState<{ isComplete: boolean; wasCompleteAtFirst: boolean }>();
  const [tracker] = useState(
    () =>
      new ArtifactAnalyticsTracker(({ isComplete = false }) =>
        setRecord((known) => ({ isComplete, wasCompleteAtFirst: known?.wasCompleteAtFirst ?? isComplete })),
      ),
  );
  const isInFront = useSyncExternalStore(onAppStateChange, getAppState) === 'active' && isFocused;

  useEffect(
    () => tracker.follow({ moduleId, artifactType, isInFront, isPlaying }),
    [tracker, moduleId, artifactType, isInFront, isPlaying],
  );
  useEffect(() => () => void finish(tracker), [tracker]);

  return {
    isAnalyticsCreated: record !== undefined,
    ...record,
    onDrag: () => tracker.clearAndResetInActiveTimeoutTracker(),
  };
}

async function finish(tracker: ArtifactAnalyticsTracker) {
  if (await tracker.clearArtifactAnalyticsInterval()) fireRefreshSet('artifactUsed');
}
