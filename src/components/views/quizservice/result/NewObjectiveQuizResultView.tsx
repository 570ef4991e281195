import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { CommonStyles } from '@/components/styles/CommonStyles';
import { TextType } from '@/components/text/AppText';
import { QuizBackButton } from '@/components/views/quizservice/look/QuizBackButton';
import { QuizText } from '@/components/views/quizservice/look/QuizText';
import { useQuizSound } from '@/components/views/quizservice/look/useQuizSound';
import { useQuizState } from '@/components/views/quizservice/store/QuizStoreProvider';
import { EventBus } from '@/core/state/EventBus';
import { texts } from '@/language/texts';
import { useBack } from '@/platform/back/useBack';

import { AttemptSummaryList } from './AttemptSummaryList';
import { outcomeOf } from './outcomeOf';
import { ResultAnswerCounts } from './ResultAnswerCounts';
import { ResultFooter } from './ResultFooter';
import { ResultScoreCard } from './ResultScoreCard';

/** How the attempt went, and the ways on from there. */
export function NewObjectiveQuizResultView({ onBack }: { onBack: () => void }) {
  const result = useQuizState((state) => state.questionViewState.submitAllResponse);
  const { score, isFail, title } = outcomeOf(result);
  const scroller = useRef<ScrollView>(null);
  const words = texts().quizRevamp.result;
  useResultSound(isFail);

  function leave() {
    EventBus.fire('refreshAfterQuizV2Complete');
    onBack();
  }
  useBack(() => {
    leave();
    return true;
  });

  return (
    <View style={CommonStyles.flex}>
      <QuizBackButton onPress={leave} />
      <ScrollView
        ref={scroller}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[CommonStyles.readingColumn, styles.column, !score && styles.centred]}
      >
        <QuizText role="heading" type={TextType.LSEMIBOLD} style={styles.heading}>
          {words[title]}
        </QuizText>
        <ResultScoreCard score={score} isFail={isFail} />
        {score && (
          <View style={styles.details}>
            <QuizText role="heading" type={TextType.MBOLD} style={styles.heading}>
              {words.yourScore}
            </QuizText>
            <ResultAnswerCounts lastAttemptedResult={score} />
            <AttemptSummaryList
              summaryResult={result.summaryResult}
              onOpen={() => scroller.current?.scrollToEnd()}
              onClose={() => scroller.current?.scrollTo({ y: 0 })}
            />
          </View>
        )}
      </ScrollView>
      <ResultFooter onLeave={leave} />
    </View>
  );
}

/** Only after a submission that completed the activity: not for an old result, nor on the way back from a review. */
function useResultSound(isFail: boolean) {
  const isDue = useQuizState(
    ({ quizBaseState }) => quizBaseState.isMarkAsComplete && !quizBaseState.isReviewQuestions,
  );
  const { playAudio } = useQuizSound(isFail ? 'fail' : 'fanfare');
  useEffect(() => {
    if (isDue) playAudio();
  }, [isDue, isFail, playAudio]);
}

const styles = StyleSheet.create({
  column: { flexGrow: 1, gap: 24, paddingHorizontal: 16, paddingVertical: 8 },
  centred: { justifyContent: 'center', paddingBottom: 64 },
  heading: { textAlign: 'center' },
  details: { gap: 8 },
});
