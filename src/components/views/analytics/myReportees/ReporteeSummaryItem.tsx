import { memo } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { reportStyles } from '@/components/views/analytics/reportStyles';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { twoDecimals } from '@/core/base/twoDecimals';
import { CoachingStatusRules } from '@/models/people/CoachingStatusRules';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { fieldLine, nameOf } from './reporteeTexts';
import type { Reportee } from './useReportees';

interface Props {
  reportee: Reportee;
  /** The names of the fields that the row shows. */
  preferredFields: string[];
  onPress: (reportee: Reportee) => void;
}

/** One of the manager's people: the latest score, and what has become of their coaching. */
export const ReporteeSummaryItem = memo(function ReporteeSummaryItem({
  reportee,
  preferredFields,
  onPress,
}: Props) {
  const { metricScore, isActionTaken } = reportee;
  const isCoachable = metricScore != null || !ApplicationConfiguration.canShowCoachingOnlyWhenKpiExists;
  const fields = fieldLine(reportee, preferredFields);

  return (
    <View style={[reportStyles.card, styles.card]}>
      <AppTouchable highlight disabled={!isCoachable} style={styles.person} onPress={() => onPress(reportee)}>
        <AppText type={TextType.MSEMIBOLD} numberOfLines={linesInLargeFont(2)}>
          {nameOf(reportee)}
        </AppText>
        {!!fields && (
          <AppText type={TextType.SNORMAL} numberOfLines={1} style={styles.fields}>
            {fields}
          </AppText>
        )}
        {metricScore != null && (
          <AppText type={TextType.SEMIBOLD}>{`KPI : ${twoDecimals(metricScore)}`}</AppText>
        )}
      </AppTouchable>
      {/* Beside the touchable: inside it, a screen reader on iOS couldn't reach the button. */}
      {isCoachable && (
        <AppButton
          buttonNeutral
          disabled={isActionTaken === true}
          title={CoachingStatusRules.getCoachingStatusText(reportee)}
          textType={TextType.SSEMIBOLD}
          containerStyle={styles.button}
          onPress={() => onPress(reportee)}
        />
      )}
    </View>
  );
});

const styles = AppStyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', padding: 0, paddingEnd: 12 },
  person: { flex: 1, gap: 4, padding: 12 },
  fields: { color: CurrentTheme.Theme.NEUTRALCOLOR },
  button: { minWidth: 100, maxWidth: 160, paddingHorizontal: 12 },
});
