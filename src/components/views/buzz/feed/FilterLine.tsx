import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

import { useNativeDriver } from '@/components/motion/viewAnimations';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { FeedFilter } from './feedFilter';

export const FILTER_LINE_HEIGHT = TOUCH_TARGET;

interface Props {
  filter: FeedFilter;
  slide: Animated.Value;
  onClear: () => void;
}

/** Over the top of the posts: the skills or teams that they are narrowed to. */
export function FilterLine({ filter: { name, isFromTag }, slide, onClear }: Props) {
  if (!name.trim()) return null;
  const { common, buzz } = texts();
  const text = isFromTag ? common.filteredFor : common.resultsForFilter;
  const translateY = slide.interpolate({ inputRange: [0, 1], outputRange: [0, -100] });

  return (
    <Animated.View style={[styles.line, { transform: [{ translateY }] }]}>
      <AppText type={TextType.SSEMIBOLD} numberOfLines={1} style={styles.text}>
        {stringTemplateParser(text, { filterName: name })}
      </AppText>
      {isFromTag && (
        <AppTouchable touchableNeutral style={styles.clear} onPress={onClear}>
          <AppText type={TextType.SBOLD} style={styles.clearText}>
            {buzz.clearFilterText}
          </AppText>
        </AppTouchable>
      )}
    </Animated.View>
  );
}

const TOP = 60;

/** The line leaves as the posts move on, and comes back as soon as they are scrolled back. */
export function useFilterLine(name: string) {
  const [slide] = useState(() => new Animated.Value(0));
  const last = useRef({ offset: 0, isAway: false });
  useEffect(() => {
    slide.setValue(0);
    last.current = { offset: 0, isAway: false };
  }, [name, slide]);

  const onScroll = useLatestCallback(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const offset = nativeEvent.contentOffset.y;
    const { offset: lastOffset, isAway: wasAway } = last.current;
    const isAway = offset > TOP && (offset === lastOffset ? wasAway : offset > lastOffset);
    last.current = { offset, isAway };
    if (isAway === wasAway) return;
    const easing = Easing.inOut(Easing.ease);
    Animated.timing(slide, { toValue: isAway ? 1 : 0, duration: 200, easing, useNativeDriver }).start();
  });

  return { slide, onScroll };
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  line: {
    ...CommonStyles.readingColumn,
    position: 'absolute',
    top: 0,
    minHeight: FILTER_LINE_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    backgroundColor: Theme.BACKGROUNDCOLOR,
  },
  text: { flex: 1, color: Theme.TEXTCOLORFIVE },
  clear: { minHeight: TOUCH_TARGET, justifyContent: 'center' },
  clearText: { color: visibleOn(Theme.BACKGROUNDCOLOR, Theme.ALERT) },
});
