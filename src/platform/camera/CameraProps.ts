import type { Ref } from 'react';

/** The numbers by which the face service knows how a phone is held. */
export const CameraOrientations = {
  PORTRAIT: 1,
  PORTRAIT_UPSIDE_DOWN: 2,
  LANDSCAPE_LEFT: 3,
  LANDSCAPE_RIGHT: 4,
} as const;

/** A JPEG, turned upright, without EXIF data. */
interface CameraPicture {
  uri: string;
  deviceOrientation: number;
  pictureOrientation: number;
}

export interface CameraHandle {
  /** `quality` is from 0 to 1. Rejects while the camera isn't ready. */
  takePictureAsync(options?: { quality?: number }): Promise<CameraPicture>;
}

export interface Barcode {
  /** "qr", "ean13" and so on, alike on all platforms. */
  type: string;
  data: string;
}

export interface CameraProps {
  ref?: Ref<CameraHandle>;
  type: 'front' | 'back';
  /** Off, the focus is found once and then stays. */
  autoFocus: boolean;
  flashMode: 'off' | 'on' | 'auto';
  captureAudio: boolean;
  playSoundOnCapture: boolean;
  /** The front camera's pictures are as its preview shows them. */
  mirrorImage: boolean;
  /** Codes are read only while this is given. The same one is told again as long as it is in view. */
  onBarcodeRead?: (barcode: Barcode) => void;
  onCameraReady?: () => void;
  onMountError?: () => void;
}
