import type { ModalRef } from '@/components/dialogs/ModalBox';
import { AlertModalType, QuizAlertModal } from '@/components/views/quizservice/look/QuizAlertModal';
import { getUnAnsweredQuestionsCount } from '@/components/views/quizservice/store/questions';
import { useQuizState } from '@/components/views/quizservice/store/QuizStoreProvider';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import { texts } from '@/language/texts';

interface Props {
  modalRef: ModalRef;
  onSubmitQuiz: () => void;
}

/** Asks before the submission, or says why there can't be one yet. */
export function SubmitQuizAlert({ modalRef, onSubmitQuiz }: Props) {
  const openCount = useQuizState(({ questionViewState: { questions, selectedQuestion } }) =>
    getUnAnsweredQuestionsCount(questions, selectedQuestion),
  );
  const areMandatory = useQuizState((state) => state.quizBaseState.quizSettings.allQuestionsMandatory);

  return (
    <QuizAlertModal
      {...wordingOf(openCount, areMandatory)}
      forwardedRef={modalRef}
      alertType={AlertModalType.Error}
      onPrimaryButtonClick={onSubmitQuiz}
      onSecondaryButtonClick={() => modalRef.current?.close()}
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
      ? CurrentLanguage.stringTemplateParser(quizMandatoryAnswerAlert, { unAnsweredQuestionsCount })
      : quizAnswerAlert,
    primaryButtonText: areMandatory ? '' : quizRevamp.submitQuiz,
    secondaryButtonText: common.cancelText,
  };
}
