import { memo, type ReactNode, useMemo } from 'react';
import { Animated, View } from 'react-native';

import { CarouselConstants } from '@/components/carousel/CarouselConstants';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { inert } from '@/platform/focus/inert';
import { snapPoint } from '@/platform/touch/snapping';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { cardFrame, type CarouselLayout, ROOM_ABOVE_CARD } from './carouselGeometry';

const { ACTIVE_CARD_SCALE, NORMAL_SCALE, TOP_OFFSET_FOR_TIMER } = CarouselConstants;

interface Props extends CarouselLayout {
  index: number;
  isCurrent: boolean;
  /** Left out for a card far from view: hundreds of them must not be worked out for every frame. */
  scrollY?: Animated.Value;
  isTopOffsetForTimerApplicable: boolean;
  children?: ReactNode;
}

/** The frame of one card, which widens as it comes into view. Only the current one can be reached. */
export const CarouselCard = memo(function CarouselCard({
  index,
  isCurrent,
  scrollY,
  isTopOffsetForTimerApplicable,
  children,
  ...layout
}: Props) {
  const { pitch, headerOffset } = layout;
  const scaleX = useMemo(
    () =>
      scrollY?.interpolate({
        inputRange: [(index - 1) * pitch, index * pitch, (index + 1) * pitch],
        outputRange: [NORMAL_SCALE, ACTIVE_CARD_SCALE, NORMAL_SCALE],
        extrapolate: 'clamp',
      }),
    [scrollY, index, pitch],
  );
  const frame = [
    styles.card,
    cardFrame(index, layout),
    snapPoint(ROOM_ABOVE_CARD + (index === 0 ? headerOffset : 0)),
  ];

  if (!scaleX) return <View style={[frame, styles.far]} />;
  return (
    <Animated.View style={[frame, { transform: [{ scaleX }] }]} {...inert(!isCurrent)}>
      <View style={[styles.content, isTopOffsetForTimerApplicable && index > 0 && styles.belowTimer]}>
        {children}
      </View>
    </Animated.View>
  );
});

const styles = AppStyleSheet.create({
  card: { ...CommonStyles.shadowView, borderRadius: 5, backgroundColor: CurrentTheme.Theme.WHITE },
  far: { transform: [{ scaleX: NORMAL_SCALE }] },
  content: { flex: 1, borderRadius: 5, overflow: 'hidden' },
  belowTimer: { paddingTop: TOP_OFFSET_FOR_TIMER },
});
