import { ComponentType } from '@/components/touch/automationIds';
import { WidgetFrame, widgetTitle } from '@/components/widgets/WidgetFrame';
import { navigateTo } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import { Piece } from '@/navigation/Piece';
import type { DashboardWidgetProps } from '@/navigation/slots';

import { useListReport } from './useListReport';

/** The learner's pending modules. It stays when there are none: that is good news. */
export function MyTodoWidget(widget: DashboardWidgetProps) {
  const { navigation, route, customtodo = false, customTodoSkills = [], hasCustomTodo = false } = widget;
  const { count, listProps } = useListReport(widget);
  const selection = { customtodo, customTodoSkills, hasCustomTodo };

  const viewAll = () =>
    navigateTo(navigation, RouteNames.MAXED_SINGLE_WIDGET_VIEW, {
      key: MaxedSingleWidgetViewKeys.TODO,
      title: widgetTitle(widget),
      ...selection,
    });

  return (
    <WidgetFrame
      widget={widget}
      id={['1706087395496', ComponentType.MY_TODO_WIDGET]}
      count={count}
      onViewAll={count > 0 ? viewAll : undefined}
    >
      <Piece of="MyTodoListingView" {...listProps} {...selection} route={route} />
    </WidgetFrame>
  );
}
