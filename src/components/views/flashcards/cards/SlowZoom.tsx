import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';

import { FLASHCARD_SCALE_ANIMATION } from '@/components/carousel/CarouselConstants';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { ActivityUtils } from '@/components/views/activities/ActivityUtils';

const { SCALE_FROM, SCALE_TO } = FLASHCARD_SCALE_ANIMATION;

interface Props {
  isZooming: boolean;
  /** Must give it a size. */
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A picture that drifts closer and back while its card is being read. */
export function SlowZoom({ isZooming, style, children }: Props) {
  const [zoom] = useState(() => new Animated.Value(0));
  const [scale] = useState(() =>
    zoom.interpolate({ inputRange: [0, 1], outputRange: [SCALE_FROM, SCALE_TO], extrapolate: 'clamp' }),
  );

  useEffect(() => {
    const motion = ActivityUtils.showParallaxScaleAnimationForFlashcardImages(true, isZooming, zoom);
    motion.start();
    return () => motion.stop();
  }, [isZooming, zoom]);

  return (
    <View testID="flashcardPicture-clipped" style={[CommonStyles.noOverflow, style]}>
      <Animated.View style={[CommonStyles.flex, { transform: [{ scale }] }]}>{children}</Animated.View>
    </View>
  );
}
