/*
 * Draws a fixed-size button whose pill holds the chosen text and a down arrow, and hands each
 * press to its owner, which keeps the choice and opens the picker. The same content goes into
 * either a gradient or a plain view, so the two looks differ only in what is painted behind the
 * text. The colours, the size and the styles are worked out once, when the module loads, and
 * shared by all buttons.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { AppImages } from '@/theme/AppImages';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  /** The current choice. */
  text: string;
  onPress: () => void;
  canRenderGradient?: boolean;
  canUppercaseText?: boolean;
  arrowColor?: string;
  /** The button's size and place. */
  containerStyle?: StyleProp<ViewStyle>;
  /** The pill. */
  innerContainerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** Shows what a picker has chosen, and opens the picker. */
export const DropDownSelectorButton = memo(function DropDownSelectorButton({
  text,
  onPress,
  canRenderGradient = true,
  canUppercaseText = true,
  arrowColor = onBrand,
  containerStyle,
  innerContainerStyle,
  textStyle,
  testID,
}: Props) {
  // Later styles win, so `innerContainerStyle` can replace the brand background. With the gradient
  // on, that background is painted beneath it, so a pill with its own colour also needs
  // `canRenderGradient={false}`.
  const pillStyle = [styles.pill, innerContainerStyle];
  const content = (
    <>
      <AppText
        type={TextType.XSNORMAL}
        uppercase={canUppercaseText}
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        style={[styles.text, textStyle]}
      >
        {text}
      </AppText>
      <Glyph name={AppImages.downArrowSVG} size={18} color={arrowColor} />
    </>
  );

  return (
    <AppTouchable
      touchableNeutral
      testID={testID}
      hitSlop={hitSlop}
      style={[styles.button, containerStyle]}
      onPress={onPress}
    >
      {canRenderGradient ? (
        <LinearGradient {...gradient} style={pillStyle}>
          {content}
        </LinearGradient>
      ) : (
        <View style={pillStyle}>{content}</View>
      )}
    </AppTouchable>
  );
});

const { Theme } = CurrentTheme;
/**
 * Also the default of `arrowColor`. The component may name it before this line because defaults
 * are read when it renders, after the module has loaded.
 */
const onBrand = whiteIfVisibleOn(Theme.PRIMARYCOLOR);
/**
 * Used for both the style and the touch area. A `containerStyle` with another size changes only
 * the style; `hitSlop` still counts on 110 by 37.
 */
const size = { width: 110, height: 37 };
const hitSlop = hitSlopFor(size.width, size.height);

const gradient = {
  colors: [Theme.METRICS_REPORT_GRADIENT_COLOR_2, Theme.METRICS_REPORT_GRADIENT_COLOR_1],
  start: { x: 0, y: 0 },
  end: { x: 1, y: 0 },
} as const;

/**
 * The text takes what the arrow leaves: at a width of 110, that is 110 - 2 * 10 padding - 5 gap -
 * 18 arrow = 77 points at most, then it is cut off.
 */
const styles = AppStyleSheet.create({
  button: { ...size, marginTop: 20 },
  pill: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 10,
    borderRadius: 20,
    backgroundColor: Theme.PRIMARYCOLOR,
  },
  text: { flex: 1, textAlign: 'center', color: onBrand },
});
