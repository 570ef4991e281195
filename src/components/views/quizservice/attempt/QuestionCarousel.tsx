import { StyleSheet, View } from 'react-native';

import { Pager } from '@/components/pager/Pager';
import { CommonStyles, READING_WIDTH } from '@/components/styles/CommonStyles';
import { QuestionCard } from '@/components/views/quizservice/question/QuestionCard';
import { useQuizState, useQuizStore } from '@/components/views/quizservice/store/QuizStoreProvider';

import { goToIndex } from './moves';
import { isSwipingAllowed } from './nextButton';

const GAP = 12;
const SIDES = 32;

/** A page is a card with half a gap on each side. It starts on a whole point, so that its texts aren't rounded. */
function pageWidthIn(width: number) {
  const card = Math.min(0.88 * width, READING_WIDTH - SIDES);
  return width - 2 * Math.round((width - card) / 2) + GAP;
}

/** Follows the store's active question, and tells it of swipes. */
export function QuestionCarousel() {
  const store = useQuizStore();
  const questions = useQuizState((state) => state.questionViewState.questions);
  const activeQuestionIndex = useQuizState((state) => state.questionViewState.activeQuestionIndex);
  const allowSnapToItem = useQuizState(isSwipingAllowed);

  return (
    <Pager
      testID="questionCarousel"
      style={CommonStyles.flex}
      items={questions}
      index={activeQuestionIndex}
      onIndexChange={(index) => goToIndex(store, index)}
      swipes={allowSnapToItem}
      pageWidthIn={pageWidthIn}
      builtAround={2}
      renderIndicator={() => null}
      renderPage={(question, { isCurrent }) => (
        <View style={styles.page}>
          <QuestionCard item={question} isActiveQuestion={isCurrent} />
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  // The card's shadow needs the room above and below.
  page: { position: 'absolute', top: 4, bottom: 8, start: GAP / 2, end: GAP / 2 },
});
