import type { FaceValidationAnswer } from '@/models/quiz/proctoringRequests';
import { QuizParticipantService } from '@/models/quiz/QuizParticipantService';
import type { CameraHandle } from '@/platform/camera/CameraProps';
import { discardPicture } from '@/platform/camera/discardPicture';

const CHECK_EVERY_S = 5;
const PICTURE_RETRY_MS = 1000;
/** After a check that failed, or a camera that didn't start. */
export const RETRY_MS = 5000;

interface Reports {
  onOrientation: (deviceOrientation: number) => void;
  onResult: (answer: FaceValidationAnswer) => void;
  /** No picture, or no verdict on it. */
  onFailure: () => void;
}

/** Has a picture judged every few seconds, one at a time. Returns the function that ends it; nothing is told after that. */
export function watchLearner(quizId: number, camera: CameraHandle, reports: Reports) {
  let isStopped = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  /** Resolves with the wait before the next one. */
  async function check() {
    const picture = await camera.takePictureAsync({ quality: 0.2 }).catch(() => undefined);
    if (!picture) return failed(PICTURE_RETRY_MS);
    try {
      if (isStopped) return 0;
      reports.onOrientation(picture.deviceOrientation);
      const sentAt = Date.now();
      const answer = await QuizParticipantService.validateFace(quizId, picture);
      if (!isStopped) reports.onResult(answer);
      // A clock that is set back meanwhile mustn't buy a longer pause.
      const seconds = Math.max(0, Math.floor((Date.now() - sentAt) / 1000));
      return Math.max(0, CHECK_EVERY_S - seconds) * 1000;
    } catch {
      return failed(RETRY_MS);
    } finally {
      discardPicture(picture.uri);
    }
  }

  function failed(wait: number) {
    if (!isStopped) reports.onFailure();
    return wait;
  }

  async function run() {
    const wait = await check();
    if (!isStopped) timer = setTimeout(run, wait);
  }

  void run();
  return () => {
    isStopped = true;
    clearTimeout(timer);
  };
}
