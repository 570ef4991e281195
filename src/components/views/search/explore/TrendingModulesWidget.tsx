import { LoadingState } from '@/components/lists/LoadingState';
import { ComponentType } from '@/components/touch/automationIds';
import { ExploreModuleListing } from '@/components/views/modules/explore/ExploreModuleListing';
import type { ExploreRow } from '@/components/views/modules/explore/useExploreCard';
import { useCardRow } from '@/components/widgets/CardRow';
import { useWidgetData } from '@/components/widgets/useWidgetData';
import { hasNothingToShow, WidgetBody } from '@/components/widgets/WidgetBody';
import { WidgetFrame } from '@/components/widgets/WidgetFrame';
import { navigateTo } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import type { DashboardWidgetProps } from '@/navigation/slots';

import { RecommendationApi, trendingModulesUrl } from './RecommendationApi';
import { MOST_CARDS, WIDGET_STRIP } from './widgetCards';

/** What is learnt most in the organisation. */
export function TrendingModulesWidget(widget: DashboardWidgetProps) {
  const { navigation, logInfo } = widget;
  const trending = useWidgetData(RecommendationApi.retrieveTrendingModules, {
    logInfo,
    serviceUrl: trendingModulesUrl(),
  });
  const { row, scrollToStart } = useCardRow<ExploreRow>();
  if (hasNothingToShow(trending)) return null;

  const viewAll = () =>
    navigateTo(navigation, RouteNames.MAXED_SINGLE_WIDGET_VIEW, {
      key: MaxedSingleWidgetViewKeys.TRENDING_MODULES,
      title: texts().module.trendingModulesTitle,
    });

  return (
    <WidgetFrame
      widget={widget}
      id={['1706092929125', ComponentType.TRENDING_MODULES_WIDGET]}
      onViewAll={trending.loadingState === LoadingState.FETCHING ? undefined : viewAll}
      onTitlePress={scrollToStart}
    >
      <WidgetBody widgetKey={widget.widgetKey} status={trending}>
        <ExploreModuleListing
          {...WIDGET_STRIP}
          stripRef={row}
          modules={trending.data?.slice(0, MOST_CARDS) ?? []}
          navigation={navigation}
        />
      </WidgetBody>
    </WidgetFrame>
  );
}
