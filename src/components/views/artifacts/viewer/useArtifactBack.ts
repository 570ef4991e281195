import { useRef, useState } from 'react';

import { Artifact } from '@/models/artifact/Artifact';
import { replaceCurrentScreenWithHomeView } from '@/models/module/ModuleNavigation';
import type { ScreenProps } from '@/navigation/slots';
import { useBack } from '@/platform/back/useBack';

/** The ways out of the viewer, and which of them have the opening list reload. */
export function useArtifactBack({ navigation, route }: ScreenProps<'ArtifactView'>, hearsBackKey: boolean) {
  const { isDeepLinking } = route.params;
  // Coming back through another one's "Related" replaces the parameters, but not the list underneath.
  const [{ artifact, reloadSearch }] = useState(route.params);
  const hasRateAndCommentViewInfluencedOnce = useRef(false);

  function leave() {
    if (isDeepLinking || !navigation.canGoBack()) replaceCurrentScreenWithHomeView(navigation);
    else navigation.goBack();
  }

  function onBackPress() {
    const wasEnrolled = artifact instanceof Artifact && artifact.isEnrolledAlready;
    leave();
    if (!hasRateAndCommentViewInfluencedOnce.current || !(isDeepLinking || wasEnrolled)) reloadSearch?.();
  }

  useBack(() => {
    const isLeftToStack = !isDeepLinking && (!hearsBackKey || hasRateAndCommentViewInfluencedOnce.current);
    if (isLeftToStack || !navigation.isFocused()) return false;
    onBackPress();
    return true;
  });

  return {
    leaveIfInFront() {
      const isInFront = navigation.isFocused();
      if (isInFront) leave();
      return isInFront;
    },
    onBackPress,
    /** The end of an artifact that isn't completed was reached. */
    onInfluenceRateAndComment() {
      hasRateAndCommentViewInfluencedOnce.current = true;
    },
  };
}
