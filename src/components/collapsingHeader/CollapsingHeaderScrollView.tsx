import { type ReactNode, useMemo, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Picture, type PictureSource } from '@/components/images/Picture';
import { AppStatusBar, BarStyle } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { HeaderScrollContext } from './HeaderScroll';
import { HeaderScroller } from './HeaderScroller';
import { HeaderWords, type HeaderWordsProps, ROW_HEIGHT, TAG_ROOM } from './HeaderWords';

const EXPANDED_HEIGHT = 200;
const COLLAPSED_HEIGHT = 70;

interface Props extends HeaderWordsProps {
  image?: string | null;
  placeHolderSource?: PictureSource;
  overlayColor?: string;
  /** At the two ends of the row that never moves. */
  headerLeft?: ReactNode;
  headerRight?: ReactNode;
  /** Hangs under the picture and stays in view: a row of tabs. */
  belowHeader?: ReactNode;
  /** The content brings its own `HeaderScroller`, as a list does, or is a `BelowCollapsedHeader`. */
  hasOwnScroller?: boolean;
  showsVerticalScrollIndicator?: boolean;
  children: ReactNode;
}

/** A page under a picture that runs beneath the status bar, and shrinks to a bar as the page scrolls. */
export function CollapsingHeaderScrollView({
  image,
  placeHolderSource = AppImages.placeholderImage,
  overlayColor = Theme.BLACK,
  headerLeft,
  headerRight,
  belowHeader,
  hasOwnScroller,
  showsVerticalScrollIndicator = false,
  children,
  ...words
}: Props) {
  const [offset] = useState(() => new Animated.Value(0));
  const [belowHeight, setBelowHeight] = useState(0);
  const tagRoom = words.categoryNameChild ? TAG_ROOM : 0;
  // Under a tall status bar the whole header grows, so that the row keeps its height.
  const rowBottom = Math.max(COLLAPSED_HEIGHT, useSafeAreaInsets().top + ROW_HEIGHT);
  const collapsedHeight = rowBottom + tagRoom;
  const distance = EXPANDED_HEIGHT - COLLAPSED_HEIGHT - tagRoom;
  const pictureHeight = collapsedHeight + distance;
  const height = pictureHeight + belowHeight;

  const scroll = useMemo(() => ({ offset, height, distance }), [offset, height, distance]);
  const translateY = offset.interpolate({
    inputRange: [0, distance],
    outputRange: [0, -distance],
    extrapolate: 'clamp',
  });

  return (
    <HeaderScrollContext value={scroll}>
      <View testID="collapsing-header-clipped" style={styles.page}>
        <AppStatusBar translucent barStyle={BarStyle.LIGHT} />
        <View style={[styles.row, { height: collapsedHeight, paddingTop: rowBottom - ROW_HEIGHT }]}>
          <View style={styles.end}>{headerLeft}</View>
          <View style={styles.end}>{headerRight}</View>
        </View>
        <HeaderWords {...words} top={rowBottom - ROW_HEIGHT} hasWideEnd={!!headerRight} />
        <Animated.View style={[styles.panel, { transform: [{ translateY }] }]}>
          <View style={[styles.picture, { height: pictureHeight }]}>
            <Picture
              source={image || placeHolderSource}
              resizeMode="cover"
              blurRadius={tagRoom ? 0 : 5}
              style={StyleSheet.absoluteFill}
            />
            <View style={[styles.overlay, { backgroundColor: overlayColor }]} />
          </View>
          <View
            style={CommonStyles.bgColor}
            onLayout={({ nativeEvent }) => setBelowHeight(nativeEvent.layout.height)}
          >
            {belowHeader}
          </View>
        </Animated.View>
        {hasOwnScroller ? (
          children
        ) : (
          <HeaderScroller showsVerticalScrollIndicator={showsVerticalScrollIndicator}>
            {children}
          </HeaderScroller>
        )}
      </View>
    </HeaderScrollContext>
  );
}

const { Theme } = CurrentTheme;
const across = { position: 'absolute', top: 0, start: 0, end: 0 } as const;

const styles = AppStyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Theme.BACKGROUNDCOLOR },
  // A drag on the picture scrolls the page. The row keeps taps from what has scrolled beneath it.
  row: { ...across, zIndex: 2, flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 8 },
  end: { height: ROW_HEIGHT, justifyContent: 'center' },
  panel: { ...across, zIndex: 1, pointerEvents: 'box-none' },
  picture: { ...CommonStyles.shadowView, backgroundColor: Theme.WHITE, pointerEvents: 'none' },
  overlay: { ...StyleSheet.absoluteFill, opacity: 0.6 },
});
