import { type ReactNode, useState } from 'react';
import { type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppStatusBar, BarStyle } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, commonHeaderTintColor } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { HEADER_FONT_SCALE, HeaderButton, HeaderToneContext, type HeaderTone } from './headers/HeaderButton';

export { HeaderButton };

/** One height for every header, so that the bar doesn't jump between screens. */
export const HEADER_HEIGHT = 44;

/** A short word with air at both sides. */
const LEAST_CENTRED_ROOM = 96;

const TITLE_TYPES = { normal: TextType.BOLD, large: TextType.LBOLD, extraLarge: TextType.XLBOLD };

export interface ScreenHeaderProps {
  title?: string;
  titleSize?: keyof typeof TITLE_TYPES;
  align?: 'start' | 'center';
  tone?: HeaderTone;
  /** `HeaderButton`s. */
  start?: ReactNode;
  end?: ReactNode;
  /** Stands between the buttons: after the title, or in its place. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export function ScreenHeader(props: ScreenHeaderProps) {
  const { title, titleSize = 'large', align = 'center', tone = 'brand', start, end, children, style } = props;
  const insets = useSafeAreaInsets();
  const sides = Math.max(insets.left, insets.right) + 4;

  // A centred title is centred on the screen, however many buttons each side has, for as long as it fits.
  const [startWidth, setStartWidth] = useState(0);
  const [endWidth, setEndWidth] = useState(0);
  // Where the buttons at the end reach the middle, it would lean on them: it follows the first button instead.
  const centredRoom = useWindowDimensions().width - 2 * (sides + endWidth);
  const isCentred = align === 'center' && centredRoom >= LEAST_CENTRED_ROOM;
  const counterweight = (width: number) =>
    isCentred && width > 0 && <View style={[styles.weight, { width }]} />;

  return (
    <HeaderToneContext value={tone}>
      <View style={[tones[tone], { paddingTop: insets.top, paddingHorizontal: sides }, style]}>
        {tone === 'light' ? (
          <AppStatusBar barStyle={BarStyle.DARK} androidBgColor={Theme.BACKGROUNDCOLOR} />
        ) : (
          <AppStatusBar />
        )}
        <View style={styles.row}>
          <View style={styles.side} onLayout={({ nativeEvent }) => setStartWidth(nativeEvent.layout.width)}>
            {start}
          </View>
          <View style={[styles.middle, isCentred && styles.centred]}>
            {counterweight(endWidth - startWidth)}
            {!!title && (
              <AppText
                type={TITLE_TYPES[titleSize]}
                role="heading"
                numberOfLines={1}
                maxFontSizeMultiplier={HEADER_FONT_SCALE}
                style={styles.title}
              >
                {title}
              </AppText>
            )}
            {children}
            {counterweight(startWidth - endWidth)}
          </View>
          <View style={styles.side} onLayout={({ nativeEvent }) => setEndWidth(nativeEvent.layout.width)}>
            {end}
          </View>
        </View>
      </View>
    </HeaderToneContext>
  );
}

const { Theme } = CurrentTheme;

const tones = AppStyleSheet.create({
  brand: CommonStyles.headerStyle,
  light: CommonStyles.bgColor,
  clear: { pointerEvents: 'box-none' },
});

const styles = AppStyleSheet.create({
  row: { height: HEADER_HEIGHT, flexDirection: 'row', alignItems: 'center', pointerEvents: 'box-none' },
  // Without a button, the title keeps the page's margin.
  side: { minWidth: 8, flexDirection: 'row', alignItems: 'center' },
  middle: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 4 },
  centred: { justifyContent: 'center' },
  weight: { flexShrink: 10_000 },
  // The spacing narrows the box by more than the last letter can spare.
  title: { flexShrink: 1, paddingEnd: 2, color: commonHeaderTintColor, letterSpacing: -0.4 },
});
