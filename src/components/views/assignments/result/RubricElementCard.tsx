import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { ActivityUtils } from '@/components/views/activities/ActivityUtils';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { RubricElement } from '@/models/assignment/AssignmentApi';
import type { RubricGrade } from '@/models/assignment/AssignmentJson';
import { isRTL } from '@/platform/direction/direction';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  element: RubricElement & RubricGrade;
  /** From 1. */
  number: number;
  showYourScore: boolean;
}

export function RubricElementCard({ element, number, showYourScore }: Props) {
  const { rubricDefinition, score, targetScore, weightage } = element;
  const { assignment } = texts().activity;
  const align = showYourScore && styles.centred;

  const column = (label: string, value: string) => (
    <View style={styles.column}>
      <AppText type={TextType.SNORMAL} style={[styles.label, align]}>
        {label}
      </AppText>
      <AppText type={TextType.BOLD} style={[styles.text, align]}>
        {value}
      </AppText>
    </View>
  );

  return (
    <View style={styles.card} testID={`rubricElement-${number}`}>
      <AppText type={TextType.SSEMIBOLD} style={styles.label}>
        {stringTemplateParser(assignment.rubricElement, { index: number })}
      </AppText>
      <AppText type={TextType.SEMIBOLD} style={styles.text}>
        {rubricDefinition}
      </AppText>
      <View style={styles.columns}>
        {showYourScore && !!score && <ScoreMarker score={score} targetScore={targetScore} />}
        {column(assignment.targetScore, `${targetScore ?? '-'}`)}
        {column(assignment.weightage, `${weightage ?? '-'}%`)}
      </View>
    </View>
  );
}

function ScoreMarker({ score, targetScore }: { score: number; targetScore: number }) {
  const grade = Math.min(10, Math.max(1, Math.floor((10 * score) / targetScore) || 1));
  const backgroundColor = ActivityUtils.GRADE_COLOR[grade];
  const from = isRTL() ? 1 : 0;
  return (
    <View style={styles.column}>
      <AppText type={TextType.SNORMAL} style={[styles.label, styles.centred]}>
        {texts().activity.assignment.yourScore}
      </AppText>
      <View style={styles.track}>
        <LinearGradient
          colors={[Theme.GRADE_GRADIENT_1, Theme.GRADE_GRADIENT_2, Theme.GRADE_GRADIENT_3]}
          start={{ x: from, y: 0 }}
          end={{ x: 1 - from, y: 0 }}
          style={styles.bar}
        />
        <View style={{ flexGrow: grade - 1 }} />
        <View testID="scoreMarker" style={[styles.marker, { backgroundColor }]}>
          <AppText
            type={TextType.XSBOLD}
            allowFontScaling={false}
            style={{ color: whiteIfVisibleOn(backgroundColor) }}
          >
            {score}
          </AppText>
        </View>
        <View style={{ flexGrow: 10 - grade }} />
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: { gap: 4, padding: 12, borderWidth: 1, borderRadius: 5, borderColor: Theme.BORDER2 },
  columns: { flexDirection: 'row', gap: 4, marginTop: 8 },
  column: { flex: 1, gap: 4 },
  label: { color: Theme.GREY4 },
  text: { color: Theme.TEXTCOLORFIVE },
  centred: { textAlign: 'center' },
  track: { flexDirection: 'row', alignItems: 'center' },
  bar: { position: 'absolute', start: 0, end: 0, height: 6, borderRadius: 3 },
  marker: {
    ...CommonStyles.shadowView,
    minWidth: 22,
    height: 22,
    paddingHorizontal: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
  },
});
