import { services } from '@/core/services';
import { ShareUtils } from '@/core/ShareUtils';
import { texts } from '@/language/texts';

/**
 * Saves a file, which `save` resolves with the path of, and opens it (Android) or offers it to other apps (iOS).
 * Tells the user; never rejects.
 */
export async function saveAndOpen(save: () => Promise<string>, mimeType: string) {
  const { common } = texts();
  const share = ShareUtils.shareLater();
  const endProgress = services.showNotice({
    text: common.downloadingText,
    duration: 'untilDismissed',
    action: { text: common.dismissText },
  });
  try {
    const path = await save();
    endProgress();
    services.showNotice({ text: common.downloadedText, color: 'SUCCESS', duration: 'short' });
    share({
      content: { url: path, message: common.shareAttachmentText },
      shouldOpenInAndroid: true,
      mimeTypeForAndroid: mimeType,
    });
  } catch {
    endProgress();
    services.showNotice({ text: common.downloadError, color: 'ALERT' });
  }
}
