/*
 * Draws a spinner that fills the room its parent gives it, with an optional line of text below.
 * The spinner sits in an `AppView`, which pulses once over half a second or, with `animate` off,
 * leaves it bare. The usual colours are worked out once, when the module loads.
 */
import { memo } from 'react';
import { ActivityIndicator, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { visibleAnywhere } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AppView } from './AppView';

export const IndicatorSize = { LARGE: 'large', SMALL: 'small' } as const;

interface Props {
  /** Pulses once when it appears. */
  animate?: boolean;
  color?: string;
  size?: (typeof IndicatorSize)[keyof typeof IndicatorSize];
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /**
   * Serves twice: drawn under the spinner and given to it as its label. When it is left out or
   * empty, nothing is drawn and the label falls back to the common loading text.
   */
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  /**
   * A string is taken for a name and looked up in `TextType`.
   */
  textType?: TextType | keyof typeof TextType;
}

/** A spinner in the middle of all the room there is. Lists and widgets show a skeleton instead. */
export const AppLoader = memo(function AppLoader({
  animate = true,
  color = usualColor,
  size = IndicatorSize.LARGE,
  style,
  testID,
  text,
  textStyle,
  textType,
}: Props) {
  return (
    <View style={[styles.loader, style]} testID={testID}>
      <AppView animate={animate} animation="pulse" duration={500} easing="ease-in-out">
        <ActivityIndicator
          accessible
          role="progressbar"
          aria-label={text || texts().common.fetchingView.loadingText}
          color={color}
          size={size}
        />
      </AppView>
      {text ? (
        <AppText
          type={typeof textType === 'string' ? TextType[textType] : textType}
          style={[styles.text, textStyle]}
        >
          {text}
        </AppText>
      ) : null}
    </View>
  );
});

/**
 * It can stand below the component that has it as a default, because parameter defaults are
 * evaluated at drawing, when this already has its value.
 */
const usualColor = visibleAnywhere(CurrentTheme.Theme.ACCENTCOLOR);

const styles = AppStyleSheet.create({
  loader: {
    // Not `flex: 1`, which on phones would win over a caller's `flexGrow: 0`.
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CurrentTheme.Theme.BACKGROUNDCOLOR,
  },
  text: { margin: 10, textAlign: 'center', color: usualColor },
});
