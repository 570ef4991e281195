import { View } from 'react-native';

import { SvgImage } from '@/components/images/SvgImage';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { Terminology } from '@/language/Terminology';
import { texts } from '@/language/texts';
import { brandOn, tintOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

interface Props {
  /** Without it, the tile only keeps its room. */
  tileOnPress?: () => void;
}

/** Before the learner's own journeys: there are others to join. */
export function ExploreJourneysTile({ tileOnPress }: Props) {
  const { common, explore, terms } = texts();
  if (!tileOnPress) return <View style={styles.room} />;
  return (
    <AppTouchable style={styles.tile} onPress={tileOnPress}>
      <SvgImage source={IllustrationNames.exploreJourneysVIEW} width={50} height={50} />
      <AppText type={TextType.XSNORMAL} style={styles.text}>
        {`${explore.title}\n${common.new} ${Terminology.getTerminology(terms.journeys)}`}
      </AppText>
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;

const width = 120;

const styles = AppStyleSheet.create({
  room: { ...outlines.place, width },
  tile: {
    ...outlines.card,
    ...outlines.place,
    width,
    minHeight: outlines.journey.minHeight,
    // As high as the journeys beside it, which grow with the font.
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    padding: 8,
    backgroundColor: tintOn(Theme.WHITE, Theme.PRIMARYCOLOR, 0.1),
  },
  text: { textAlign: 'center', color: brandOn(Theme.WHITE) },
});
