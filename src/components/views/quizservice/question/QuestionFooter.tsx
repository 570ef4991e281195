import { StyleSheet, View } from 'react-native';

import { CommonStyles } from '@/components/styles/CommonStyles';
import { isNextDisabled, nextButtonLabelOf } from '@/components/views/quizservice/attempt/nextButton';
import { AnimatedButton, AnimatedButtonType } from '@/components/views/quizservice/look/AnimatedButton';
import { useQuizState } from '@/components/views/quizservice/store/QuizStoreProvider';
import { texts } from '@/language/texts';

interface Props {
  onPressNext: () => void;
  onPressPrevious: () => void;
}

export function QuestionFooter({ onPressNext, onPressPrevious }: Props) {
  const { activeQuestionIndex, isSaving, isSubmitting } = useQuizState((state) => state.questionViewState);
  const nextButtonText = useQuizState(nextButtonLabelOf);
  const disableNext = useQuizState(isNextDisabled);

  return (
    <View style={[CommonStyles.readingColumn, styles.row]}>
      {activeQuestionIndex > 0 && (
        <AnimatedButton
          type={AnimatedButtonType.Secondary}
          title={texts().quizRevamp.prev}
          containerStyle={styles.button}
          onPress={onPressPrevious}
        />
      )}
      <AnimatedButton
        type={AnimatedButtonType.Primary}
        title={nextButtonText}
        isLoading={isSaving || isSubmitting}
        disabled={disableNext}
        containerStyle={[styles.button, styles.atEnd]}
        onPress={onPressNext}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, padding: 16, paddingTop: 8 },
  button: { flexShrink: 1, minWidth: 112 },
  atEnd: { marginStart: 'auto' },
});
