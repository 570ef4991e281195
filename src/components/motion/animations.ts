import type { LottieSource } from '@/platform/motion/LottieProps';

const drawn = new Map<() => LottieSource, LottieSource>();

/** The player starts anew when it is given another object, so each animation is drawn once. */
export function once(draw: () => LottieSource) {
  const source = drawn.get(draw) ?? draw();
  drawn.set(draw, source);
  return source;
}

const splash = () => require('./vector/splash') as typeof import('./vector/splash');
const recording = () => require('./vector/recording') as typeof import('./vector/recording');
const confetti = () => require('./vector/confetti') as typeof import('./vector/confetti');
const emblems = () => require('./vector/emblems') as typeof import('./vector/emblems');

/** Sources for `Lottie` of '@/platform/motion/Lottie', in the edition's colours. Each loads when it is first read. */
export const LottieAnimations = {
  get LoginAnimationSplash() {
    return once(splash().splash);
  },
  get AudioRecord() {
    return once(recording().voiceBars);
  },
  get RecordAnimation() {
    return once(recording().recordingDot);
  },
  get LocationAnimation() {
    return once(emblems().mapPin);
  },
  get ConfettiAnimation() {
    return once(confetti().confettiBurst);
  },
  get ExploreSkillsAnimation() {
    return once(emblems().compass);
  },
  get JourneyConfettiAnimation() {
    return once(confetti().confettiRain);
  },
  get OtpVerificationSuccessAnimation() {
    return once(emblems().successTick);
  },
};
