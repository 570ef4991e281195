import { useEffect } from 'react';

import { QuizRevampService } from '@/components/views/quizservice/QuizRevampService';
import { useQuizState } from '@/components/views/quizservice/store/QuizStoreProvider';
import { createHeartbeat } from '@/core/heartbeat';

/** Tells the service that this device is still here, whatever view is shown. */
export function useExaminerTokenHeartbeat() {
  const quizId = useQuizState((state) => state.quizBaseState.quizId);
  useEffect(() => {
    if (!quizId) return;
    const heartbeat = createHeartbeat({ seconds: 30 }, () => QuizRevampService.updateExaminerToken(quizId));
    heartbeat.start();
    return heartbeat.stop;
  }, [quizId]);
}
