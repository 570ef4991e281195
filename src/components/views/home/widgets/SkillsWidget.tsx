import { AddButton } from '@/components/buttons/AddButton';
import { ComponentType } from '@/components/touch/automationIds';
import { WidgetFrame, widgetTitle } from '@/components/widgets/WidgetFrame';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { navigateTo } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import { Piece } from '@/navigation/Piece';
import type { DashboardWidgetProps } from '@/navigation/slots';

import { useListReport } from './useListReport';

/** The learner's skills: all, or the free, paid or completed ones that `apiUrl` names. */
export function SkillsWidget(widget: DashboardWidgetProps) {
  const { navigation, route, apiUrl = '', customTodoSkills } = widget;
  const { count, isEmpty, setIsEmpty, scrollToStart, listProps } = useListReport(widget);

  const selection = { apiUrl, customTodoSkills };
  const viewAll = () =>
    navigateTo(navigation, RouteNames.MAXED_SINGLE_WIDGET_VIEW, {
      key: MaxedSingleWidgetViewKeys.SKILLS,
      title: widgetTitle(widget),
      ...selection,
    });

  return (
    <WidgetFrame
      widget={widget}
      id={['1706089409626', ComponentType.SKILL_WIDGET]}
      count={count}
      isHidden={isEmpty}
      onViewAll={count > 0 ? viewAll : undefined}
      onTitlePress={ApplicationConfiguration.isProgramGroupingAvailable ? undefined : scrollToStart}
      customRenderer={() =>
        ApplicationConfiguration.isSkillLevelEnrollmentAvailable && (
          <AddButton
            label={texts().explore.addSkillText}
            onPress={() => navigateTo(navigation, RouteNames.SKILL_EXPLORE_VIEW)}
          />
        )
      }
    >
      <Piece of="SkillListView" {...listProps} {...selection} route={route} isEmpty={setIsEmpty} />
    </WidgetFrame>
  );
}
