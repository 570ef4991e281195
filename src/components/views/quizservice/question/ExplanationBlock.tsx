import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet } from 'react-native';

import { QuizHtml } from '@/components/views/quizservice/look/QuizHtml';
import { useQuizTheme } from '@/components/views/quizservice/look/useQuizTheme';
import { texts } from '@/language/texts';

const FRAME = ['#54A9C0', '#5E66F4', '#6F34F5', '#6D32F5', '#6D32F5', '#68D1EA'] as const;

export function ExplanationBlock({ explanation }: { explanation: string | null | undefined }) {
  const { colors, isDark } = useQuizTheme();
  return (
    <LinearGradient
      colors={isDark ? [...FRAME, colors.secondaryBorderColor, colors.secondaryBorderColor] : FRAME}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={styles.frame}
    >
      <ScrollView
        nestedScrollEnabled
        style={[styles.box, { backgroundColor: colors.background }]}
        contentContainerStyle={styles.content}
      >
        <QuizHtml html={explanation || texts().quizRevamp.noExplanation} />
      </ScrollView>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  frame: { maxHeight: '40%', margin: 16, marginTop: 0, padding: 1, borderRadius: 8 },
  box: { flexGrow: 0, borderRadius: 7 },
  content: { padding: 12 },
});
