import { SvgImage } from '@/components/images/SvgImage';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { Terminology } from '@/language/Terminology';
import { texts } from '@/language/texts';
import { addAlphaToColor, visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

/** Before the learner's own journeys: there are others to join. */
export function ExploreJourneysTile({ tileOnPress }: { tileOnPress: () => void }) {
  const { common, explore, terms } = texts();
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
const face = addAlphaToColor(Theme.PRIMARYCOLOR, 0.1);

const styles = AppStyleSheet.create({
  tile: {
    ...outlines.place,
    width: 120,
    minHeight: outlines.journey.minHeight,
    // As high as the journeys beside it, which grow with the font.
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    padding: 8,
    borderRadius: outlines.card.borderRadius,
    backgroundColor: face,
  },
  text: { textAlign: 'center', color: visibleOn(Theme.WHITE, Theme.PRIMARYCOLOR) },
});
