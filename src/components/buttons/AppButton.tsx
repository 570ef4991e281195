import { type ComponentProps, memo } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { AppImage } from '@/components/images/AppImage';
import { AppLoader } from '@/components/motion/AppLoader';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import {
  APP_BUTTON_BORDER_RADIUS,
  APP_BUTTON_HEIGHT,
  APP_BUTTON_HORIZONTAL_PADDING,
  CommonStyles,
  TOUCH_TARGET,
} from '@/components/styles/CommonStyles';
import { AppText, type TextType } from '@/components/text/AppText';
import { AppTouchable, type AppTouchableProps } from '@/components/touch/AppTouchable';
import { ComponentType } from '@/components/touch/automationIds';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { boxEdge, visibleAnywhere } from '@/theme/colors';
import { contrastRatio } from '@/theme/contrast';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { buttonColors, type ButtonType, ButtonTypes } from './buttonColors';

export { ButtonTypes };

export interface AppButtonProps extends Omit<AppTouchableProps, 'style' | 'children'> {
  title?: string | number;
  type?: ButtonType;
  /** A box on both platforms, which can hold an icon or a spinner. Without it iOS shows the title alone. */
  buttonNeutral?: boolean;
  textType?: TextType;
  textUppercase?: boolean;
  numberOfLines?: number;
  maxFontSizeMultiplier?: number;
  /** The box. */
  containerStyle?: StyleProp<ViewStyle>;
  /** The button's place among its neighbours, with or without a box. */
  touchableStyle?: StyleProp<ViewStyle>;
  /** Only in the neutral form can it change the title's colour. */
  textStyle?: StyleProp<TextStyle>;
  /** A picture, or with `fontIcon` the name of a glyph. */
  image?: ComponentProps<typeof AppImage>['source'];
  imageStyle?: StyleProp<ImageStyle>;
  fontIcon?: boolean;
  size?: number;
  tintColor?: string;
  isRightSidedIcon?: boolean;
  directionSense?: boolean;
  /** In place of the icon, or of the title where there is no icon. The button takes no presses meanwhile. */
  showSpinner?: boolean;
  spinnerColor?: string;
}

export const AppButton = memo(function AppButton({
  title,
  type = ButtonTypes.DEFAULT,
  buttonNeutral = false,
  textType,
  textUppercase,
  numberOfLines = 1,
  maxFontSizeMultiplier,
  containerStyle,
  touchableStyle,
  textStyle,
  image,
  imageStyle,
  fontIcon,
  size = 16,
  tintColor = Theme.BLACK,
  isRightSidedIcon,
  directionSense,
  showSpinner,
  spinnerColor,
  ...touchableProps
}: AppButtonProps) {
  const { disabled } = touchableProps;
  const colors = buttonColors(disabled ? 'disabled' : type);
  const hasBox = buttonNeutral || !PlatformUtils.isiOS();
  const icon = buttonNeutral && image;
  const isBusy = buttonNeutral && showSpinner;
  const isSpinnerAlone = isBusy && !icon;
  const titleColor = { color: hasBox ? colors.title : visibleAnywhere(colors.box) };
  const given = StyleSheet.flatten([touchableStyle, containerStyle]);
  const height = given.height ?? given.minHeight;

  const boxStyle = [
    styles.box,
    { backgroundColor: colors.box },
    // The box grows with a large font, unless the caller has fixed its height.
    given.height === undefined && styles.usualHeight,
    !disabled && given.backgroundColor !== Theme.TRANSPARENT && styles.raised,
    boxEdge(String(given.backgroundColor ?? colors.box)),
    isRightSidedIcon && CommonStyles.flexRowReverse,
    isSpinnerAlone && styles.spinnerBox,
    touchableStyle,
    containerStyle,
  ];

  return (
    <AppTouchable
      highlight={buttonNeutral}
      hitSlop={typeof height === 'number' ? hitSlopFor(TOUCH_TARGET, height) : usualHitSlop}
      aria-label={textUppercase ? title?.toString().toUpperCase() : title?.toString()}
      aria-busy={isBusy}
      {...touchableProps}
      // Not `disabled`, which would lose the focus and let the press through to a card behind.
      {...(showSpinner && { onPress: undefined, onLongPress: undefined })}
      componentType={ComponentType.BUTTON}
      style={hasBox ? boxStyle : [styles.titleAlone, touchableStyle]}
    >
      {isBusy ? (
        <AppLoader
          size="small"
          color={spinnerColor ?? spinnerColorOn(String(given.backgroundColor ?? colors.box))}
          style={styles.spinner}
        />
      ) : icon ? (
        <AppImage
          renderOnlyIcon
          source={icon}
          fontIcon={fontIcon}
          size={size}
          tintColor={tintColor}
          directionSense={directionSense}
          pictureStyles={[!fontIcon && styles.picture, imageStyle]}
        />
      ) : null}
      {!isSpinnerAlone && title !== undefined && (
        <AppText
          type={textType}
          uppercase={textUppercase}
          numberOfLines={numberOfLines}
          maxFontSizeMultiplier={maxFontSizeMultiplier}
          style={
            buttonNeutral ? [styles.title, titleColor, textStyle] : [styles.title, textStyle, titleColor]
          }
        >
          {title}
        </AppText>
      )}
    </AppTouchable>
  );
});

const { Theme } = CurrentTheme;
const usualHitSlop = hitSlopFor(TOUCH_TARGET, APP_BUTTON_HEIGHT);

/** The accent colour, unless the spinner would vanish in the box: in many editions it is near the brand's. */
const spinnerColorOn = (box: string) =>
  contrastRatio(box, Theme.ACCENTCOLOR) < 3 && contrastRatio(box, Theme.WHITE) > 2
    ? Theme.WHITE
    : Theme.ACCENTCOLOR;

const styles = AppStyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: APP_BUTTON_HORIZONTAL_PADDING,
    borderRadius: APP_BUTTON_BORDER_RADIUS,
  },
  usualHeight: { minHeight: APP_BUTTON_HEIGHT, paddingVertical: 4 },
  raised: { boxShadow: `0 1px 3px ${Theme.SHADOW2}` },
  spinnerBox: { minWidth: 100 },
  titleAlone: { minHeight: APP_BUTTON_HEIGHT, minWidth: TOUCH_TARGET, padding: 8, justifyContent: 'center' },
  title: { flexShrink: 1, textAlign: 'center' },
  picture: { width: 32, height: 32, tintColor: Theme.WHITE },
  spinner: { flexGrow: 0, flexShrink: 0, flexBasis: 'auto', backgroundColor: Theme.TRANSPARENT },
});
