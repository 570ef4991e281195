import { LoadingState } from '@/components/lists/LoadingState';
import { ComponentType } from '@/components/touch/automationIds';
import { CardRow, useCardRow } from '@/components/widgets/CardRow';
import { WidgetBody } from '@/components/widgets/WidgetBody';
import { WidgetFrame, widgetTitle } from '@/components/widgets/WidgetFrame';
import { navigateTo } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import type { LearnerModule } from '@/models/module/LearnerModule';
import type { DashboardWidgetProps } from '@/navigation/slots';

import { type CustomListSource, isPaged } from './customListService';
import { useCustomList } from './useCustomList';

/** A list of modules that the organisation has put on the dashboard, with a title and an address of its own. */
export function CustomModulesWidget(widget: DashboardWidgetProps) {
  const { navigation, logInfo, horizontal } = widget;
  const { url, apiCallType, params } = widget as CustomListSource;
  const source = { url, apiCallType, params };
  const { list, renderCard } = useCustomList({ ...source, navigation, logInfo });
  const { row, scrollToStart } = useCardRow<LearnerModule>();
  if (list.loadingState === LoadingState.FETCHED_BUT_EMPTY) return null;

  const viewAll = () =>
    navigateTo(navigation, RouteNames.MAXED_SINGLE_WIDGET_VIEW, {
      key: MaxedSingleWidgetViewKeys.CUSTOM_MODULE_WIDGET,
      ...source,
      horizontal,
      title: widgetTitle(widget),
    });

  return (
    <WidgetFrame
      widget={widget}
      id={[widget.widgetKey, ComponentType.CUSTOM_MODULES_WIDGET]}
      count={list.total}
      onViewAll={isPaged(source) ? viewAll : undefined}
      onTitlePress={scrollToStart}
    >
      <WidgetBody widgetKey={widget.widgetKey} status={list}>
        <CardRow
          ref={row}
          data={list.items}
          initialNumToRender={4}
          keyExtractor={({ moduleId }) => String(moduleId)}
          renderItem={({ item }) => renderCard(item)}
        />
      </WidgetBody>
    </WidgetFrame>
  );
}
