import { useEffect, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import type { ActivityPlayerProps } from '@/components/views/activities/ActivityPlayerProps';
import { UnderHeader } from '@/components/views/activities/chrome/UnderHeader';
import { PlayerFailedView } from '@/components/views/activities/players/playerSession/PlayerFailedView';
import { PlayerFooter } from '@/components/views/activities/players/playerSession/PlayerFooter';
import { PlayerFrame } from '@/components/views/activities/players/playerSession/PlayerFrame';
import { PlayerHeader } from '@/components/views/activities/players/playerSession/PlayerHeader';
import type { PlayerSession } from '@/components/views/activities/players/playerSession/PlayerSession';
import { usePlayerSession } from '@/components/views/activities/players/playerSession/usePlayerSession';
import { useTracking } from '@/components/views/activities/players/playerSession/useTracking';
import { YoutubePlayerView } from '@/components/youtube/YoutubePlayerView';
import { DeviceUtils } from '@/platform/device/DeviceUtils';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { getYoutubeActivityDetails, type YoutubeDetails } from './getYoutubeActivityDetails';

/** Kept free above and below the video, for the header and the footer. */
const BAR_ROOM = 80;

/** Plays a YouTube video. The activity is complete as soon as it has loaded. */
export function YoutubeActivityView(player: ActivityPlayerProps) {
  const session = usePlayerSession(player, {
    // Wrapped, because the session leaves when nothing comes; here that offers another try.
    async load(variantId, signal) {
      const video = await getYoutubeActivityDetails(
        variantId,
        player.isHostedModule,
        player.moduleId,
        signal,
      );
      return { video };
    },
    isComplete: ({ video }) => video !== null,
    confirmsDeviceBack: false,
    whenOffline: 'stops',
    staysUpright: PlatformUtils.isAndroid() && !DeviceUtils.isTablet(),
  });

  return (
    <PlayerFrame session={session}>
      {({ video }) =>
        video ? (
          <Watching session={session} video={video} />
        ) : (
          <UnderHeader activityName={player.activityName} onBack={() => session.leave('onBack')}>
            <PlayerFailedView onRetry={session.reload} />
          </UnderHeader>
        )
      }
    </PlayerFrame>
  );
}

function Watching({ session, video }: { session: PlayerSession; video: YoutubeDetails }) {
  const { player } = session;
  const isNextOpen = player.canAccessNextActivityWithRespectToRigidFlow;
  const { finish } = useTracking(session, {
    analyticsId: video.analyticsId,
    saves: 'onRequest',
    getUsage() {
      session.reportConsumed();
      return { metaData: '', markComplete: true };
    },
  });
  useEffect(() => void finish(), [finish]);

  // On a phone that lies on its side the bars would cover the player's controls: they go until it rests.
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const [isRunning, setIsRunning] = useState(false);
  const fillsWindow = isRunning && (width * 9) / 16 > height - 2 * BAR_ROOM;

  return (
    <>
      <PlayerHeader session={session} show={!fillsWindow} />
      <View
        style={[
          styles.room,
          !fillsWindow && { paddingTop: top + BAR_ROOM, paddingBottom: bottom + BAR_ROOM },
        ]}
      >
        <YoutubePlayerView
          videoId={video.videoId}
          onChangeState={(state) => setIsRunning(state === 'playing' || state === 'buffering')}
        />
      </View>
      <PlayerFooter
        session={session}
        show={!fillsWindow && (isNextOpen || player.canShowFooterNavigation)}
        isGoBackToListing={!isNextOpen && player.isNextActivityMandatory}
      />
    </>
  );
}

const styles = AppStyleSheet.create({
  room: { flex: 1, justifyContent: 'center', backgroundColor: CurrentTheme.Theme.BACKGROUNDCOLOR },
});
