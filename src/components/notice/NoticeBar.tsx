import { use, useEffect } from 'react';
import { AccessibilityInfo, Animated } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { useKeyboardFrame } from '@/components/keyboard/useKeyboardFrame';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { Notice } from '@/core/services';
import { readableOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { dismissNotice } from './showNotice';

/** Leaves the tab bar, or the button at the foot of a screen, within reach. */
const FOOTER_CLEARANCE = 64;
const TOP_CLEARANCE = 8;

export type NoticeEdge = 'top' | 'bottom';

interface Props {
  notice: Notice;
  /** Of the screen. */
  edge: NoticeEdge;
  /** 0 away, 1 in place. */
  presence: Animated.Value;
  isLeaving: boolean;
}

export function NoticeBar({ notice, edge, presence, isLeaving }: Props) {
  const { text, color = 'NEUTRALCOLOR', action, clearance = FOOTER_CLEARANCE } = notice;
  const insets = use(SafeAreaInsetsContext);
  const keyboardHeight = useKeyboardFrame()?.height ?? 0;
  const margin =
    edge === 'top'
      ? { marginTop: (insets?.top ?? 0) + TOP_CLEARANCE }
      : { marginBottom: Math.max(insets?.bottom ?? 0, keyboardHeight) + clearance };
  const backgroundColor = CurrentTheme.Theme[color];
  const textColor = { color: readableOn(backgroundColor) };

  // The browser reads out an alert by itself; phones have to be told.
  useEffect(() => AccessibilityInfo.announceForAccessibility(text), [text]);

  function act() {
    // First, so that a notice which the action shows is the one that stays.
    dismissNotice();
    action?.onPress?.();
  }

  return (
    <Animated.View
      role="alert"
      style={[
        styles.bar,
        margin,
        {
          backgroundColor,
          opacity: presence,
          transform: [{ translateY: presence.interpolate({ inputRange: [0, 1], outputRange: [12, 0] }) }],
        },
        !action && styles.untouchable,
      ]}
    >
      <AppText style={[styles.text, textColor]}>{text}</AppText>
      {action && (
        <AppTouchable style={styles.action} onPress={act} disabled={isLeaving}>
          <AppText type={TextType.BOLD} style={[styles.actionText, textColor]}>
            {action.text}
          </AppText>
        </AppTouchable>
      )}
    </Animated.View>
  );
}

const styles = AppStyleSheet.create({
  bar: {
    width: '100%',
    maxWidth: 560,
    minHeight: 48,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignItems: 'center',
    alignContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 8,
    boxShadow: `0 4px 12px ${CurrentTheme.Theme.SHADOW2}`,
  },
  untouchable: { pointerEvents: 'none' },
  // An action that would leave the text less than this goes to a line of its own.
  text: { flexGrow: 1, flexBasis: '65%', padding: 12 },
  action: {
    minWidth: TOUCH_TARGET,
    minHeight: TOUCH_TARGET,
    maxWidth: '100%',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 4,
  },
  actionText: { textAlign: 'center' },
});
