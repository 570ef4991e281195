import { memo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { TextType } from '@/components/text/AppText';
import { selectOption } from '@/components/views/quizservice/attempt/moves';
import { areOptionsClosed, useRevealRules } from '@/components/views/quizservice/attempt/revealRules';
import { QuizCommonStyles } from '@/components/views/quizservice/look/QuizCommonStyles';
import { QuizHtml } from '@/components/views/quizservice/look/QuizHtml';
import { QuizText } from '@/components/views/quizservice/look/QuizText';
import { useQuizTheme } from '@/components/views/quizservice/look/useQuizTheme';
import { QuestionType, type QuizServiceQuestion } from '@/components/views/quizservice/records';
import { choiceOf } from '@/components/views/quizservice/store/questions';
import { useQuizState, useQuizStore } from '@/components/views/quizservice/store/QuizStoreProvider';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { texts } from '@/language/texts';

import { ExplanationBlock } from './ExplanationBlock';
import { QuestionOptionRow } from './QuestionOptionRow';
import { ShimmerImage } from './ShimmerImage';

/** More would push the options out of sight. */
const HIGHEST_PICTURE = 260;

interface Props {
  /** As it is stored. The active card shows the pending choice in its place. */
  item: QuizServiceQuestion;
  isActiveQuestion: boolean;
}

/** One question with its options; while it is explained, with the right ones only. It scrolls inside its height. */
export const QuestionCard = memo(function QuestionCard({ item, isActiveQuestion }: Props) {
  const { colors, isDark } = useQuizTheme();
  const store = useQuizStore();
  const { isRevealType } = useRevealRules();
  const isExplained = useQuizState((state) => isActiveQuestion && state.questionViewState.isShowExplanation);
  const chosen = choiceOf(
    useQuizState((state) => (isActiveQuestion && state.questionViewState.selectedQuestion) || item),
  );
  const isDisable = useQuizState(areOptionsClosed);
  const onSelect = useLatestCallback((optionNumber: number) =>
    selectOption(store, item.questionId, optionNumber),
  );

  const isMultiple = item.type === QuestionType.MultipleSelection;
  const options = isExplained ? item.answers.filter(({ isCorrect }) => isCorrect) : item.answers;

  return (
    <View style={[styles.card, { backgroundColor: colors.background }, QuizCommonStyles(colors).cardShadow]}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={isExplained && styles.aboveExplanation}
        contentContainerStyle={styles.content}
      >
        <QuizHtml html={item.text} type={TextType.MSEMIBOLD} />
        {isMultiple && (
          <QuizText style={[styles.hint, { color: isDark ? colors.borderColor : colors.secondaryTextColor }]}>
            {texts().quizRevamp.multiChoiceInfo}
          </QuizText>
        )}
        {item.imageUrl ? (
          <ShimmerImage
            key={item.imageUrl}
            imageUrl={item.imageUrl}
            maxHeight={HIGHEST_PICTURE}
            containerStyle={styles.picture}
          />
        ) : null}
        <View style={[styles.options, isMultiple && !item.imageUrl && styles.underHint]}>
          {options.map((option) => (
            <QuestionOptionRow
              key={option.optionNumber}
              option={option}
              isSelected={chosen.includes(option.optionNumber)}
              isMultiple={isMultiple}
              canShowAnswer={isExplained || isRevealType}
              isDisable={isDisable}
              onSelect={onSelect}
            />
          ))}
        </View>
      </ScrollView>
      {isExplained && <ExplanationBlock explanation={item.answerExplanation} />}
    </View>
  );
});

const styles = StyleSheet.create({
  card: { flex: 1, borderRadius: 12 },
  aboveExplanation: { flexGrow: 0 },
  content: { padding: 16, paddingBottom: 24 },
  hint: { marginTop: 12 },
  picture: { marginTop: 12 },
  options: { marginTop: 16, gap: 8 },
  underHint: { marginTop: 8 },
});
