import { useEffect, useRef, useState } from 'react';

import { currentNotice, showNotice } from '@/components/notice/showNotice';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { texts } from '@/language/texts';
import { type AppStateName, onAppStateChange } from '@/platform/app/appState';
import { type CameraHandle, CameraOrientations } from '@/platform/camera/CameraProps';

import { faceWarning } from './faceWarning';
import { RETRY_MS, watchLearner } from './watchLearner';

const LONGEST_ABSENCE_MS = 10_000;

type Phase = 'starting' | 'capturing' | 'failed' | 'away';
/** Of the last try at a check. */
export type Outcome = 'clean' | 'issue' | 'unchecked';

/** Keeps a camera watching while the app is in front, and warns the learner of what it sees. */
export function useProctoring(quizId: number, onAwayTooLong: () => void) {
  const cameraRef = useRef<CameraHandle>(null);
  const [phase, setPhase] = useState<Phase>('starting');
  const [outcome, setOutcome] = useState<Outcome>('clean');
  const orientation = useRef<number>(CameraOrientations.PORTRAIT);
  const leftAt = useRef<number>(undefined);
  // Only these two are ever taken away: another notice may tell of a failed submission.
  const notices = useRef<{ dismissWarning?: () => void; dismissRotate?: () => void }>({});

  const dismissNotices = useLatestCallback(() =>
    Object.values(notices.current).forEach((dismiss) => dismiss?.()),
  );
  useEffect(() => dismissNotices, [dismissNotices]);

  useEffect(() => {
    if (phase !== 'capturing' || !cameraRef.current) return;
    return watchLearner(quizId, cameraRef.current, {
      onOrientation(held) {
        if (held !== orientation.current && held !== CameraOrientations.PORTRAIT)
          notices.current.dismissRotate = showNotice({
            text: texts().activity.quiz.unsupportedOrientation,
            color: 'ALERT',
          });
        orientation.current = held;
      },
      onResult(answer) {
        const warning = faceWarning(answer);
        setOutcome(warning ? 'issue' : 'clean');
        if (!warning) notices.current.dismissWarning?.();
        // The camera is back right after a failed submission. A warning can wait for the next check; that news can't.
        else if (currentNotice()?.text !== texts().common.alert.somethingWentWrong)
          notices.current.dismissWarning = showNotice({ text: warning, color: 'WARNING' });
      },
      onFailure: () => setOutcome('unchecked'),
    });
  }, [phase, quizId]);

  useEffect(() => {
    if (phase !== 'failed') return;
    const timer = setTimeout(() => setPhase('starting'), RETRY_MS);
    return () => clearTimeout(timer);
  }, [phase]);

  const followApp = useLatestCallback((state: AppStateName) => {
    // Before the camera runs, it is the system's question about the permission that covers the app.
    if (state === 'background' && phase === 'capturing') {
      leftAt.current = Date.now();
      setPhase('away');
    }
    if (state !== 'active' || leftAt.current === undefined) return;
    const absence = Date.now() - leftAt.current;
    leftAt.current = undefined;
    setPhase((now) => (now === 'away' ? 'starting' : now));
    if (absence <= LONGEST_ABSENCE_MS) return;
    dismissNotices();
    onAwayTooLong();
  });
  useEffect(() => onAppStateChange(followApp), [followApp]);

  const enter = (next: Phase) => setPhase((now) => (now === 'away' ? now : next));
  function onMountError() {
    setOutcome('unchecked');
    enter('failed');
  }
  return { phase, outcome, camera: { cameraRef, onCameraReady: () => enter('capturing'), onMountError } };
}
