import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Glyph } from '@/components/images/Glyph';
import { SvgImage } from '@/components/images/SvgImage';
import { ProgressIndicator } from '@/components/progress/ProgressIndicator';
import { useOrientationHelper } from '@/components/screen/OrientationHelper';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { HEADER_FONT_SCALE } from '@/navigation/headers/HeaderButton';
import { useScreenReader } from '@/platform/device/useScreenReader';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { headerTitle } from './headerTitle';
import { SlidingBar } from './SlidingBar';

/** Below the top safe-area inset. */
export const HEADER_HEIGHT = 47;

export interface ActivityHeaderProps {
  activityName: string;
  show?: boolean;
  onBack?: () => void;
  canShowProgress?: boolean;
  /** In per cent. */
  progress?: number;
  canShowTranslate?: boolean;
  onTranslate?: () => void;
  canShowFullScreen?: boolean;
  onMaximize?: () => void;
  canShowOptions?: boolean;
  onOptions?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The bar over the top of a player. */
export function ActivityHeader({
  activityName,
  show = false,
  progress = 0,
  containerStyle,
  ...buttons
}: ActivityHeaderProps) {
  const { top, left, right } = useSafeAreaInsets();
  const { isPortrait } = useOrientationHelper();
  // Whoever listens to the screen can't scroll it back into view, and it is their way out.
  const staysShown = useScreenReader();
  const { common, activity } = texts();
  const height = top + HEADER_HEIGHT;
  const isProgressAlone = !buttons.canShowTranslate && !buttons.canShowFullScreen && !buttons.canShowOptions;

  return (
    <SlidingBar
      show={show || staysShown}
      hiddenAt={-Math.max(100, height + SHADOW_REACH)}
      testID="activityHeader"
      style={[
        styles.bar,
        { height, paddingTop: top, paddingHorizontal: Math.max(left, right) },
        containerStyle,
      ]}
    >
      <BarButton label={common.backText} onPress={buttons.onBack}>
        <Glyph name={AppImages.backSVG} color={tint} directionSense />
      </BarButton>
      <AppText
        role="heading"
        aria-label={activityName}
        type={TextType.SEMIBOLD}
        numberOfLines={1}
        maxFontSizeMultiplier={HEADER_FONT_SCALE}
        style={styles.title}
      >
        {headerTitle(activityName, isPortrait)}
      </AppText>
      <View style={styles.end}>
        {buttons.canShowProgress && (
          <View style={[styles.button, isProgressAlone && styles.alone]}>
            <ProgressIndicator progress={progress} />
          </View>
        )}
        {buttons.canShowTranslate && (
          <BarButton label={activity.contentLanguage} onPress={buttons.onTranslate}>
            <SvgImage source={IllustrationNames.translateView} fill={tint} />
          </BarButton>
        )}
        {buttons.canShowFullScreen && (
          <BarButton label={activity.fullScreen} onPress={buttons.onMaximize}>
            <Glyph name={AppImages.maximiseScreen} size={20} color={tint} />
          </BarButton>
        )}
        {buttons.canShowOptions && (
          <BarButton label={common.moreOptionsText} onPress={buttons.onOptions}>
            <Glyph name={AppImages.optionsSVG} color={tint} />
          </BarButton>
        )}
      </View>
    </SlidingBar>
  );
}

function BarButton({
  label,
  onPress,
  children,
}: {
  label: string;
  onPress?: () => void;
  children: ReactNode;
}) {
  return (
    <AppTouchable borderLessRipple aria-label={label} style={styles.button} onPress={() => onPress?.()}>
      {children}
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;
const tint = Theme.TEXTCOLORFIVE;
const SHADOW_REACH = 10;

const styles = AppStyleSheet.create({
  bar: {
    ...CommonStyles.shadowView,
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    zIndex: 2,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: Theme.WHITE,
  },
  title: { flex: 1, textAlign: 'center', color: tint },
  // As wide as the back button even when empty, which keeps the title in the middle.
  end: { flexDirection: 'row', minWidth: TOUCH_TARGET },
  button: { width: TOUCH_TARGET, height: HEADER_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  alone: { marginEnd: 10 },
});
