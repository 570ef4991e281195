import { type ReactNode, useLayoutEffect, useState } from 'react';
import { Animated, View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { isRTL } from '@/platform/direction/direction';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { useHeaderScroll } from './HeaderScroll';

/** Of the row that holds the buttons and, once the header has collapsed, the title. */
export const ROW_HEIGHT = 56;
export const TAG_ROOM = 30;

export interface HeaderWordsProps {
  title: string;
  description?: string;
  /** Under the description. It is the first to fade. */
  extraButton?: ReactNode;
  /** A tag under the title, which then stands at the start, over a sharp picture. */
  categoryNameChild?: ReactNode;
}

interface Props extends HeaderWordsProps {
  /** Of the row. */
  top: number;
  hasWideEnd: boolean;
}

/** What stands on the picture. The title glides into the row, and the rest fades away. */
export function HeaderWords({ title, description, extraButton, categoryNameChild, top, hasWideEnd }: Props) {
  const { offset, distance } = useHeaderScroll();
  const hasFaded = useIsBeyond(offset, distance / 3);
  const between = (inputRange: number[], outputRange: number[]) =>
    offset.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
  const glide = (from: number, to: number) => between([0, distance], [from, to]);

  const hasTag = !!categoryNameChild;
  const drop = hasTag ? 70 : 32;
  const sideways = hasTag ? PAST_BUTTON * (isRTL() ? -1 : 1) : 0;
  const titleMotion = { transform: [{ translateY: glide(drop, 0) }, { translateX: glide(0, sideways) }] };
  const rising = { transform: [{ translateY: glide(0, -drop) }] };

  return (
    <View style={[styles.words, { top }]}>
      <Animated.View
        style={[styles.title, hasTag ? styles.atStart : hasWideEnd && styles.narrow, titleMotion]}
      >
        <AppText
          role="heading"
          type={TextType.MBOLD}
          numberOfLines={2}
          maxFontSizeMultiplier={FONT_SCALE}
          style={hasTag ? styles.white : styles.centred}
        >
          {title}
        </AppText>
        {categoryNameChild}
      </Animated.View>
      <Animated.View style={[styles.details, { marginTop: drop - 8 }, rising]}>
        <Animated.View style={[styles.description, { opacity: between([distance / 2, distance], [1, 0]) }]}>
          <AppText
            type={TextType.SNORMAL}
            numberOfLines={3}
            maxFontSizeMultiplier={FONT_SCALE}
            style={styles.centred}
          >
            {description}
          </AppText>
        </Animated.View>
        {!hasFaded && (
          <Animated.View style={{ opacity: between([0, distance / 3], [1, 0]) }}>{extraButton}</Animated.View>
        )}
      </Animated.View>
    </View>
  );
}

/** A button that has faded must not take the taps that are meant for something else. */
function useIsBeyond(offset: Animated.Value, limit: number) {
  const [isBeyond, setIsBeyond] = useState(false);
  useLayoutEffect(() => {
    const listener = offset.addListener(({ value }) => setIsBeyond(value >= limit));
    return () => offset.removeListener(listener);
  }, [offset, limit]);
  return isBeyond;
}

const PAST_BUTTON = 40;
/** The header's height is fixed. */
const FONT_SCALE = 1.1;
const white = { color: CurrentTheme.Theme.WHITE };

const styles = AppStyleSheet.create({
  words: { position: 'absolute', start: 0, end: 0, zIndex: 3, pointerEvents: 'box-none' },
  title: { minHeight: ROW_HEIGHT, justifyContent: 'center', marginHorizontal: 56, pointerEvents: 'none' },
  narrow: { marginHorizontal: 72 },
  atStart: {
    minHeight: ROW_HEIGHT + TAG_ROOM,
    alignItems: 'flex-start',
    gap: 4,
    marginStart: 16,
    marginEnd: 96,
  },
  details: { alignItems: 'center', paddingHorizontal: 24, pointerEvents: 'box-none' },
  description: { pointerEvents: 'none' },
  white,
  centred: { ...white, textAlign: 'center' },
});
