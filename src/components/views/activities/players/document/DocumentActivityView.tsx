import { useRef } from 'react';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import type { ActivityPlayerProps } from '@/components/views/activities/ActivityPlayerProps';
import { useCarouselHeader } from '@/components/views/activities/carousel/useCarouselHeader';
import { ActivityOptionsSheet } from '@/components/views/activities/chrome/ActivityOptionsSheet';
import { PlayerFooter } from '@/components/views/activities/players/playerSession/PlayerFooter';
import { PlayerFrame } from '@/components/views/activities/players/playerSession/PlayerFrame';
import { PlayerHeader } from '@/components/views/activities/players/playerSession/PlayerHeader';
import type { PlayerSession } from '@/components/views/activities/players/playerSession/PlayerSession';
import { usePlayerSession } from '@/components/views/activities/players/playerSession/usePlayerSession';
import { texts } from '@/language/texts';
import { Activity } from '@/models/activity/Activity';
import { AppImages } from '@/theme/AppImages';

import { DocumentSwiper } from './DocumentSwiper';
import { loadDocument, type LoadedDocument } from './loadDocument';
import { useReading } from './useReading';

/** Plays a document that the server has turned into a picture for each page. */
export function DocumentActivityView(player: ActivityPlayerProps) {
  const session = usePlayerSession(player, {
    load: (variantId, signal) => loadDocument(variantId, player, signal),
    isComplete: ({ documentDetails }) => documentDetails.isComplete,
  });
  return (
    <PlayerFrame session={session}>{(loaded) => <Reader session={session} loaded={loaded} />}</PlayerFrame>
  );
}

function Reader({ session, loaded }: { session: PlayerSession; loaded: LoadedDocument }) {
  const { activityId, activityName, extension, isDownloadable } = loaded.documentDetails;
  const { isHostedModule, moduleId } = session.player;
  const { defaultIndex, currentIndex, currentProgress, onIndexChanged } = useReading(session, loaded);
  const { showHeader, onScroll } = useCarouselHeader(currentIndex);
  const options = useRef<ModalHandle>(null);

  const download = () =>
    Activity.downloadActivity(activityId, `${activityName}.${extension}`, isHostedModule, moduleId);

  return (
    <>
      <PlayerHeader
        session={session}
        activityName={activityName}
        show={showHeader}
        canShowProgress
        progress={currentProgress}
        canShowOptions={isDownloadable}
        onOptions={() => options.current?.open()}
      />
      <DocumentSwiper
        pages={loaded.pages}
        defaultIndex={defaultIndex}
        onIndexChanged={onIndexChanged}
        onScroll={onScroll}
      />
      <PlayerFooter session={session} isAtEnd={currentIndex === loaded.pages.length - 1} />
      <ActivityOptionsSheet
        ref={options}
        glyph={AppImages.downloadSVG}
        text={texts().header.download}
        onPress={download}
      />
    </>
  );
}
