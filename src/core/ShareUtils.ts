import type { ShareOptions } from 'react-native';

import { services } from '@/core/services';
import { texts } from '@/language/texts';
import { toFileUri } from '@/platform/files/fileUri';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { openInViewer, showShareSheet } from '@/platform/share/share';
import type { ShareContent } from '@/platform/share/ShareContent';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { emptyFn } from './base/emptyFn';

export interface ShareRequest {
  content?: ShareContent;
  /** How the iOS sheet presents itself. */
  options?: ShareOptions;
  /** On Android, open the file in a viewer for `mimeTypeForAndroid` instead of sharing it. */
  shouldOpenInAndroid?: boolean;
  mimeTypeForAndroid?: string;
  /** Share the message alone. */
  isTextSharing?: boolean;
}

async function shareOnIos({ content = {}, options, isTextSharing }: ShareRequest) {
  const title = texts().share.sheetTitle;
  const sheet = {
    subject: title,
    tintColor: CurrentTheme.Theme.PRIMARYCOLOR,
    dialogTitle: '',
    excludedActivityTypes: ['com.apple.UIKit.activity.AssignToContact', 'com.apple.UIKit.activity.AirDrop'],
    ...options,
  };
  if (isTextSharing) await showShareSheet({ title, message: content.message ?? '' }, sheet);
  else if (content.url) await showShareSheet({ title, message: '', ...content }, sheet);
}

async function shareOnAndroid({
  content = {},
  shouldOpenInAndroid,
  mimeTypeForAndroid,
  isTextSharing,
}: ShareRequest) {
  if (shouldOpenInAndroid) {
    if (content.url && mimeTypeForAndroid) await openInViewer(content.url, mimeTypeForAndroid);
  } else if (isTextSharing) {
    await showShareSheet({ title: texts().share.sheetTitle, message: content.message ?? '' });
  } else if (content.url) {
    await showShareSheet({ url: toFileUri(content.url) });
  }
}

export const ShareUtils = {
  /** Hands something to another app. What comes of it is the user's business, a failure included. */
  share(request: ShareRequest = {}) {
    (PlatformUtils.isiOS() ? shareOnIos : shareOnAndroid)(request).catch(emptyFn);
  },
  /**
   * For a file that is still to come: gives the `share` for it. Another app would take whoever has gone on to another
   * screen out of that one, even out of a proctored quiz, which then ends. They are offered the file instead, by a
   * notice: the caller's own goes before, or it would replace the offer.
   */
  shareLater() {
    const isStillThere = services.noteScreen();
    return (request: ShareRequest) => {
      if (isStillThere()) return ShareUtils.share(request);
      const { downloadedText, showText } = texts().common;
      const action = { text: showText, onPress: () => ShareUtils.share(request) };
      services.showNotice({ text: downloadedText, color: 'SUCCESS', action });
    };
  },
  /** For a download that Android's users find among the others. iOS has no folder in which they would look for it. */
  shareLaterOnIos() {
    const share = ShareUtils.shareLater();
    return (content: ShareContent) => {
      if (PlatformUtils.isiOS()) share({ content });
    };
  },
  onShare: (content: ShareContent, options?: ShareOptions) => showShareSheet(content, options),
};
