import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import type { QuizScoreBreakdown } from '@/models/quiz/QuizScoreBreakdown';
import { dirProps } from '@/platform/direction/direction';
import { addAlphaToColor } from '@/theme/colors';

import { outcomes } from './outcomes';
import { reportStyles } from './reportStyles';

/** How many of all the questions were right, wrong and left out. */
export function ResultCounts({ score, total }: { score: QuizScoreBreakdown; total: number }) {
  const { right, wrong, skipped } = outcomes();
  const columns = [
    { ...right, count: score.rightCount },
    { ...wrong, count: score.wrongCount },
    { ...skipped, count: score.unAnsweredCount },
  ];

  return (
    <View style={[reportStyles.card, styles.card]}>
      <AppText role="heading" type={TextType.BOLD} style={reportStyles.heading}>
        {texts().activity.quiz.yourResult}
      </AppText>
      <View style={styles.columns}>
        {columns.map(({ glyph, color, word, count }) => (
          <View
            key={glyph}
            accessible
            style={[styles.column, { backgroundColor: addAlphaToColor(color, 0.07) }]}
          >
            <View {...dirProps('ltr')}>
              <AppText type={TextType.MBOLD} style={[reportStyles.heading, styles.count]}>
                {`${count} / ${total}`}
              </AppText>
            </View>
            <View style={styles.name}>
              <Glyph name={glyph} size={16} color={color} />
              <AppText type={TextType.SSEMIBOLD} maxFontSizeMultiplier={1.5} style={styles.word}>
                {word}
              </AppText>
            </View>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = AppStyleSheet.create({
  card: { gap: 12, padding: 16 },
  columns: { flexDirection: 'row', gap: 8 },
  column: {
    flex: 1,
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 4,
    paddingVertical: 12,
    borderRadius: 8,
  },
  count: { textAlign: 'center', writingDirection: 'ltr' },
  name: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: 4 },
  word: { flexShrink: 1, textAlign: 'center' },
});
