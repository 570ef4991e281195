import type { ActivityPlayerProps } from '@/components/views/activities/ActivityPlayerProps';
import { QuestionSelector } from '@/components/views/quizservice/palette/QuestionSelector';
import { QuestionFooter } from '@/components/views/quizservice/question/QuestionFooter';
import { SubmitQuizAlert } from '@/components/views/quizservice/question/SubmitQuizAlert';
import { QuizLoadingMask } from '@/components/views/quizservice/QuizLoadingMask';
import { useQuizState } from '@/components/views/quizservice/store/QuizStoreProvider';
import { texts } from '@/language/texts';

import { QuestionCarousel } from './QuestionCarousel';
import { QuizQuestionsHeader } from './QuizQuestionsHeader';
import { useAnswerFeedback } from './useAnswerFeedback';
import { useQuestionNavigator } from './useQuestionNavigator';
import { useSaveOnLeaving } from './useSaveOnLeaving';

interface Props extends Pick<ActivityPlayerProps, 'navigation'> {
  onBack: () => void;
  /** The attempt has been submitted. */
  onComplete: () => void;
}

/** The questions of a running attempt, or of a submitted one under review. */
export function NewObjectiveQuizQuestionView({ navigation, onBack, onComplete }: Props) {
  const hasQuestions = useQuizState((state) => state.questionViewState.questions.length > 0);
  const { modalRef, onPressNext, onPressPrevious, onClickHeaderButton, onQuestionAlertSubmit, onTimeOut } =
    useQuestionNavigator(onComplete);
  useAnswerFeedback();
  useSaveOnLeaving(navigation);

  if (!hasQuestions) return <QuizLoadingMask text={texts().quizRevamp.loading.questions} />;
  return (
    <>
      <QuizQuestionsHeader
        onClickBack={onBack}
        onClickQuizActionButton={onClickHeaderButton}
        onTimeOut={onTimeOut}
      />
      <QuestionSelector />
      <QuestionCarousel />
      <QuestionFooter {...{ onPressNext, onPressPrevious }} />
      <SubmitQuizAlert ref={modalRef} onSubmitQuiz={onQuestionAlertSubmit} />
    </>
  );
}
