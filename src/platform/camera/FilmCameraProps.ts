import type { Ref } from 'react';

import type { PickedMedia } from '@/platform/pickers/DevicePickers';

export interface FilmLimits {
  seconds: number;
  /** None unless it is given. */
  bytes?: number;
}

export interface FilmCameraHandle {
  /**
   * Films until it is stopped, reaches a limit or the app is left, and gives what there is by then. Rejects while the
   * camera isn't ready, and where nothing could be filmed.
   */
  film(limits: FilmLimits): Promise<PickedMedia>;
  stop(): void;
}

export interface FilmCameraProps {
  ref: Ref<FilmCameraHandle>;
  /** Another one ends the film. */
  type: 'front' | 'back';
  onCameraReady: () => void;
  onMountError: () => void;
}
