export interface MediaSettings {
  cameraType?: 'back' | 'front';
  mediaType?: 'photo' | 'video' | 'mixed';
  includeBase64?: boolean;
  /** Of a photo, from 0 to 1. */
  quality?: number;
  maxWidth?: number;
  maxHeight?: number;
  videoQuality?: 'low' | 'medium' | 'high';
  /** In seconds. */
  durationLimit?: number;
  /** In bytes. A film that the app makes itself ends there; the device's camera knows no such limit. */
  sizeLimit?: number;
  allowsEditing?: boolean;
}

export interface PickedMedia {
  uri: string;
  /** Empty when the device gives none; so is the type. */
  fileName: string;
  type: string;
  fileSize?: number;
  width?: number;
  height?: number;
  duration?: number;
  base64?: string;
}

export interface PickedDocument {
  uri: string;
  name: string;
  type: string;
  size?: number;
}

/** Each gives one item, nothing when the user backs out, and rejects when the device fails or refuses. */
export interface DevicePickers {
  /** Whether the camera keeps to a film's `videoQuality`. Where it doesn't, the app must film by itself. */
  readonly limitsFilms: boolean;
  camera(settings: MediaSettings): Promise<PickedMedia | undefined>;
  library(settings: MediaSettings): Promise<PickedMedia | undefined>;
  document(mimeFilter: string): Promise<PickedDocument | undefined>;
}
