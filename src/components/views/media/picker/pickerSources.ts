import { texts } from '@/language/texts';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { AppImages } from '@/theme/AppImages';

import { canShowGallery } from '../attachment/supportedFormats';
import type { AttachmentOption } from './AttachmentOptionsSheet';

export interface SourceChoices {
  /** Extensions in lower case, without a dot. None allows every format. */
  allowedFileTypes?: readonly string[];
  hideCamera?: boolean;
  /** Hidden unless told otherwise. */
  hideVideo?: boolean;
  /** Hidden unless told otherwise; while it is, nothing can be recorded through the reference either. */
  hideAudio?: boolean;
  hideGallery?: boolean;
  hideOthers?: boolean;
}

export interface SourceOpeners {
  openCamera(): void;
  openVideo(): void;
  openAudioRecordingModal(): void;
  openPhotosAndVideos(): void;
  showDocumentPicker(): void;
}

interface Source extends Pick<AttachmentOption, 'name' | 'icon'> {
  isHidden?: boolean;
  opener: keyof SourceOpeners;
}

/** The sources that the owner allows, in the order in which they are offered. */
export function pickerSources(choices: SourceChoices) {
  const {
    allowedFileTypes,
    hideCamera,
    hideVideo = true,
    hideAudio = true,
    hideGallery,
    hideOthers,
  } = choices;
  const { common, fileUpload } = texts();
  const isiOS = PlatformUtils.isiOS();
  const sources: Source[] = [
    { isHidden: hideCamera, icon: AppImages.cameraSVG, name: common.cameraText, opener: 'openCamera' },
    { isHidden: hideVideo, icon: AppImages.videoSVG, name: common.videoText, opener: 'openVideo' },
    {
      isHidden: hideAudio,
      icon: AppImages.micSVG,
      name: `${fileUpload.recordText} ${common.audioText}`,
      opener: 'openAudioRecordingModal',
    },
    {
      isHidden: hideGallery || !canShowGallery(allowedFileTypes),
      icon: AppImages.photoThumbnailSVG,
      name: isiOS ? fileUpload.photosAndVideos : fileUpload.gallery,
      opener: 'openPhotosAndVideos',
    },
    {
      isHidden: hideOthers,
      icon: AppImages.attachmentSVG,
      name: isiOS ? fileUpload.all : fileUpload.showAll,
      opener: 'showDocumentPicker',
    },
  ];
  return sources.filter(({ isHidden }) => !isHidden);
}
