import { Animated, Easing } from 'react-native';

import { useNativeDriver } from '@/components/motion/viewAnimations';
import { FLASHCARD_SCALE_ANIMATION } from '@/components/carousel/CarouselConstants';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';

const SETTLE_MS = 500;

/**
 * The slow zoom of a card's picture: `value` swings between 0 and 1 on the card in view, and settles at 0 on the
 * others. Start the animation in an effect, and stop it in that effect's clean-up.
 */
export function showParallaxScaleAnimationForFlashcardImages(
  canShowParallaxScaleAnimation: boolean,
  isCurrentPage: boolean,
  value: Animated.Value,
): Animated.CompositeAnimation {
  if (
    !canShowParallaxScaleAnimation ||
    !ApplicationConfiguration.canShowParallaxScaleAnimationForFlashcardImages
  )
    return Animated.parallel([]);

  const shared = { useNativeDriver, isInteraction: false };
  if (!isCurrentPage) return Animated.timing(value, { ...shared, toValue: 0, duration: SETTLE_MS });

  const duration = FLASHCARD_SCALE_ANIMATION.SCALE_DURATION;
  const easing = Easing.bezier(0.23, 0.07, 0.25, 1);
  const swings = [1, 0].map((toValue) => Animated.timing(value, { ...shared, toValue, duration, easing }));
  return Animated.loop(Animated.sequence(swings));
}
