import type { TriggerHapticFeedback } from './HapticFeedbackType';
import { VibrationUtils } from './VibrationUtils';

/** Browsers have no haptic engine: every kind is one short vibration. */
export const triggerHapticFeedback: TriggerHapticFeedback = () => VibrationUtils.vibrate({ props: 10 });
