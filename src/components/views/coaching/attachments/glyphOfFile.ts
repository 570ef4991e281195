import { extensionOf, type ShownAttachment } from '@/components/views/media/attachment/ShownAttachment';
import { FileTypeUtils } from '@/core/FileTypeUtils';
import { FileUtils } from '@/core/FileUtils';
import { AppImages } from '@/theme/AppImages';

/** A triangle for what is played, else the sign of its kind of document. */
export function glyphOfFile(file: ShownAttachment) {
  const extension = extensionOf(file);
  const isPlayed = FileTypeUtils.isVideoFile(extension) || FileTypeUtils.isAudioFile(extension);
  return isPlayed ? AppImages.playSVG : FileUtils.getSVGDocumentTypeExtension(extension);
}
