import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';

import { Picture } from '@/components/images/Picture';
import { useNativeDriver } from '@/components/motion/viewAnimations';
import { BlobPaths } from '@/core/config/assetStore';
import { isRTL } from '@/platform/direction/direction';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** Its arrow points at the header's button, and its words keep it from being mirrored. */
const pictureUrl = () => `${BlobPaths.appContentPath}/images/translate-overlay${isRTL() ? '-rtl' : ''}.png`;
const FADING = { toValue: 0, duration: 600, easing: Easing.bezier(0.32, 0, 0.67, 0), useNativeDriver };

/** Lies over the whole screen and lets touches through. It fades away, and doesn't come back. */
export function TranslateCoachMark({ isShown }: { isShown: boolean }) {
  const [opacity] = useState(() => new Animated.Value(1));
  const [isGone, setIsGone] = useState(!isShown);

  useEffect(() => {
    if (isShown || isGone) return;
    Animated.timing(opacity, FADING).start(() => setIsGone(true));
  }, [isShown, isGone, opacity]);

  if (isGone) return null;
  return (
    <Animated.View testID="translateCoachMark" aria-hidden style={[styles.shade, { opacity }]}>
      <Picture source={{ uri: pictureUrl() }} resizeMode="contain" style={styles.picture} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  shade: {
    ...StyleSheet.absoluteFill,
    zIndex: 3,
    backgroundColor: addAlphaToColor(CurrentTheme.Theme.BLACK, 0.5),
    pointerEvents: 'none',
  },
  picture: { width: '100%', height: '100%' },
});
