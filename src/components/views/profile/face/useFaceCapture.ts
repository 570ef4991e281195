import { useEffect, useRef, useState } from 'react';

import { ProctoringIdentityService } from '@/components/views/quiz/proctoring/ProctoringIdentityService';
import { texts } from '@/language/texts';
import type { CameraHandle } from '@/platform/camera/CameraProps';
import { discardPicture } from '@/platform/camera/discardPicture';

export const FaceCaptureStep = {
  CAPTURING: 1,
  CAPTURED: 2,
  VALIDATING: 3,
  FAILED: 4,
  UPLOADING: 5,
} as const;
type FaceCaptureStep = (typeof FaceCaptureStep)[keyof typeof FaceCaptureStep];

interface Capture {
  step: FaceCaptureStep;
  /** The camera can take a picture. */
  isReady?: boolean;
  photo?: string;
  errorText?: string;
}

const { CAPTURING, CAPTURED, VALIDATING, FAILED, UPLOADING } = FaceCaptureStep;
const VALID = 200;

/** What is wrong with a photo, by the face service's code. */
function defectText(code: number | undefined) {
  const { faceCapture } = texts().activity.quiz;
  switch (code) {
    case 204:
      return faceCapture.unableToDetectFace;
    case 401:
      return faceCapture.multipleFaces;
    case 402:
      return faceCapture.faceNotValid;
    default:
      return faceCapture.captureDefect;
  }
}

/** From the camera to a photo that the face service accepts. */
export function useFaceCapture() {
  const camera = useRef<CameraHandle>(null);
  const isTaking = useRef(false);
  const [capture, setCapture] = useState<Capture>({ step: CAPTURING });
  const { photo } = capture;

  useEffect(() => (photo ? () => discardPicture(photo) : undefined), [photo]);

  const fail = (errorText: string) => setCapture((now) => ({ ...now, step: FAILED, errorText }));
  const failToCapture = () => fail(texts().activity.quiz.faceCapture.couldNotTakePicture);

  async function take() {
    if (isTaking.current || !camera.current) return;
    isTaking.current = true;
    try {
      const { uri } = await camera.current.takePictureAsync({ quality: 0.2 });
      setCapture({ step: CAPTURED, photo: uri });
    } catch {
      failToCapture();
    } finally {
      isTaking.current = false;
    }
  }

  async function submit() {
    if (!photo) return;
    setCapture({ step: VALIDATING, photo });
    try {
      const { status_code } = await ProctoringIdentityService.validateForFacialLandmarks(photo);
      if (status_code === VALID) setCapture({ step: UPLOADING, photo });
      else fail(defectText(status_code));
    } catch {
      fail(texts().common.alert.somethingWentWrong);
    }
  }

  return {
    ...capture,
    camera,
    take: () => void take(),
    submit: () => void submit(),
    becomeReady: () => setCapture((now) => ({ ...now, isReady: true })),
    startAnew: () => setCapture({ step: CAPTURING }),
    fail,
    failToCapture,
  };
}
