import { memo } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';

import { CommonStyles } from '@/components/styles/CommonStyles';
import { TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { QuizText } from '@/components/views/quizservice/look/QuizText';
import { useQuizTheme } from '@/components/views/quizservice/look/useQuizTheme';
import type { QuizServiceQuestion } from '@/components/views/quizservice/records';
import { texts } from '@/language/texts';

import {
  getQuestionSelectionColor,
  hasVerdicts,
  QuestionSelectionType,
  selectionNameOf,
  selectionTypeOf,
} from './QuestionSelectionType';

interface Props {
  question: QuizServiceQuestion;
  /** Within its section. */
  questionIndex: number;
  isCurrent: boolean;
  isRevealType: boolean;
  onPress: (question: QuizServiceQuestion) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
}

export const QuestionCircle = memo(function QuestionCircle({
  question,
  questionIndex,
  isCurrent,
  isRevealType,
  onPress,
  onLayout,
}: Props) {
  const type = isCurrent ? QuestionSelectionType.Current : selectionTypeOf(question, isRevealType);
  const { textColor, ...circle } = getQuestionSelectionColor(type, useQuizTheme().colors);
  // Where answers are revealed, nobody may look ahead.
  const isDisable = isRevealType && !isCurrent && !hasVerdicts(question);
  const number = String(questionIndex + 1);

  return (
    <AppTouchable
      touchableNeutral
      testID={isCurrent ? 'currentQuestionCircle' : undefined}
      aria-label={`${texts().quizRevamp.question} ${number}, ${selectionNameOf(type)}`}
      disabled={isDisable}
      style={CommonStyles.topBarButtonContainer}
      onPress={() => onPress(question)}
      onLayout={onLayout}
    >
      <View style={[styles.circle, circle, isDisable && styles.disabled]}>
        <QuizText type={TextType.SSEMIBOLD} allowFontScaling={false} style={{ color: textColor }}>
          {number}
        </QuizText>
      </View>
    </AppTouchable>
  );
});

const styles = StyleSheet.create({
  circle: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 16,
  },
  disabled: { opacity: 0.5 },
});
