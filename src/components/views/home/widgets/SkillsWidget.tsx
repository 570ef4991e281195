import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { ComponentType } from '@/components/touch/automationIds';
import { WidgetFrame, widgetTitle } from '@/components/widgets/WidgetFrame';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { navigateTo } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import { texts } from '@/language/texts';
import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import { Piece } from '@/navigation/Piece';
import type { DashboardWidgetProps } from '@/navigation/slots';
import { AppImages } from '@/theme/AppImages';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { useListReport } from './useListReport';

/** The learner's skills: all, or the free, paid or completed ones that `apiUrl` names. */
export function SkillsWidget(widget: DashboardWidgetProps) {
  const { navigation, route, apiUrl = '', customTodoSkills } = widget;
  const { count, isEmpty, setIsEmpty, scrollToStart, listProps } = useListReport(widget);
  if (isEmpty) return null;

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
      onViewAll={count > 0 ? viewAll : undefined}
      onTitlePress={ApplicationConfiguration.isProgramGroupingAvailable ? undefined : scrollToStart}
      customRenderer={() =>
        ApplicationConfiguration.isSkillLevelEnrollmentAvailable && (
          <AddButton onPress={() => navigateTo(navigation, RouteNames.SKILL_EXPLORE_VIEW)} />
        )
      }
    >
      <Piece of="SkillListView" {...listProps} {...selection} route={route} isEmpty={setIsEmpty} />
    </WidgetFrame>
  );
}

function AddButton({ onPress }: { onPress: () => void }) {
  return (
    <AppTouchable
      borderLessRipple
      aria-label={CurrentLanguage.stringTemplateParser(texts().explore.addSkillText)}
      style={CommonStyles.topBarButtonContainer}
      onPress={onPress}
    >
      <View style={styles.disc}>
        <Glyph name={AppImages.addSVG} size={14} color={whiteIfVisibleOn(Theme.PRIMARYCOLOR)} />
      </View>
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  disc: { padding: 4, borderRadius: 11, backgroundColor: Theme.PRIMARYCOLOR },
});
