import { useMemo } from 'react';

import { EmptyView } from '@/components/lists/EmptyView';
import { useFetch } from '@/components/lists/useFetch';
import { holdsText } from '@/core/base/holdsText';
import { texts } from '@/language/texts';
import { getJourneyAnalyticsForReportees, type JourneyRow } from '@/models/people/PeopleAnalyticsApi';
import type { Navigator } from '@/core/navigateTo';

import { JourneyAnalyticsItem } from './JourneyAnalyticsItem';
import { JourneyReportList } from './JourneyReportList';

interface Props {
  navigation: Navigator;
  searchText?: string;
}

/** The journeys that the manager's people follow: a tab, and a screen of its own. */
export function JourneyAnalyticsView({ navigation, searchText = '' }: Props) {
  const journeys = useFetch(getJourneyAnalyticsForReportees);
  const shown = useMemo(() => byName(journeys.data ?? [], searchText), [journeys.data, searchText]);

  return (
    <JourneyReportList
      fetched={journeys}
      rows={shown}
      keyOf={({ journeyId }) => journeyId}
      renderItem={(journey) => <JourneyAnalyticsItem navigation={navigation} journeyItem={journey} />}
      showEmptyData={() => <EmptyView isSVG text={texts().peopleAnalytics.alert.journeyErrorMessage} />}
    />
  );
}

const byName = (journeys: JourneyRow[], searchText: string) =>
  journeys.filter(({ journeyName }) => holdsText(journeyName, searchText));
