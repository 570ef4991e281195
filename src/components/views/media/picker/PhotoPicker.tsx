import type { Ref } from 'react';

import { showNotice } from '@/components/notice/showNotice';
import { texts } from '@/language/texts';
import type { PickedMedia } from '@/platform/pickers/DevicePickers';

import { Attachment } from '../attachment/Attachment';
import { FilePicker, type FilePickerHandle } from './FilePicker';
import type { FilePickerResult } from './FilePickerResult';

interface Props {
  ref: Ref<FilePickerHandle>;
  /** The longest side of the picture. */
  maxSize?: number;
  /** Fails where the picture can't be read. */
  onPick: (photo: PickedMedia) => Promise<void>;
}

/** Takes or chooses a picture that is small enough to be sent within a record. */
export function PhotoPicker({ ref, maxSize, onPick }: Props) {
  const config = {
    mediaType: 'photo',
    includeBase64: true,
    quality: 0.2,
    ...(maxSize ? { maxWidth: maxSize, maxHeight: maxSize } : {}),
  } as const;

  async function take(result: FilePickerResult) {
    try {
      if (result.error) throw result.error;
      await onPick(result.response);
    } catch {
      showNotice({ text: texts().profile.alert.cannotLoadImage, color: 'ALERT', duration: 'short' });
    }
  }

  return (
    <FilePicker
      ref={ref}
      showMultipleOptions
      hideOthers
      fileType={Attachment.AttachmentTypes.IMAGE}
      cameraConfig={config}
      photosAndVideosConfig={config}
      onFileStatusChange={(result) => void take(result)}
    />
  );
}
