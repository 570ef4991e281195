import { useEffect } from 'react';
import { AccessibilityInfo, Animated } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { addAlphaToColor, readableOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { removeNotice, type ShownNotice } from './showNotice';

interface Props {
  notice: ShownNotice;
  /** 0 away, 1 in place. */
  presence: Animated.Value;
  isLeaving: boolean;
}

export function NoticeBar({ notice, presence, isLeaving }: Props) {
  const { id, text, color = 'NEUTRALCOLOR', action } = notice;
  const backgroundColor = CurrentTheme.Theme[color];
  const textColor = { color: readableOn(backgroundColor) };

  // The browser reads out an alert by itself; phones have to be told.
  useEffect(() => AccessibilityInfo.announceForAccessibility(text), [text]);

  function act() {
    // First, so that a notice which the action shows is the one that stays.
    removeNotice(id);
    action?.onPress?.();
  }

  return (
    <Animated.View
      role="alert"
      style={[
        styles.bar,
        {
          backgroundColor,
          // A header may have the notice's colour.
          borderColor: addAlphaToColor(textColor.color, 0.6),
          opacity: presence,
          transform: [{ translateY: presence.interpolate({ inputRange: [0, 1], outputRange: [-12, 0] }) }],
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
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignItems: 'center',
    alignContent: 'center',
    paddingHorizontal: 3,
    borderWidth: 1,
    borderRadius: 8,
    boxShadow: `0 4px 12px ${CurrentTheme.Theme.SHADOW2}`,
  },
  untouchable: { pointerEvents: 'none' },
  // An action that would leave the text less than this goes to a line of its own.
  text: { flexGrow: 1, flexBasis: '65%', paddingHorizontal: 12, paddingVertical: 8 },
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
