import { AppImages } from '@/theme/AppImages';

import { isAudioFile, isVideoFile } from './fileKinds';

type Icons = Partial<Record<keyof typeof AppImages, string[]>>;

const SHARED_ICONS = {
  pptSVG: ['ppt', 'pptx'],
  pdfSVG: ['pdf'],
  xlsSVG: ['xlsx', 'xls'],
  zipSVG: ['zip'],
} satisfies Icons;

const DOCUMENT_ICONS = { ...SHARED_ICONS, doc2SVG: ['doc', 'docx'] } satisfies Icons;

const TYPE_ICONS = {
  ...SHARED_ICONS,
  photoThumbnailSVG: ['png', 'jpeg', 'jpg'],
  mp3: ['mp3'],
  wav: ['wav'],
  audio: ['aac', 'flac', 'wma', 'mpeg'],
  videoSVG: ['mp4', 'mov', 'quicktime'],
} satisfies Icons;

const iconFor = <Name extends string>(icons: Record<Name, string[]>, extension: string) =>
  (Object.keys(icons) as Name[]).find((name) => icons[name].includes(extension));

/** A glyph for the office formats in lower case; for anything else a picture. */
export const getFileIconFromExtension = (extension: string) =>
  AppImages[iconFor(DOCUMENT_ICONS, extension) ?? 'appCrash'];

export const getSVGDocumentTypeExtension = (extension?: string | null) =>
  AppImages[iconFor(TYPE_ICONS, extension?.toLowerCase() ?? '') ?? 'documentSlideSVG'];

export function getIconBasedOnFileType(extension?: string | null) {
  if (isVideoFile(extension)) return AppImages.playSVG;
  return isAudioFile(extension) ? AppImages.micSVG : getSVGDocumentTypeExtension(extension);
}
