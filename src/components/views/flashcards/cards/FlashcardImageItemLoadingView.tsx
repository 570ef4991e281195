import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { useNativeDriver } from '@/components/motion/viewAnimations';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { ActivityProgress } from '@/components/views/activities/chrome/ActivityProgress';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

const FADE_IN_MS = 350;
const FADE_OUT_MS = 600;

interface Props {
  totalNoOfItemsToLoad: number;
  totalNoOfItemsLoaded: number;
}

/** Covers a card until its pictures are in. Touches go through. */
export function FlashcardImageItemLoadingView({ totalNoOfItemsToLoad, totalNoOfItemsLoaded }: Props) {
  const isLoading = totalNoOfItemsLoaded < totalNoOfItemsToLoad;
  const [opacity] = useState(() => new Animated.Value(0));
  const [isDrawn, setIsDrawn] = useState(isLoading);
  if (isLoading && !isDrawn) setIsDrawn(true);

  useEffect(() => {
    if (!isDrawn) return;
    const fade = Animated.timing(opacity, {
      toValue: isLoading ? 1 : 0,
      duration: isLoading ? FADE_IN_MS : FADE_OUT_MS,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver,
    });
    fade.start(({ finished }) => finished && !isLoading && setIsDrawn(false));
    return () => fade.stop();
  }, [isDrawn, isLoading, opacity]);

  if (!isDrawn) return null;
  return (
    <Animated.View testID="flashcardLoading" style={[styles.mask, { opacity }]}>
      <AppText type={TextType.SEMIBOLD}>{texts().common.fetchingView.loadingInProgress}</AppText>
      <View style={styles.bar}>
        <ActivityProgress
          progressValues={[(100 * totalNoOfItemsLoaded) / totalNoOfItemsToLoad]}
          currentIndex={-1}
          height={8}
          unfilledColor={Theme.GREY}
          style={styles.track}
        />
      </View>
    </Animated.View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  mask: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    backgroundColor: Theme.BACKGROUNDCOLOR,
    pointerEvents: 'none',
  },
  bar: { alignSelf: 'stretch', marginHorizontal: 30 },
  track: { borderWidth: 1, borderColor: Theme.BLACK },
});
