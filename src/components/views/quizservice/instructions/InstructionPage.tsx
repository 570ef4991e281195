import { ScrollView, StyleSheet, View } from 'react-native';

import { CommonStyles } from '@/components/styles/CommonStyles';
import { TextType } from '@/components/text/AppText';
import { useQuizStart } from '@/components/views/quizservice/attempt/useQuizStart';
import { AnimatedButton, AnimatedButtonType } from '@/components/views/quizservice/look/AnimatedButton';
import { QuizBackButton } from '@/components/views/quizservice/look/QuizBackButton';
import { QuizCommonStyles } from '@/components/views/quizservice/look/QuizCommonStyles';
import { QuizText } from '@/components/views/quizservice/look/QuizText';
import { QuizThemeSwitch } from '@/components/views/quizservice/look/QuizThemeSwitch';
import { useQuizTheme } from '@/components/views/quizservice/look/useQuizTheme';
import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';
import { texts } from '@/language/texts';

import { QuizInstructions } from './QuizInstructions';

export function InstructionPage({ onBack }: { onBack: () => void }) {
  const { colors } = useQuizTheme();
  const { isStarting, onStartQuiz } = useQuizStart();
  const { areYouReady, startQuiz } = texts().quizRevamp;

  return (
    <>
      <QuizBackButton uniqueKey={1706595514252} onPress={onBack} />
      {/* As a whole, so that a phone on its side has room for the instructions too. */}
      <ScrollView contentContainerStyle={[CommonStyles.readingColumn, styles.page]}>
        <View style={styles.titleRow}>
          <IllustrationRenderer source="leftStarGroup" />
          <QuizText role="heading" type={TextType.XXLBOLD} style={styles.title}>
            {areYouReady}
          </QuizText>
          <IllustrationRenderer source="rightStarGroup" />
        </View>
        <View style={[styles.card, QuizCommonStyles(colors).shadow, { backgroundColor: colors.background }]}>
          <QuizInstructions canAddScrollView={false} />
        </View>
        <QuizThemeSwitch />
      </ScrollView>
      <View style={[CommonStyles.readingColumn, styles.foot]}>
        <AnimatedButton
          type={AnimatedButtonType.Primary}
          title={startQuiz}
          isLoading={isStarting}
          onPress={onStartQuiz}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginBottom: 8,
  },
  title: { flexShrink: 1, textAlign: 'center' },
  card: { minHeight: 220, paddingBottom: 8, borderRadius: 16 },
  foot: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 16 },
});
