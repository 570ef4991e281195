import { ArtifactType } from '@/models/codes/artifactCodes';

export interface Attention {
  /** Unknown until the content shows. */
  artifactType?: string;
  /** Its screen is the top one, and the app is open. */
  isInFront: boolean;
  isPlaying: boolean;
  /** Neither opened nor dragged for a while. */
  isIdle: boolean;
}

/** Whether this moment belongs to the time spent on an artifact. */
export function isCounting({ artifactType, isInFront, isPlaying, isIdle }: Attention) {
  switch (artifactType) {
    case undefined:
      return false;
    case ArtifactType.PODCAST:
      return isPlaying;
    // A phone halts a video with the app, and may tell of it only when the learner is back.
    case ArtifactType.VIDEO:
      return isPlaying && isInFront;
    default:
      return isInFront && !isIdle;
  }
}
