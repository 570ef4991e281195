import { useFetch } from '@/components/lists/useFetch';
import { showNotice } from '@/components/notice/showNotice';
import { BatchApi, type BatchToComplete } from '@/components/views/classroom/attendance/BatchApi';
import { SupportedImageFileExtensions } from '@/core/files/fileKinds';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { showSomethingWentWrong } from '@/models/module/moduleAlerts';
import type { PickedMedia } from '@/platform/pickers/DevicePickers';

import { asPicture } from './proofPictures';
import type { Overlay } from './useOverlay';

/** The photos that prove a batch. */
export function useBatchProofs({ moduleId, batchId }: BatchToComplete, overlay: Overlay) {
  const {
    data: proofs,
    update,
    ...status
  } = useFetch(() => BatchApi.getBatchProofAttachments(moduleId, batchId));

  async function whileBusy(text: string, work: () => Promise<void>) {
    overlay.show(text);
    await work().catch(showSomethingWentWrong);
    overlay.hide();
  }

  const send = (picture: PickedMedia) =>
    whileBusy(texts().classroom.uploadingProof, async () => {
      const { attachments } = await BatchApi.uploadBatchAttachment(batchId, picture);
      if (!attachments?.length) return;
      update((known) => [...known, ...attachments]);
      showNotice({ text: texts().classroom.attachmentUploadMessage, color: 'SUCCESS' });
    });

  return {
    proofs,
    status,
    sendPhoto: (photo: PickedMedia) => send(asPicture(photo) ?? photo),
    /** From the gallery, where anything may lie. */
    async sendIfPicture(file: PickedMedia) {
      const picture = asPicture(file);
      if (picture) return send(picture);
      const supportedFormats = SupportedImageFileExtensions.join(',');
      showNotice({
        text: stringTemplateParser(texts().classroom.unsupportedFile, { supportedFormats }),
        color: 'ALERT',
      });
    },
    remove: (attachmentId: number) =>
      whileBusy(texts().classroom.deletingProof, async () => {
        await BatchApi.deleteBatchProofAttachment(attachmentId);
        update((known) => known.filter((proof) => proof.attachmentId !== attachmentId));
        const text = texts().classroom.deleteAttachmentSuccessfulMessage;
        showNotice({ text, color: 'SUCCESS', duration: 'short' });
      }),
  };
}

export type BatchProofs = ReturnType<typeof useBatchProofs>;
