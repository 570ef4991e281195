import type { LottieSource } from '@/platform/motion/LottieProps';

import { confettiBurst, confettiRain } from './vector/confetti';
import { compass, mapPin, successTick } from './vector/emblems';
import { recordingDot, voiceBars } from './vector/recording';
import { splash } from './vector/splash';

const drawn = new Map<() => LottieSource, LottieSource>();

/** The player starts anew when it is given another object, so each animation is drawn once. */
export function once(draw: () => LottieSource) {
  const source = drawn.get(draw) ?? draw();
  drawn.set(draw, source);
  return source;
}

/** Sources for `Lottie` of '@/platform/motion/Lottie', in the edition's colours. Each loads when it is first read. */
export const LottieAnimations = {
  get LoginAnimationSplash() {
    return once(splash);
  },
  get AudioRecord() {
    return once(voiceBars);
  },
  get RecordAnimation() {
    return once(recordingDot);
  },
  get LocationAnimation() {
    return once(mapPin);
  },
  get ConfettiAnimation() {
    return once(confettiBurst);
  },
  get ExploreSkillsAnimation() {
    return once(compass);
  },
  get JourneyConfettiAnimation() {
    return once(confettiRain);
  },
  get OtpVerificationSuccessAnimation() {
    return once(successTick);
  },
};
