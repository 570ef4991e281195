import { LottieAnimations, once } from './animations';
import { speechBubbles, twinklingStar, wanderingLens } from './vector/scenes';

/** The moving pictures, as sources for `Lottie`: drawn as vectors, they take the edition's colours. */
export const GifAssets = {
  get JourneyCompletion() {
    return LottieAnimations.JourneyConfettiAnimation;
  },
  get Searching() {
    return once(wanderingLens);
  },
  get NewSearchStar() {
    return once(twinklingStar);
  },
  get SearchFeedback() {
    return once(speechBubbles);
  },
  get AssessmentSubmitSuccess() {
    return LottieAnimations.OtpVerificationSuccessAnimation;
  },
};
