import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, commonHeaderTintColor } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { HEADER_FONT_SCALE, HeaderBackButton, HeaderToneContext } from '@/navigation/headers/HeaderButton';
import { CurrentTheme } from '@/theme/CurrentTheme';

export const HEADER_HEIGHT = 54;
/** Scrolled this far, the bar has its whole colour. */
export const FILLED_AT = 100;

interface Props {
  title: string;
  scrollOffset: Animated.Value;
  /** The bar has its colour: the buttons need no discs, and it names the module. */
  isFilled: boolean;
  isOverPicture: boolean;
  onBackPress: () => void;
  /** The buttons at its end. */
  children: ReactNode;
}

/** Lies over the module's picture, and takes on the brand's colour as the page scrolls beneath it. */
export function ActivityContainerHeader({
  title,
  scrollOffset,
  isFilled,
  isOverPicture,
  onBackPress,
  children,
}: Props) {
  const fadingInFrom = (offset: number) => ({
    opacity: scrollOffset.interpolate({
      inputRange: [offset, FILLED_AT],
      outputRange: [0, 1],
      extrapolate: 'clamp',
    }),
  });
  const toneAtRest = isOverPicture ? 'clear' : 'light';

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={[styles.header, !isFilled && styles.passesTouches]}>
      {isOverPicture && (
        <LinearGradient colors={[Theme.DASHBOARD_GRADIENT, Theme.TRANSPARENT]} style={styles.shade} />
      )}
      <Animated.View style={[styles.ground, CommonStyles.headerStyle, fadingInFrom(0)]} />
      <HeaderToneContext value={isFilled ? 'brand' : toneAtRest}>
        <View style={[styles.row, styles.passesTouches]}>
          <HeaderBackButton onPress={onBackPress} />
          <Animated.View aria-hidden style={[styles.middle, fadingInFrom(FILLED_AT - 10)]}>
            {isFilled && (
              <AppText
                type={TextType.BOLD}
                numberOfLines={1}
                maxFontSizeMultiplier={HEADER_FONT_SCALE}
                style={styles.title}
              >
                {title}
              </AppText>
            )}
          </Animated.View>
          {children}
        </View>
      </HeaderToneContext>
    </SafeAreaView>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  header: { position: 'absolute', top: 0, start: 0, end: 0, zIndex: 1 },
  passesTouches: { pointerEvents: 'box-none' },
  shade: { position: 'absolute', top: 0, start: 0, end: 0, height: 30, pointerEvents: 'none' },
  ground: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  row: { height: HEADER_HEIGHT, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
  middle: { flex: 1, paddingHorizontal: 8, pointerEvents: 'none' },
  title: { color: commonHeaderTintColor },
});
