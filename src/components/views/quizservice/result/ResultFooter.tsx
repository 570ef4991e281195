import { StyleSheet, View } from 'react-native';

import { CommonStyles } from '@/components/styles/CommonStyles';
import { startReAttempt, startReview } from '@/components/views/quizservice/attempt/moves';
import { AnimatedButton, AnimatedButtonType } from '@/components/views/quizservice/look/AnimatedButton';
import { useQuizState, useQuizStore } from '@/components/views/quizservice/store/QuizStoreProvider';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';

/** Two buttons to a row: the way back stands under review and re-attempt where both are offered. */
export function ResultFooter({ onLeave }: { onLeave: () => void }) {
  const store = useQuizStore();
  const { submitAllResponse: result, questions } = useQuizState((state) => state.questionViewState);
  const words = texts().quizRevamp.result;
  const button = { numberOfLines: 2, containerStyle: styles.button };

  return (
    <View style={[CommonStyles.readingColumn, styles.footer]}>
      {result.visibilityOfReviewButton && questions.length > 0 ? (
        <AnimatedButton
          {...button}
          type={AnimatedButtonType.Secondary}
          title={words.reviewQuestions}
          onPress={() => startReview(store)}
        />
      ) : null}
      {result.visibilityOfReAttemptButton ? (
        <AnimatedButton
          {...button}
          type={AnimatedButtonType.Secondary}
          title={stringTemplateParser(words.reAttempt, {
            reAttemptCount: result.leftAttempts,
          })}
          onPress={() => startReAttempt(store)}
        />
      ) : null}
      <AnimatedButton
        {...button}
        type={AnimatedButtonType.Primary}
        title={words.backToModule}
        onPress={onLeave}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, padding: 16, paddingTop: 12 },
  button: { flexGrow: 1, flexBasis: '40%', paddingHorizontal: 12 },
});
