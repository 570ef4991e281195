import { memo } from 'react';
import { View } from 'react-native';

import { SvgImage } from '@/components/images/SvgImage';
import { TagView } from '@/components/labels/TagView';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { fontScale, linesInLargeFont } from '@/components/text/fontScale';
import type { Navigator } from '@/core/navigateTo';
import { Journey } from '@/models/journey/Journey';
import { getJourneyStatusColor } from '@/models/journey/journeyLists';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { CopyableCard } from './CopyableCard';
import { openJourney } from './myJourneys';

interface Props {
  journey: Journey;
  /** The card's place in its list, which chooses the picture. */
  index: number;
  /** In a row; else it fills its column. */
  horizontal?: boolean;
  onCopyHint?: () => void;
  navigation: Navigator;
}

const vehicles = [
  IllustrationNames.cycleVIEW,
  IllustrationNames.motorCycleVIEW,
  IllustrationNames.carVIEW,
  IllustrationNames.carTwoVIEW,
];

/** A journey on home: its name, how its steps open, and how far the learner is. */
export const JourneyCard = memo(function JourneyCard({
  journey,
  index,
  horizontal,
  onCopyHint,
  navigation,
}: Props) {
  const { name, journeyStatus } = journey;
  // In a large font the name needs all the room.
  const hasVehicle = fontScale() < 1.3;
  return (
    <CopyableCard
      journeyId={journey.journeyId}
      onCopyHint={onCopyHint}
      style={horizontal ? styles.inRow : styles.inGrid}
      glyphStyle={[styles.copy, hasVehicle && styles.beforeVehicle]}
      onPress={() => openJourney(navigation, journey)}
    >
      <View style={[styles.head, !hasVehicle && styles.besideCopy]}>
        <AppText type={TextType.SBOLD} numberOfLines={linesInLargeFont(3)} style={styles.name}>
          {name}
        </AppText>
        {hasVehicle ? (
          <SvgImage
            source={vehicles[index % vehicles.length]!}
            width={50}
            height={50}
            containerStyle={styles.vehicle}
          />
        ) : null}
      </View>
      <View style={[styles.foot, !hasVehicle && styles.wrapped]}>
        <AppText type={TextType.XSNORMAL} numberOfLines={2} style={styles.flow}>
          {journey.getJourneyAsNeededFlowText()}
        </AppText>
        <TagView
          text={Journey.getMobileJourneyStatusText(journeyStatus)}
          textType={TextType.XXSNORMAL}
          ctrStyle={{ backgroundColor: getJourneyStatusColor(journeyStatus) }}
        />
      </View>
    </CopyableCard>
  );
});

const styles = AppStyleSheet.create({
  inRow: { ...outlines.place, ...outlines.journey },
  inGrid: { ...outlines.gridPlace, flexGrow: 1, minHeight: outlines.journey.minHeight },
  head: { flexGrow: 1, flexDirection: 'row', gap: 26 },
  besideCopy: { paddingEnd: 24 },
  name: { flex: 1 },
  vehicle: { transform: [{ scaleX: -1 }] },
  copy: { position: 'absolute', top: 6, end: 6 },
  beforeVehicle: { end: 62 },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  wrapped: { flexWrap: 'wrap', rowGap: 4 },
  flow: { flexShrink: 1, color: CurrentTheme.Theme.NEUTRALCOLOR },
});
