import type { ModalRef } from '@/components/dialogs/ModalBox';
import { OptionsSheet } from '@/components/dialogs/OptionsSheet';
import { showNotice } from '@/components/notice/showNotice';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { ShareUtils } from '@/core/ShareUtils';
import { texts } from '@/language/texts';
import type { SharedContentMeta } from '@/models/buzz/BuzzPost';
import { AppImages } from '@/theme/AppImages';

interface Props {
  forwardedRef: ModalRef;
  /** A module's or an artifact's share data. Draw the host again when its link has come. */
  shareConfig: { postContent: string; metaData: SharedContentMeta };
}

/** The ways to share a module or an artifact. Nothing where the organisation has switched share links off. */
export function ShareSheet({ forwardedRef, shareConfig }: Props) {
  if (!ApplicationConfiguration.enableShareUrl) return null;
  const { shareExternal, sheetTitle } = texts().share;
  const onChoose = () => shareOutside(shareConfig.metaData.actionUrl);
  return (
    <OptionsSheet
      ref={forwardedRef}
      title={sheetTitle}
      options={[{ label: shareExternal, glyph: AppImages.share, onChoose }]}
    />
  );
}

function shareOutside(link: string) {
  if (link) ShareUtils.share({ content: { message: link }, isTextSharing: true });
  else showNotice({ text: texts().share.copyLinkFailure, color: 'ALERT', duration: 'short' });
}
