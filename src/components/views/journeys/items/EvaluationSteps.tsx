import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import type { EvaluationCategoryStatus } from '@/models/journey/evaluationProgress';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** Who has answered an evaluation: a tick or a dot for each side, on one line. */
export function EvaluationSteps({ steps }: { steps: EvaluationCategoryStatus[] }) {
  const { common } = texts();
  return (
    <View style={styles.block}>
      <View style={styles.steps}>
        {steps.map(({ evaluationCategory, isCompleted }, index) => (
          <View
            key={evaluationCategory}
            accessible
            aria-label={`${evaluationCategory}: ${isCompleted ? common.completedText : common.pending}`}
            style={index < steps.length - 1 && CommonStyles.flex}
          >
            {index < steps.length - 1 && <View style={styles.line} />}
            <View style={styles.mark}>
              {isCompleted ? (
                <Glyph name={AppImages.correctSVG} size={13} color={Theme.SUCCESS} />
              ) : (
                <Dot color={Theme.GREY} />
              )}
            </View>
            <AppText type={TextType.XSSEMIBOLD} numberOfLines={1} style={styles.name}>
              {evaluationCategory}
            </AppText>
          </View>
        ))}
      </View>
      <View style={styles.legend}>
        <Meaning color={Theme.GREY} text={common.pending} />
        <Meaning color={Theme.WARNING} text="Inprogress" />
      </View>
    </View>
  );
}

const Dot = ({ color }: { color: string }) => <View style={[styles.dot, { backgroundColor: color }]} />;

const Meaning = ({ color, text }: { color: string; text: string }) => (
  <View style={styles.meaning}>
    <Dot color={color} />
    <AppText type={TextType.XXSNORMAL}>{text}</AppText>
  </View>
);

const { Theme } = CurrentTheme;
const MARK = 16;

const styles = AppStyleSheet.create({
  block: { gap: 8, paddingTop: 16, paddingHorizontal: 4 },
  steps: { flexDirection: 'row' },
  line: { position: 'absolute', top: MARK / 2, start: 0, end: 0, height: 1, backgroundColor: Theme.GREY },
  mark: {
    width: MARK,
    height: MARK,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.WHITE,
  },
  name: { color: Theme.TEXTCOLORFOUR },
  legend: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12 },
  meaning: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
