import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { QuizQuestionAnswer } from '@/models/quiz/QuizQuestionAnswer';
import type { QuizSettings } from '@/models/quiz/QuizSettings';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { outcomes } from './outcomes';
import { reportStyles } from './reportStyles';
import { getScoreBreakupSectionLevels, signedNumber } from './resultRules';

interface Props {
  questions: QuizQuestionAnswer[];
  quizSettings: QuizSettings;
}

/** Points and counts for each section and level. */
export function ScoreBreakup({ questions, quizSettings }: Props) {
  const looks = outcomes();
  const scoreText = (points: number) =>
    stringTemplateParser(texts().activity.quiz.scoreWithScoreText, {
      score: signedNumber(points),
    });

  return getScoreBreakupSectionLevels(questions, quizSettings).map(({ sectionName, levels }) => (
    <View key={sectionName}>
      <AppText
        role="heading"
        type={TextType.SBOLD}
        numberOfLines={1}
        style={[styles.section, reportStyles.muted]}
      >
        {sectionName}
      </AppText>
      {levels.map((level) => (
        <View key={level.name} accessible style={[styles.level, reportStyles.lineAbove]}>
          <View style={styles.line}>
            <AppText type={TextType.SEMIBOLD} style={CommonStyles.flex}>
              {`${level.name} - ${level.answered}`}
            </AppText>
            <AppText type={TextType.BOLD} style={reportStyles.heading}>
              {scoreText(level.points)}
            </AppText>
          </View>
          <View style={styles.line}>
            {(['right', 'skipped', 'wrong'] as const).map((outcome) => (
              <View key={outcome} style={styles.count}>
                <Glyph name={looks[outcome].glyph} size={14} color={looks[outcome].color} />
                <AppText type={TextType.SNORMAL}>{`${level[outcome]} ${looks[outcome].word}`}</AppText>
              </View>
            ))}
          </View>
        </View>
      ))}
    </View>
  ));
}

const styles = AppStyleSheet.create({
  section: { paddingHorizontal: 16, paddingVertical: 8, backgroundColor: CurrentTheme.Theme.WHITE_3 },
  level: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4 },
  count: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
