import { useRef } from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native';

import { TextType } from '@/components/text/AppText';
import { goToQuestion } from '@/components/views/quizservice/attempt/moves';
import { useRevealRules } from '@/components/views/quizservice/attempt/revealRules';
import { QuizCommonStyles } from '@/components/views/quizservice/look/QuizCommonStyles';
import { QuizText } from '@/components/views/quizservice/look/QuizText';
import { useQuizTheme } from '@/components/views/quizservice/look/useQuizTheme';
import type { QuizServiceQuestion } from '@/components/views/quizservice/records';
import { useQuizState, useQuizStore } from '@/components/views/quizservice/store/QuizStoreProvider';
import { useLatestCallback } from '@/core/base/useLatestCallback';

import { QuestionCircle } from './QuestionCircle';
import { QuestionPaletteLegend } from './QuestionPaletteLegend';

/** Every question as a circle in the colour of its state, section by section. A press jumps to it. */
export function QuestionPalette({ onCloseBottomSheet }: { onCloseBottomSheet: () => void }) {
  const { colors, isDark } = useQuizTheme();
  const store = useQuizStore();
  const { sections, activeSectionId, activeQuestionId } = useQuizState((state) => state.questionViewState);
  const { isRevealType } = useRevealRules();
  const { scroller, onSectionLayout, onCircleLayout } = useOpeningAtCurrent();

  const onSelectQuestion = useLatestCallback(({ questionId }: QuizServiceQuestion) => {
    goToQuestion(store, questionId);
    onCloseBottomSheet();
  });

  const card = [styles.card, QuizCommonStyles(colors).shadow, { backgroundColor: colors.background }];
  const activeBorder = { borderColor: isDark ? colors.borderColor : colors.secondaryBorderColor };

  return (
    <>
      <ScrollView ref={scroller} showsVerticalScrollIndicator={false} contentContainerStyle={styles.cards}>
        {sections.map(({ sectionId, title, questions }) => (
          <View
            key={sectionId}
            style={[card, sectionId === activeSectionId && activeBorder]}
            onLayout={sectionId === activeSectionId ? onSectionLayout : undefined}
          >
            {sections.length > 1 && (
              <QuizText role="heading" type={TextType.SEMIBOLD} style={styles.title}>
                {title}
              </QuizText>
            )}
            <View style={styles.circles}>
              {questions.map((question, index) => (
                <QuestionCircle
                  key={question.questionId}
                  question={question}
                  questionIndex={index}
                  isCurrent={question.questionId === activeQuestionId}
                  isRevealType={isRevealType}
                  onPress={onSelectQuestion}
                  onLayout={question.questionId === activeQuestionId ? onCircleLayout : undefined}
                />
              ))}
            </View>
          </View>
        ))}
      </ScrollView>
      <QuestionPaletteLegend />
    </>
  );
}

/** Two rows of circles stay in sight above the current one. */
const ROOM_ABOVE = 100;

/** In a long quiz the palette opens where the learner stands. */
function useOpeningAtCurrent() {
  const scroller = useRef<ScrollView>(null);
  const tops = useRef<{ section?: number; circle?: number }>({});

  function measure(part: 'section' | 'circle', { nativeEvent }: LayoutChangeEvent) {
    if (tops.current[part] !== undefined) return;
    tops.current[part] = nativeEvent.layout.y;
    const { section, circle } = tops.current;
    if (section === undefined || circle === undefined) return;
    scroller.current?.scrollTo({ y: Math.max(0, section + circle - ROOM_ABOVE), animated: false });
  }

  return {
    scroller,
    onSectionLayout: (event: LayoutChangeEvent) => measure('section', event),
    onCircleLayout: (event: LayoutChangeEvent) => measure('circle', event),
  };
}

const styles = StyleSheet.create({
  cards: { paddingHorizontal: 16, paddingVertical: 12, gap: 12 },
  // The circles bring a margin of 6.
  card: { padding: 9, borderWidth: 1, borderColor: 'transparent', borderRadius: 12 },
  title: { margin: 6 },
  circles: { flexDirection: 'row', flexWrap: 'wrap' },
});
