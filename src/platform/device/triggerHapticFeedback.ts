import {
  AndroidHaptics,
  impactAsync,
  ImpactFeedbackStyle,
  notificationAsync,
  NotificationFeedbackType,
  performAndroidHapticsAsync,
  selectionAsync,
} from 'expo-haptics';

import { HapticFeedbackType, type TriggerHapticFeedback } from './HapticFeedbackType';
import { PlatformUtils } from './PlatformUtils';
import { VibrationUtils } from './VibrationUtils';

const impact = (style: ImpactFeedbackStyle) => () => impactAsync(style);
const notification = (type: NotificationFeedbackType) => () => notificationAsync(type);

/** Where a platform lacks a kind, the nearest one stands in. Android's follow the phone's own setting. */
const kinds: Record<HapticFeedbackType, [ios: () => Promise<void>, android: AndroidHaptics]> = {
  selection: [selectionAsync, AndroidHaptics.Clock_Tick],
  impactLight: [impact(ImpactFeedbackStyle.Light), AndroidHaptics.Keyboard_Tap],
  impactMedium: [impact(ImpactFeedbackStyle.Medium), AndroidHaptics.Virtual_Key],
  impactHeavy: [impact(ImpactFeedbackStyle.Heavy), AndroidHaptics.Long_Press],
  notificationSuccess: [notification(NotificationFeedbackType.Success), AndroidHaptics.Confirm],
  notificationWarning: [notification(NotificationFeedbackType.Warning), AndroidHaptics.Long_Press],
  notificationError: [notification(NotificationFeedbackType.Error), AndroidHaptics.Reject],
  clockTick: [selectionAsync, AndroidHaptics.Clock_Tick],
  contextClick: [selectionAsync, AndroidHaptics.Context_Click],
  keyboardPress: [selectionAsync, AndroidHaptics.Keyboard_Press],
  keyboardRelease: [selectionAsync, AndroidHaptics.Keyboard_Release],
  keyboardTap: [selectionAsync, AndroidHaptics.Keyboard_Tap],
  longPress: [impact(ImpactFeedbackStyle.Medium), AndroidHaptics.Long_Press],
  textHandleMove: [selectionAsync, AndroidHaptics.Text_Handle_Move],
  virtualKey: [selectionAsync, AndroidHaptics.Virtual_Key],
  virtualKeyRelease: [selectionAsync, AndroidHaptics.Virtual_Key_Release],
};

const FALLBACK_MS = 20;

/** One pulse of the haptic engine; a short vibration on a phone that doesn't know the kind. */
export const triggerHapticFeedback: TriggerHapticFeedback = (type = HapticFeedbackType.IMPACT_LIGHT) => {
  const [ios, android] = kinds[type];
  const pulse = PlatformUtils.isiOS() ? ios() : performAndroidHapticsAsync(android);
  pulse.catch(() => VibrationUtils.vibrate({ props: FALLBACK_MS }));
};
