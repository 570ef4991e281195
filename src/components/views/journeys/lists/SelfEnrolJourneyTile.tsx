import { View } from 'react-native';

import { SvgImage } from '@/components/images/SvgImage';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

/** In place of the journeys when none is left to do: the learner may join one. */
export function SelfEnrolJourneyTile({ tileOnPress }: { tileOnPress: () => void }) {
  const { startNewJourney, startNewJourneyDesc } = texts().journey;
  return (
    <View style={outlines.list}>
      <AppTouchable style={styles.tile} onPress={tileOnPress}>
        <View style={styles.picture}>
          <SvgImage
            source={IllustrationNames.startNewJourneyVIEW}
            width={120}
            height={120}
            style={styles.emptyHalf}
          />
        </View>
        <View style={CommonStyles.flex}>
          <AppText type={TextType.SSEMIBOLD} style={styles.title}>
            {startNewJourney}
          </AppText>
          <AppText type={TextType.XSNORMAL}>{startNewJourneyDesc}</AppText>
        </View>
      </AppTouchable>
    </View>
  );
}

const styles = AppStyleSheet.create({
  tile: {
    ...outlines.card,
    ...outlines.place,
    minHeight: outlines.journey.minHeight,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 12,
  },
  picture: { width: 120 },
  // The drawing fills only the upper half of its canvas.
  emptyHalf: { marginBottom: -60 },
  title: { color: CurrentTheme.Theme.BLACK },
});
