import { memo } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { TagView } from '@/components/labels/TagView';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import type { Navigator } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import { Journey } from '@/models/journey/Journey';
import { getJourneyTagColor } from '@/models/journey/journeyLists';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { CopyableCard } from './CopyableCard';
import { openJourney } from './myJourneys';

interface Props {
  journey: Journey;
  isStandardJourney?: boolean;
  onCopyHint?: () => void;
  navigation: Navigator;
}

/** A row of the list of all the learner's journeys. */
export const JourneyListCard = memo(function JourneyListCard({
  journey,
  isStandardJourney = false,
  onCopyHint,
  navigation,
}: Props) {
  const tag = getJourneyTagColor(journey.journeyStatus);
  return (
    <CopyableCard
      journeyId={journey.journeyId}
      onCopyHint={onCopyHint}
      style={outlines.place}
      glyphStyle={styles.copy}
      onPress={() => openJourney(navigation, journey)}
    >
      <View style={styles.head}>
        <AppText type={TextType.SEMIBOLD} numberOfLines={linesInLargeFont(2)} style={styles.name}>
          {journey.name}
        </AppText>
        <Glyph
          name={AppImages.rightArrowSVG}
          size={16}
          color={CurrentTheme.Theme.NEUTRALCOLOR}
          directionSense
        />
      </View>
      <View style={styles.foot}>
        <AppText type={TextType.SNORMAL} style={styles.flow}>
          {isStandardJourney && flowLineOf(journey)}
        </AppText>
        <TagView
          text={Journey.getMobileJourneyStatusText(journey.journeyStatus)}
          ctrStyle={{ backgroundColor: tag?.backgroundColor }}
          textStyle={{ color: tag?.textColor }}
        />
      </View>
    </CopyableCard>
  );
});

/** How the steps open. The label before it is the organisation's; the app itself has none. */
function flowLineOf(journey: Journey) {
  const label = texts().journey.journeyType;
  return [label, journey.getJourneyAsNeededFlowText()].filter(Boolean).join(' ');
}

const styles = AppStyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 42 },
  name: { flex: 1 },
  copy: { position: 'absolute', top: 6, end: 36 },
  foot: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    gap: 12,
  },
  flow: { flex: 1, color: CurrentTheme.Theme.NEUTRALCOLOR },
});
