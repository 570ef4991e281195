import { memo, type ReactNode } from 'react';

import { Glyph } from '@/components/images/Glyph';
import { SvgImage } from '@/components/images/SvgImage';
import { AppView } from '@/components/motion/AppView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import type { DeclaredPieces } from '@/navigation/slots';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

/** The pill to which a live session shrinks. */
export const LiveSessionFloatingControls = memo(function LiveSessionFloatingControls({
  shouldDisplayCaptionsIcon,
  isCaptionsOn,
  showMicIcon,
  isMicMuted,
  shouldPondrelAnimate,
  captionsIconOnPress,
  micOnPress,
  pondrelIconOnPress,
}: DeclaredPieces['LiveSessionFloatingControls']) {
  const { liveClass, terms } = texts();
  return (
    // An animation begins with its view.
    <AppView
      key={String(shouldPondrelAnimate)}
      animate
      animation={shouldPondrelAnimate ? 'pulse' : undefined}
      iterationCount="infinite"
      easing="ease-in-out"
      style={styles.pill}
      testID="live-session-pill"
    >
      {shouldDisplayCaptionsIcon && (
        <PillButton label={liveClass.captionsText} isOn={isCaptionsOn} onPress={captionsIconOnPress}>
          <SvgImage
            source={isCaptionsOn ? IllustrationNames.enabledCc : IllustrationNames.disabledCc}
            width={28}
            height={24}
          />
        </PillButton>
      )}
      {showMicIcon && (
        <PillButton label={liveClass.microphoneText} isOn={!isMicMuted} onPress={micOnPress}>
          {/* What a press does, not what is. */}
          <Glyph
            name={isMicMuted ? AppImages.micSVG : AppImages.minMuteSVG}
            size={25}
            color={brandOn(CurrentTheme.Theme.WHITE)}
          />
        </PillButton>
      )}
      <PillButton label={terms.liveModule} onPress={pondrelIconOnPress}>
        <SvgImage
          source={IllustrationNames.PondrelIcon}
          width={40}
          height={40}
          containerStyle={styles.sessionIcon}
        />
      </PillButton>
    </AppView>
  );
});

interface PillButtonProps {
  label: string;
  /** Makes it a switch. */
  isOn?: boolean;
  onPress: () => void;
  children: ReactNode;
}

const PillButton = ({ label, isOn, onPress, children }: PillButtonProps) => (
  <AppTouchable
    touchableNeutral
    aria-label={label}
    {...(isOn !== undefined && { role: 'switch', 'aria-checked': isOn })}
    hitSlop={REACH}
    style={styles.button}
    onPress={() => onPress()}
  >
    {children}
  </AppTouchable>
);

const PILL_HEIGHT = 40;
const REACH = { top: (TOUCH_TARGET - PILL_HEIGHT) / 2, bottom: (TOUCH_TARGET - PILL_HEIGHT) / 2 };

const styles = AppStyleSheet.create({
  pill: {
    flexDirection: 'row',
    height: PILL_HEIGHT,
    borderRadius: 10,
    backgroundColor: CurrentTheme.Theme.WHITE,
    ...CommonStyles.shadowView,
  },
  // The drawing stands in the upper left of its canvas.
  sessionIcon: { transform: [{ translateX: 3.5 }, { translateY: 7.5 }] },
  button: { width: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
});
