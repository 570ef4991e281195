import { useEffect, useRef, useState } from 'react';

import { showNotice } from '@/components/notice/showNotice';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { texts } from '@/language/texts';
import { QuizParticipantService } from '@/models/quiz/QuizParticipantService';
import type { QuizSettings } from '@/models/quiz/QuizSettings';

export interface QuizStart {
  quizSettings: QuizSettings;
  /** The variant in use. */
  activityId: number;
  isHostedModule?: boolean;
  moduleId?: number;
  /** The server has accepted the start. */
  onUpdateQuizParticipantStatus: () => void;
}

/** Tells the server that the attempt begins: once, however often it is pressed. */
export function useQuizStart({ quizSettings, activityId, isHostedModule, moduleId, ...owner }: QuizStart) {
  const [isStarting, setIsStarting] = useState(false);
  const request = useRef<AbortController>(undefined);
  const dismissFailure = useRef<() => void>(undefined);
  const onStarted = useLatestCallback(owner.onUpdateQuizParticipantStatus);
  useEffect(() => () => request.current?.abort(), []);

  async function start() {
    if (request.current) return;
    const { signal } = (request.current = new AbortController());
    setIsStarting(true);
    dismissFailure.current?.();
    if (quizSettings.isProctoredQuizEnabled())
      QuizParticipantService.deleteExistingProctoredDetails(activityId);
    try {
      await QuizParticipantService.updateQuizParticipantStatus(activityId, isHostedModule, moduleId);
    } catch {
      if (signal.aborted) return;
      request.current = undefined;
      setIsStarting(false);
      dismissFailure.current = showNotice({ text: texts().common.alert.somethingWentWrong, color: 'ALERT' });
      return;
    }
    if (!signal.aborted) onStarted();
  }

  return { isStarting, start };
}
