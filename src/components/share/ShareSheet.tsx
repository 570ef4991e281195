import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';

import type { ModalHandle, ModalRef } from '@/components/dialogs/ModalBox';
import { OptionsSheet, type SheetOption } from '@/components/dialogs/OptionsSheet';
import { showNotice } from '@/components/notice/showNotice';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { ShareUtils } from '@/core/ShareUtils';
import { texts } from '@/language/texts';
import type { SharedContentMeta } from '@/models/buzz/BuzzPost';
import { AppImages } from '@/theme/AppImages';

import { ChatTextSheet } from './ChatTextSheet';
import { makeSharedPost } from './makeSharedPost';

interface Props {
  ref: ModalRef;
  /** From `useShareSheet`: the learner may post to the feed. */
  canShowBuzz: boolean;
  /** A module's or an artifact's share data. Draw the host again when its link has come. */
  shareConfig: { postContent: string; metaData: SharedContentMeta };
  /** On the dialogue at a module's end. */
  completion?: {
    /** What a post says there. */
    buzzPostContent: string;
    /** Closes the dialogue, and then goes on. */
    closeThen: (next: () => void) => void;
  };
}

/** The ways to share a module or an artifact. Nothing where the organisation has switched share links off. */
export function ShareSheet({ ref, canShowBuzz, shareConfig, completion }: Props) {
  const navigation = useNavigation();
  const chatSheet = useRef<ModalHandle>(null);
  if (!ApplicationConfiguration.enableShareUrl) return null;
  const { shareOnBuzz, shareOnChat, shareExternal, sheetTitle, creationBuzzFailure } = texts().share;
  const { postContent, metaData } = shareConfig;

  const toFeed: SheetOption = {
    label: shareOnBuzz,
    glyph: AppImages.buzzUnfilledSVG,
    async prepare() {
      try {
        const openComposer = await makeSharedPost(navigation, {
          text: completion?.buzzPostContent ?? postContent,
          metaData,
          isModuleCompletion: !!completion,
        });
        return () => (completion ? completion.closeThen(openComposer) : openComposer());
      } catch {
        showNotice({ text: creationBuzzFailure, color: 'ALERT' });
        return undefined;
      }
    },
  };
  const outside: SheetOption = {
    label: shareExternal,
    glyph: AppImages.share,
    onChoose: () => shareOutside(metaData.actionUrl),
  };

  const toChat: SheetOption = {
    label: shareOnChat,
    glyph: AppImages.chatUnfilledSVG,
    onChoose: () => chatSheet.current?.open(),
  };
  const { isChatAvailable, disablePrivateChat } = ApplicationConfiguration;
  const canShowChat = isChatAvailable && !disablePrivateChat && !completion;

  return (
    <>
      <OptionsSheet
        ref={ref}
        title={sheetTitle}
        options={[...(canShowBuzz ? [toFeed] : []), ...(canShowChat ? [toChat] : []), outside]}
      />
      {canShowChat && <ChatTextSheet ref={chatSheet} proposedText={postContent} metaData={metaData} />}
    </>
  );
}

function shareOutside(link: string) {
  if (link) ShareUtils.share({ content: { message: link }, isTextSharing: true });
  else showNotice({ text: texts().share.copyLinkFailure, color: 'ALERT', duration: 'short' });
}
