import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AnimatedTouchable } from '@/components/views/quizservice/look/AnimatedTouchable';
import {
  ON_SUCCESS_COLOR,
  ON_VERDICT_COLOR,
  type QuizColors,
} from '@/components/views/quizservice/look/quizColors';
import { QuizHtml } from '@/components/views/quizservice/look/QuizHtml';
import { useQuizTheme } from '@/components/views/quizservice/look/useQuizTheme';
import type { QuizAnswerOption } from '@/components/views/quizservice/records';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';

import { type OptionState, optionStateOf } from './optionStateOf';
import { SHIMMER_HEIGHT, ShimmerImage } from './ShimmerImage';

interface Props {
  option: QuizAnswerOption;
  isSelected: boolean;
  /** One of several that may be chosen together. */
  isMultiple: boolean;
  canShowAnswer: boolean;
  isDisable: boolean;
  onSelect: (optionNumber: number) => void;
}

const looksOf = (
  colors: QuizColors,
): Record<OptionState, { box: string; border?: string; text: string }> => ({
  correct: { box: colors.successColor, text: ON_SUCCESS_COLOR },
  wrong: { box: colors.errorColor, text: ON_VERDICT_COLOR },
  selected: { box: colors.buttonBackground, text: colors.buttonText },
  plain: { box: colors.background, border: colors.secondaryBorderColor, text: colors.textColor },
});

export const QuestionOptionRow = memo(function QuestionOptionRow({
  option,
  isSelected,
  isMultiple,
  canShowAnswer,
  isDisable,
  onSelect,
}: Props) {
  const state = optionStateOf(option, isSelected, canShowAnswer);
  const { box, border = box, text } = looksOf(useQuizTheme().colors)[state];

  return (
    <AnimatedTouchable
      role={isMultiple ? 'checkbox' : 'radio'}
      aria-checked={isSelected}
      disabled={isDisable}
      containerStyle={[styles.row, { backgroundColor: box, borderColor: border }]}
      onPress={() => onSelect(option.optionNumber)}
    >
      <View style={styles.line}>
        <View style={styles.words}>
          <QuizHtml html={option.text} color={text} ground={box} />
        </View>
        <View style={styles.mark}>
          {(state === 'correct' || state === 'wrong') && (
            <VerdictMark isCorrect={state === 'correct'} color={text} />
          )}
        </View>
      </View>
      {option.imageUrl ? (
        <ShimmerImage key={option.imageUrl} imageUrl={option.imageUrl} maxHeight={SHIMMER_HEIGHT} />
      ) : null}
    </AnimatedTouchable>
  );
});

const MARK_SIZE = 18;

/** Green and red alone say nothing to some eyes, nor to a screen reader. */
function VerdictMark({ isCorrect, color }: { isCorrect: boolean; color: string }) {
  const { correct, wrong } = texts().quizRevamp.result;
  return (
    <Glyph
      name={isCorrect ? AppImages.tickSVG2 : AppImages.cancelSVG}
      size={MARK_SIZE}
      color={color}
      accessibilityLabel={isCorrect ? correct : wrong}
    />
  );
}

const styles = StyleSheet.create({
  row: { justifyContent: 'center', gap: 8, minHeight: 48, padding: 12, borderWidth: 1, borderRadius: 7 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  words: { flex: 1 },
  mark: { width: MARK_SIZE },
});
