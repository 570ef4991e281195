import { FileTypeUtils } from '@/core/FileTypeUtils';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';

/** The formats that have previews. */
const fileTypesList: readonly string[] = ['doc', 'ppt', 'pdf', 'jpg', 'png', 'mp3', 'aac', 'mp4', 'webm'];

/** The sentence under a picker. An empty list allows every format. */
export function getSupportedFormatsInfo(allowedFileTypes: readonly string[] = []) {
  const { supportLimitedFormats, supportAllFormats } = texts().fileUpload;
  const isLimited = allowedFileTypes.length > 0;
  return stringTemplateParser(isLimited ? supportLimitedFormats : supportAllFormats, {
    supportedFormats: (isLimited ? allowedFileTypes : fileTypesList).join(', ').toUpperCase(),
  });
}

/** Whether the device's photos and videos hold anything that may be picked. */
export function canShowGallery(allowedFileTypes: readonly string[] = []) {
  const inGallery = [
    ...FileTypeUtils.SupportedImageFileExtensions,
    ...FileTypeUtils.SupportedVideoFileExtensions,
  ];
  return allowedFileTypes.length === 0 || allowedFileTypes.some((type) => inGallery.includes(type));
}
