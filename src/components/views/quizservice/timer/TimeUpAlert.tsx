import { useEffect, useState } from 'react';

import { AlertModalType, QuizAlertModal } from '@/components/views/quizservice/look/QuizAlertModal';
import { texts } from '@/language/texts';

export interface TimeUpActions {
  /** Submits the attempt, and says whether that worked. */
  onComplete: () => Promise<boolean>;
  onLeave: () => void;
}

/** Longer than this, nobody should have to watch a dead line. The submission goes on behind. */
const PATIENCE_MS = 10_000;

/** It stays until the result takes its place. Once a submission has failed or takes long, it also offers a way out. */
export function TimeUpAlert({ isOpen, onComplete, onLeave }: TimeUpActions & { isOpen: boolean }) {
  const [isBusy, setIsBusy] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  const [isSlow, setIsSlow] = useState(false);
  const { common, quizRevamp } = texts();
  const { timeUp } = quizRevamp.alert;

  useEffect(() => {
    if (!isBusy) return;
    const timer = setTimeout(() => setIsSlow(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [isBusy]);

  async function submit() {
    setIsBusy(true);
    if (await onComplete()) return;
    setIsBusy(false);
    setHasFailed(true);
  }

  return (
    <QuizAlertModal
      isOpen={isOpen}
      isBusy={isBusy}
      alertType={AlertModalType.Waring}
      message={hasFailed ? `${timeUp}\n\n${common.alert.somethingWentWrong}` : timeUp}
      primaryButtonText={common.okay}
      onPrimaryButtonClick={() => void submit()}
      secondaryButtonText={hasFailed || isSlow ? common.leaveText : ''}
      onSecondaryButtonClick={onLeave}
    />
  );
}
