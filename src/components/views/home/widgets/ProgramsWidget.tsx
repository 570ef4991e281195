import { ComponentType } from '@/components/touch/automationIds';
import { WidgetFrame } from '@/components/widgets/WidgetFrame';
import { navigateTo } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import { Piece } from '@/navigation/Piece';
import type { DashboardWidgetProps } from '@/navigation/slots';

import { useListReport } from './useListReport';

export function ProgramsWidget(widget: DashboardWidgetProps) {
  const { count, isEmpty, setIsEmpty, scrollToStart, listProps } = useListReport(widget);

  const viewAll = () =>
    navigateTo(widget.navigation, RouteNames.MAXED_SINGLE_WIDGET_VIEW, {
      key: MaxedSingleWidgetViewKeys.PROGRAM,
      title: texts().terms.programs,
    });

  return (
    <WidgetFrame
      widget={widget}
      id={['1706088685635', ComponentType.PROGRAM_WIDGET]}
      count={count}
      isHidden={isEmpty}
      onViewAll={count > 0 ? viewAll : undefined}
      onTitlePress={scrollToStart}
    >
      <Piece of="ProgramListView" {...listProps} isEmpty={setIsEmpty} />
    </WidgetFrame>
  );
}
