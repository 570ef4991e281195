import { View } from 'react-native';

import { SortFilterBar } from '@/components/filters/SortFilterBar';
import { LoadingState } from '@/components/lists/LoadingState';
import { StackPage } from '@/components/screen/StackPage';
import { AppSearchBar } from '@/components/search/AppSearchBar';
import { useSecureWindow } from '@/components/secureWindow/useSecureWindow';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { LearnerList } from '@/components/views/analytics/LearnerList';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { navigateTo } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import type { ScreenProps } from '@/navigation/slots';

import { ReporteeSummaryItem } from './ReporteeSummaryItem';
import { fieldLine, nameOf } from './reporteeTexts';
import { type Reportee, useReportees } from './useReportees';

/** Everybody who reports to the manager, each with their latest score, to be coached from here. */
export function MyReporteesView({ navigation }: ScreenProps<'MyReporteesView'>) {
  useSecureWindow(RouteNames.MY_REPORTEES_VIEW);
  const reportees = useReportees();
  const { list, categories, preferredFields, filterCount } = reportees;

  const openReportee = useLatestCallback((reportee: Reportee) => {
    const { userId, metricScore, metricDate, isActionTaken } = reportee;
    if (!userId) return;
    const reporteeItem = { userId, userName: nameOf(reportee), userImageUrl: '' };
    if (metricScore == null)
      return navigateTo(navigation, RouteNames.COACHING_CREATION_VIEW, {
        reporteeItem,
        kpiMetricSummaryItem: { metricScore },
      });
    navigateTo(navigation, RouteNames.METRICS_VIEW, {
      reporteeItem,
      kpiMetricSummaryItem: { metricScore, metricDate, canBeCoached: !isActionTaken },
      preferredUDFsOfUser: fieldLine(reportee, preferredFields),
    });
  });

  return (
    <StackPage>
      <View style={[CommonStyles.readingColumn, styles.search]}>
        <AppSearchBar
          // After a coaching the list starts anew, and so does the field.
          key={reportees.resets}
          showLoadingMask
          value=""
          placeholderText={texts().peopleAnalytics.searchReporteesByNamePlaceholderText}
          onSubmit={reportees.search}
          onClear={reportees.clearSearch}
        />
      </View>
      <View style={CommonStyles.flex}>
        <LearnerList
          list={list}
          failureText={texts().peopleAnalytics.alert.failedFetchingMetricForYou}
          renderItem={(reportee) => (
            <ReporteeSummaryItem
              reportee={reportee}
              preferredFields={preferredFields}
              onPress={openReportee}
            />
          )}
        />
      </View>
      {categories.length > 0 && (
        <SortFilterBar
          isShown={list.loadingState !== LoadingState.FETCHING}
          filter={{ categories, filterCount, onApply: reportees.applyFilters }}
        />
      )}
    </StackPage>
  );
}

const styles = AppStyleSheet.create({
  search: { paddingVertical: 12, paddingHorizontal: 16 },
});
