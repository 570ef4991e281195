import type { PickedMedia } from '@/platform/pickers/DevicePickers';

import { FileErrorTypes } from '../attachment/Attachment';

export const FILE_PICKER_OPTIONS_ID = {
  CAMERA: 'camera',
  VIDEO: 'video',
  RECORD_AUDIO: 'record_audio',
  FILES: 'files',
  AUDIO: 'audio',
  GALLERY: 'gallery',
} as const;

export type FilePickerOptionId = (typeof FILE_PICKER_OPTIONS_ID)[keyof typeof FILE_PICKER_OPTIONS_ID];

interface Picked {
  response: PickedMedia;
  error?: null;
}

interface NotPicked {
  response?: unknown;
  error: true | Error;
  customReason: typeof FileErrorTypes.PICKERERROR;
}

/** Test `error` first: without one, `response` is the file. */
export type PickOutcome = Picked | NotPicked;
export type FilePickerResult = PickOutcome & { id: FilePickerOptionId };

export const notPicked = (cause?: unknown, response?: unknown): NotPicked => ({
  error: cause instanceof Error ? cause : true,
  response,
  customReason: FileErrorTypes.PICKERERROR,
});
