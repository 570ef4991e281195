import { useRef, useState } from 'react';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import type { ActivityPlayerProps } from '@/components/views/activities/ActivityPlayerProps';
import { PlayerFooter } from '@/components/views/activities/players/playerSession/PlayerFooter';
import { PlayerFrame } from '@/components/views/activities/players/playerSession/PlayerFrame';
import { PlayerHeader } from '@/components/views/activities/players/playerSession/PlayerHeader';
import type { PlayerSession } from '@/components/views/activities/players/playerSession/PlayerSession';
import { usePlayerSession } from '@/components/views/activities/players/playerSession/usePlayerSession';
import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { Activity } from '@/models/activity/Activity';

import { type LoadedVideo, loadVideo } from './loadVideo';
import { discouragesSkipping } from './model/watchingRules';
import { downloadOption, infoOption, qualityOption, speedOption } from './options/playerOptions';
import { type PlaybackSpeed, usePlaybackSpeed } from './options/usePlaybackSpeed';
import { useVideoQuality } from './options/useVideoQuality';
import { VideoInfoModal } from './options/VideoInfoModal';
import { VideoPlayerOptionsView } from './options/VideoPlayerOptionsView';
import { VideoPlayer } from './player/VideoPlayer';
import { TranslateCoachMark } from './TranslateCoachMark';
import { useTranslateCoachMark } from './useTranslateCoachMark';

/** Plays a video or a sound recording: goes on where the learner stopped, and asks its questions. */
export function VideoActivityView(player: ActivityPlayerProps) {
  const brokeOffAt = useRef<number>(undefined);
  const session = usePlayerSession(player, {
    async load(variantId, signal) {
      const loaded = await loadVideo(variantId, player, signal);
      const startAt = brokeOffAt.current;
      brokeOffAt.current = undefined;
      return { ...loaded, startAt };
    },
    isComplete: ({ activityDetails }) => activityDetails.isComplete,
  });
  const speed = usePlaybackSpeed(!!session.details?.activityDetails.isComplete);
  return (
    <PlayerFrame session={session}>
      {(loaded) => (
        <Content
          session={session}
          loaded={loaded}
          speed={speed}
          onBrokenOff={(seconds) => (brokeOffAt.current = seconds)}
        />
      )}
    </PlayerFrame>
  );
}

interface ContentProps {
  session: PlayerSession;
  loaded: LoadedVideo;
  speed: PlaybackSpeed;
  onBrokenOff: (seconds: number) => void;
}

function Content({ session, loaded, speed, onBrokenOff }: ContentProps) {
  const { activityDetails, uri } = loaded;
  const { isHostedModule, moduleId } = session.player;
  const quality = useVideoQuality(uri, activityDetails.media.headers);
  const coachMark = useTranslateCoachMark(session.language.languages.length > 1);
  const [areControlsShown, setAreControlsShown] = useState(true);
  const [isQuestionShown, setIsQuestionShown] = useState(false);
  const optionsSheet = useRef<ModalHandle>(null);
  const [isInfoOpen, setIsInfoOpen] = useState(false);

  const openInfoModal = () => setIsInfoOpen(true);
  const download = () =>
    Activity.downloadActivity(
      activityDetails.activityId,
      activityDetails.media.downloadUrl || uri,
      isHostedModule,
      moduleId,
    );

  const mainOptions = [
    ...(quality.isOffered ? [qualityOption(quality)] : []),
    ...(ApplicationConfiguration.enablePlaySpeedControl ? [speedOption(speed)] : []),
    ...(activityDetails.isDownloadable && AppConfig.getOnlineStatus() ? [downloadOption(download)] : []),
  ];
  const info = discouragesSkipping(activityDetails) ? [infoOption(openInfoModal)] : [];
  const canShowPlayer = coachMark === 'over';

  return (
    <>
      <PlayerHeader
        session={session}
        show={areControlsShown || isQuestionShown}
        canShowOptions={mainOptions.length > 0}
        onOptions={() => optionsSheet.current?.open()}
      />
      {canShowPlayer && (
        <VideoPlayer
          session={session}
          loaded={loaded}
          rate={speed.rate}
          renditionHeight={quality.selected.value}
          onLoadVideo={quality.onLoadVideo}
          onPlayedToEnd={speed.onPlayedToEnd}
          openInfoModal={openInfoModal}
          onBrokenOff={onBrokenOff}
          toChangeHeaderFooterOpacity={setAreControlsShown}
          onQuestionShownChange={setIsQuestionShown}
        />
      )}
      <PlayerFooter session={session} isAtEnd={canShowPlayer && areControlsShown && !isQuestionShown} />
      {coachMark !== 'unknown' && <TranslateCoachMark isShown={coachMark === 'shown'} />}
      <VideoPlayerOptionsView ref={optionsSheet} options={[...mainOptions, ...info]} />
      <VideoInfoModal
        isOpen={isInfoOpen}
        activityDetails={activityDetails}
        onClose={() => setIsInfoOpen(false)}
      />
    </>
  );
}
