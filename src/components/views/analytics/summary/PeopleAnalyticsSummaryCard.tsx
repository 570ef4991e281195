import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';

import { ProgressIndicator } from '@/components/progress/ProgressIndicator';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { fontScale } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import {
  type CompletionDetails,
  type ParticipationDetails,
  PeopleReporteeType,
} from '@/models/people/PeopleAnalyticsApi';
import { CurrentTheme } from '@/theme/CurrentTheme';

const TILE_WIDTH = 253;
/** Where the second tile stands in the middle of a phone. */
const SNAP_OFFSET = 203;
/** A large font needs wider tiles for its longest words, and a phone has room for so much. */
const growth = () => Math.min(1.3, Math.max(1, fontScale()));

interface Props {
  participationDetails?: ParticipationDetails;
  averageCompletion: { direct?: CompletionDetails; all?: CompletionDetails };
  managerTypeId: number;
  navigation: Navigator;
}

/** How many of the manager's people take part, and how far they are. Each tile leads to the people behind it. */
export function PeopleAnalyticsSummaryCard({
  participationDetails = {},
  averageCompletion: { direct, all },
  managerTypeId,
  navigation,
}: Props) {
  const { peopleAnalytics } = texts();
  const registered = participationDetails.registeredUserCount ?? 0;
  const active = participationDetails.activeInLast30DaysUserCount ?? 0;
  const never = participationDetails.neverLoggedInUserCount ?? 0;

  const openCompletion = (reporteeType: PeopleReporteeType) =>
    navigateTo(navigation, RouteNames.REPORTEE_AVERAGE_COMPLETION_VIEW, { managerTypeId, reporteeType });

  return (
    <ScrollView
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      decelerationRate={0.9}
      snapToOffsets={[SNAP_OFFSET + 1.5 * TILE_WIDTH * (growth() - 1)]}
      style={CommonStyles.noFlex}
      contentContainerStyle={styles.strip}
    >
      <Tile
        title={peopleAnalytics.participationRatio}
        percent={participationDetails.averageParticipationPercentage}
        onPress={() => navigateTo(navigation, RouteNames.REPORTEE_PARTICIPATION_VIEW, { managerTypeId })}
      >
        <Figure label={peopleAnalytics.registeredUsers} value={registered} />
        <Figure label={peopleAnalytics.recentActiveUsers} value={active} />
        <Figure label={peopleAnalytics.recentInActiveUsers} value={registered - active - never} />
        <Figure label={peopleAnalytics.neverLoggedIn} value={never} />
      </Tile>
      <CompletionTile
        scope={peopleAnalytics.directReportee}
        details={direct}
        onPress={() => openCompletion(PeopleReporteeType.DIRECT)}
      />
      <CompletionTile
        scope={peopleAnalytics.everyoneUnderMe}
        details={all}
        onPress={() => openCompletion(PeopleReporteeType.EVERYONE)}
      />
    </ScrollView>
  );
}

interface CompletionTileProps {
  scope: string;
  details?: CompletionDetails;
  onPress: () => void;
}

function CompletionTile({ scope, details = {}, onPress }: CompletionTileProps) {
  const { averageCompletion, completed, peoplePassed } = texts().peopleAnalytics;
  return (
    <Tile
      title={`${averageCompletion}\n(${scope})`}
      percent={details.moduleCompletionPercentage}
      onPress={onPress}
    >
      <Figure label={completed} value={`${rounded(details.moduleCompletionPercentage)}%`} />
      <Figure label={peoplePassed} value={`${rounded(details.assesmentPassPercentage)}%`} />
    </Tile>
  );
}

interface TileProps {
  title: string;
  percent: number | null | undefined;
  onPress: () => void;
  children: ReactNode;
}

const Tile = ({ title, percent, onPress, children }: TileProps) => (
  <AppTouchable style={[styles.tile, { width: TILE_WIDTH * growth() }]} onPress={onPress}>
    <View style={styles.column}>
      <AppText type={TextType.SEMIBOLD} style={styles.title}>
        {title}
      </AppText>
      {children}
    </View>
    <ProgressIndicator
      progress={rounded(percent)}
      size={50}
      thickness={5}
      textSize={TextType.XSBOLD}
      showsTick={false}
    />
  </AppTouchable>
);

const Figure = ({ label, value }: { label: string; value: number | string }) => (
  <AppText type={TextType.SNORMAL} style={styles.figure}>
    {`${label} ${value}`}
  </AppText>
);

const rounded = (percent: number | null | undefined) => Math.round(percent ?? 0);

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  strip: { flexGrow: 1, gap: 10, paddingVertical: 12, paddingHorizontal: 16 },
  tile: {
    ...CommonStyles.shadowView,
    flexGrow: 1,
    minHeight: 142,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 5,
    backgroundColor: Theme.WHITE,
  },
  column: { flex: 1, alignSelf: 'flex-start' },
  title: { marginBottom: 4 },
  figure: { color: Theme.NEUTRALCOLOR },
});
