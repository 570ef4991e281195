import { LottieAnimations, once } from './animations';

const scenes = () => require('./vector/scenes') as typeof import('./vector/scenes');

/** The moving pictures, as sources for `Lottie`: drawn as vectors, they take the edition's colours. */
export const GifAssets = {
  get JourneyCompletion() {
    return LottieAnimations.JourneyConfettiAnimation;
  },
  get Searching() {
    return once(scenes().wanderingLens);
  },
  get NewSearchStar() {
    return once(scenes().twinklingStar);
  },
  get SearchFeedback() {
    return once(scenes().speechBubbles);
  },
  get AssessmentSubmitSuccess() {
    return LottieAnimations.OtpVerificationSuccessAnimation;
  },
};
