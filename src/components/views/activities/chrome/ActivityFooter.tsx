import type { StyleProp, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppButton } from '@/components/buttons/AppButton';
import { CarouselConstants } from '@/components/carousel/CarouselConstants';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, READING_WIDTH } from '@/components/styles/CommonStyles';
import { TextType } from '@/components/text/AppText';
import { AppConfig } from '@/core/AppConfig';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { SlidingBar } from './SlidingBar';

export interface ActivityFooterProps {
  show?: boolean;
  onNext?: () => void;
  currentActivityIndex: number;
  totalNoOfActivities: number;
  isGoBackToListing: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The button that floats over the bottom of a player and leads on. */
export function ActivityFooter({ show = false, onNext, containerStyle, ...position }: ActivityFooterProps) {
  const { bottom } = useSafeAreaInsets();
  if (AppConfig.isBivehurGroup()) return null;

  const { title, leadsOn } = captionOf(position);
  return (
    <SlidingBar
      show={show}
      hiddenAt={100 + bottom}
      testID="activityFooter"
      style={[styles.bar, { bottom }, containerStyle]}
    >
      <AppButton
        buttonNeutral
        title={title}
        textType={TextType.MEDIUM}
        numberOfLines={2}
        // The players leave room for one line.
        maxFontSizeMultiplier={1.4}
        image={leadsOn ? AppImages.nextActivity : undefined}
        fontIcon
        isRightSidedIcon
        directionSense
        size={18}
        tintColor={whiteIfVisibleOn(CurrentTheme.Theme.PRIMARYCOLOR)}
        containerStyle={styles.button}
        testID="nextActivity"
        onPress={() => onNext?.()}
      />
    </SlidingBar>
  );
}

function captionOf({ currentActivityIndex, totalNoOfActivities, isGoBackToListing }: ActivityFooterProps) {
  const { nextActivity, goBackToListing, goBackToListingFromLastActivity } = texts().activity;
  // What a notification has opened stands in no module, and nothing follows it either.
  if (currentActivityIndex >= totalNoOfActivities - 1) return { title: goBackToListingFromLastActivity };
  if (isGoBackToListing) return { title: goBackToListing };
  return { title: `${nextActivity} (${currentActivityIndex + 2}/${totalNoOfActivities})`, leadsOn: true };
}

const styles = AppStyleSheet.create({
  bar: {
    position: 'absolute',
    start: 0,
    end: 0,
    zIndex: 2,
    paddingHorizontal: CarouselConstants.CAROUSEL_HORIZONTAL_PADDING,
    paddingBottom: 10,
    pointerEvents: 'box-none',
  },
  // In a wide window as wide as the contents above it.
  button: { ...CommonStyles.readingColumn, maxWidth: READING_WIDTH - 32, minHeight: 48 },
});
