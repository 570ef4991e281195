export const SupportedDocumentFileExtensions: readonly string[] = ['ppt', 'pptx', 'pdf', 'doc', 'docx'];
export const SupportedVideoFileExtensions: readonly string[] = ['mp4', 'webm', 'mov', 'm3u8'];
export const SupportedAudioFileExtensions: readonly string[] = ['mp3', 'aac'];
export const SupportedImageFileExtensions: readonly string[] = ['png', 'jpg', 'gif', 'jpeg', 'heic'];
export const SupportedYouTubeVideo: readonly string[] = ['youtube'];

const isAmong = (extensions: readonly string[]) => (extension?: string | null) =>
  extensions.includes(extension?.toLowerCase() ?? '');

export const isDocumentFile = isAmong(SupportedDocumentFileExtensions);
export const isVideoFile = isAmong(SupportedVideoFileExtensions);
export const isAudioFile = isAmong(SupportedAudioFileExtensions);
export const isImageFile = isAmong(SupportedImageFileExtensions);

export const isHeicImageFile = (mimeType?: string | null) => mimeType === 'image/heic';
