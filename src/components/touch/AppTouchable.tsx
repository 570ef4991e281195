import { NavigationContext } from '@react-navigation/native';
import { memo, use } from 'react';
import type { GestureResponderEvent } from 'react-native';

import { AppConfig } from '@/core/AppConfig';
import { EventBus } from '@/core/state/EventBus';
import { TovrinErrorTypes } from '@/core/tables/errorTypes';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { PressArea } from '@/platform/touch/PressArea';
import type { PressAreaProps, PressFeedback } from '@/platform/touch/PressAreaProps';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AccessibilityIds, type AutomationProps, ComponentType } from './automationIds';
import { IsClosing } from './IsClosing';

export interface AppTouchableProps
  extends Omit<PressAreaProps, 'feedback' | 'feedbackColor'>, AutomationProps {
  /** Fades on every platform. */
  touchableNeutral?: boolean;
  /** Shows nothing of a press, and has no `hitSlop`. */
  noFeedback?: boolean;
  /** On iOS, a grey underlay in place of the fade. */
  highlight?: boolean;
  borderLessRipple?: boolean;
  componentType?: ComponentType;
}

/**
 * Everything that can be pressed. It is a button to the screen reader unless `role` says otherwise; one without
 * a text needs an `aria-label`, one under 44 × 44 a `hitSlop` (see `hitSlopFor`). One with `aria-busy` needs an
 * `aria-label` at all times: Android writes the name of a view anew, but never takes it away.
 */
export const AppTouchable = memo(function AppTouchable({
  onPress,
  touchableNeutral,
  noFeedback,
  highlight,
  borderLessRipple,
  hitSlop,
  uniqueId = '',
  generateAutomationId,
  componentType = ComponentType.TOUCHABLE,
  testID,
  ...areaProps
}: AppTouchableProps) {
  const isClosing = use(IsClosing);
  const screen = use(NavigationContext);

  let feedback: PressFeedback;
  if (touchableNeutral) feedback = 'fade';
  else if (noFeedback) feedback = 'none';
  else if (PlatformUtils.isiOS()) feedback = highlight ? 'highlight' : 'fade';
  else feedback = borderLessRipple ? 'borderlessRipple' : 'ripple';

  function press(event: GestureResponderEvent) {
    // A busy phone takes the second tap before it draws the screen that the first has opened, and would open it twice.
    if (onPress && screen?.isFocused() !== false) pressGuarded(onPress, event);
  }

  return (
    <PressArea
      accessible={AccessibilityIds.enableAccessibilityForTouchable}
      accessibilityRole="button"
      {...areaProps}
      feedback={feedback}
      feedbackColor={feedback === 'highlight' ? CurrentTheme.Theme.PALEGREY : CurrentTheme.Theme.INFO}
      hitSlop={feedback === 'none' ? undefined : hitSlop}
      testID={testID || generateAutomationId?.(uniqueId, componentType)}
      onPress={onPress && !isClosing ? press : undefined}
    />
  );
});

/** A handler that throws becomes a crash report instead of ending the app. A developer sees the error itself. */
function pressGuarded(onPress: (event: GestureResponderEvent) => void, event: GestureResponderEvent) {
  if (AppConfig.isDevMode) return onPress(event);
  try {
    onPress(event);
  } catch (error) {
    EventBus.fire('crashlytics:report', { error, type: TovrinErrorTypes.ONPRESS });
  }
}
