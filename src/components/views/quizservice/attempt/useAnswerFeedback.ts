import { useEffect } from 'react';

import { announce } from '@/components/text/Announcement';
import { useQuizSound } from '@/components/views/quizservice/look/useQuizSound';
import type { AnswerSaveResponse } from '@/components/views/quizservice/records';
import { choiceOf, isSameChoice } from '@/components/views/quizservice/store/questions';
import { useQuizState, useQuizStore } from '@/components/views/quizservice/store/QuizStoreProvider';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { texts } from '@/language/texts';
import { HapticFeedbackType } from '@/platform/device/HapticFeedbackType';
import { triggerHapticFeedback } from '@/platform/device/triggerHapticFeedback';

import { revealRulesOf } from './revealRules';

/** Lets the learner hear and feel the verdict on the question in view, once for each save. */
export function useAnswerFeedback() {
  const store = useQuizStore();
  const response = useQuizState((state) => state.questionViewState.answerSaveResponse);
  const right = useQuizSound('right');
  const wrong = useQuizSound('wrong');

  const giveVerdict = useLatestCallback(({ questionConcept }: AnswerSaveResponse) => {
    const { activeQuestion, activeQuestionId } = store.getState().questionViewState;
    if (!revealRulesOf(store.getState()).isRevealType || questionConcept?.questionId !== activeQuestionId)
      return;
    const correct = (questionConcept.answers ?? []).filter(({ isCorrect }) => isCorrect);
    const chosen = choiceOf(activeQuestion);
    const isRight =
      chosen.length > 0 &&
      isSameChoice(
        chosen,
        correct.map(({ optionNumber }) => optionNumber),
      );
    const words = texts().quizRevamp.result;
    announce(isRight ? words.correct : words.wrong);
    (isRight ? right : wrong).playAudio();
    triggerHapticFeedback(
      isRight ? HapticFeedbackType.NOTIFICATION_SUCCESS : HapticFeedbackType.NOTIFICATION_ERROR,
    );
  });

  useEffect(() => {
    if (response) giveVerdict(response);
  }, [response, giveVerdict]);
}
