import type { ModalRef } from '@/components/dialogs/ModalBox';
import { AlertModalType, QuizAlertModal } from '@/components/views/quizservice/look/QuizAlertModal';
import { getUnAnsweredQuestionsCount } from '@/components/views/quizservice/store/questions';
import { useQuizState } from '@/components/views/quizservice/store/QuizStoreProvider';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';

interface Props {
  ref: ModalRef;
  onSubmitQuiz: () => void;
}

/** Asks before the submission, or says why there can't be one yet. */
export function SubmitQuizAlert({ ref, onSubmitQuiz }: Props) {
  const openCount = useQuizState(({ questionViewState: { questions, selectedQuestion } }) =>
    getUnAnsweredQuestionsCount(questions, selectedQuestion),
  );
  const areMandatory = useQuizState((state) => state.quizBaseState.quizSettings.allQuestionsMandatory);

  return (
    <QuizAlertModal
      {...wordingOf(openCount, areMandatory)}
      ref={ref}
      alertType={AlertModalType.Error}
      onPrimaryButtonClick={onSubmitQuiz}
      onSecondaryButtonClick={() => ref.current?.close()}
    />
  );
}

function wordingOf(unAnsweredQuestionsCount: number, areMandatory: boolean) {
  const { common, quizRevamp } = texts();
  const { quizSubmitConfirmation, quizMandatoryAnswerAlert, quizAnswerAlert } = quizRevamp.alert;

  if (unAnsweredQuestionsCount === 0) {
    return {
      message: quizSubmitConfirmation,
      primaryButtonText: common.yesText,
      secondaryButtonText: common.noText,
    };
  }
  return {
    message: areMandatory
      ? stringTemplateParser(quizMandatoryAnswerAlert, { unAnsweredQuestionsCount })
      : quizAnswerAlert,
    primaryButtonText: areMandatory ? '' : quizRevamp.submitQuiz,
    secondaryButtonText: common.cancelText,
  };
}
