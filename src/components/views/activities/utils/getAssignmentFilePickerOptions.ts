type FilePickerOptions = Partial<
  Record<'hideCamera' | 'hideVideo' | 'hideAudio' | 'hideGallery' | 'hideOthers', boolean>
>;

/** Attachments are files that exist; the webcam stands for recording. With neither, the picker's defaults hold. */
export function getAssignmentFilePickerOptions(
  isAttachmentAllowed: boolean,
  isWebCamAllowed: boolean,
): FilePickerOptions {
  if (!isAttachmentAllowed && !isWebCamAllowed) return {};
  return {
    hideCamera: !(isAttachmentAllowed && isWebCamAllowed),
    hideVideo: !isWebCamAllowed,
    hideAudio: !isWebCamAllowed,
    hideGallery: !isAttachmentAllowed,
    hideOthers: !isAttachmentAllowed,
  };
}
