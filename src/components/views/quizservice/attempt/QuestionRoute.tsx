import { EmptyView } from '@/components/lists/EmptyView';
import { QuizBackButton } from '@/components/views/quizservice/look/QuizBackButton';
import { QuizLayout } from '@/components/views/quizservice/QuizLayout';
import { texts } from '@/language/texts';
import type { ScreenProps } from '@/navigation/slots';

/** The questions live inside their player, which holds the attempt. Opened by its name, the view has no quiz. */
export function QuestionRoute({ navigation }: ScreenProps<'NewObjectiveQuizQuestionView'>) {
  return (
    <QuizLayout isMask>
      <QuizBackButton onPress={() => navigation.goBack()} />
      <EmptyView isSVG text={texts().activity.notAvailable} ctrStyle={{ backgroundColor: 'transparent' }} />
    </QuizLayout>
  );
}
