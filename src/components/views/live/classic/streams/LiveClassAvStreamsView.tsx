import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Glyph } from '@/components/images/Glyph';
import { AppLoader, IndicatorSize } from '@/components/motion/AppLoader';
import { AppView } from '@/components/motion/AppView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { presenceService } from '@/models/live/presenceService';
import { LiveVideo } from '@/platform/liveVideo/LiveVideo';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { LiveClassAvStreamsProps } from '../LiveClassParts';
import { ofKind, participantStreamName, receptionsOf } from './streamRules';
import { useStreams } from './useStreams';
import { useVideoSwitch } from './useVideoSwitch';

/** The instructor's picture in a round box, or the screen that she shares over the whiteboard. */
export function LiveClassAvStreamsView({
  avKey,
  avSessionId,
  avToken,
  user,
  publishStudentAudio,
  publishStudentVideo,
  whiteboardArea,
  ...host
}: LiveClassAvStreamsProps) {
  const { top } = useSafeAreaInsets();
  const { streams, waitingText, hear } = useStreams(host);
  const { isVideoOff, hint, label, tap } = useVideoSwitch();
  const isScreenShared = !!ofKind(streams, 'instructorScreen');
  const camera = ofKind(streams, 'instructorCamera');
  const hasPicture = isScreenShared || (camera?.hasVideo && !isVideoOff);

  return (
    <View
      testID="live-class-video-clipped"
      style={
        isScreenShared ? [styles.screen, placeOf(whiteboardArea)] : [styles.camera, { top: top + MARGIN }]
      }
    >
      <LiveVideo
        apiKey={avKey}
        sessionId={avSessionId}
        token={avToken}
        brokerUrl={presenceService().brokerUrl}
        receptions={receptionsOf(streams, isVideoOff)}
        published={
          publishStudentAudio
            ? { name: participantStreamName(user), withVideo: publishStudentVideo }
            : undefined
        }
        onEvent={hear}
      />
      {!hasPicture && !waitingText && (
        <View style={styles.cover}>
          <Glyph name={AppImages.profileThumbnailSVG} size={48} color={Theme.WHITE} />
        </View>
      )}
      {waitingText ? (
        <AppLoader
          animate={false}
          text={waitingText}
          textType={TextType.XSNORMAL}
          textStyle={styles.waitingText}
          color={Theme.WHITE}
          size={IndicatorSize.SMALL}
          style={styles.cover}
        />
      ) : null}
      {!isScreenShared && !waitingText && (
        <AppTouchable aria-label={label} style={styles.cover} onPress={() => tap(!!camera)}>
          {hint ? (
            <AppView
              key={hint}
              animate
              animation="flash"
              duration={2000}
              easing="ease-in-out"
              style={styles.hint}
            >
              <AppText type={TextType.XSSEMIBOLD} style={styles.hintText} aria-live="polite">
                {hint}
              </AppText>
            </AppView>
          ) : null}
        </AppTouchable>
      )}
    </View>
  );
}

const placeOf = ({ x, y, width, height }: LiveClassAvStreamsProps['whiteboardArea']) => ({
  left: x,
  top: y,
  width,
  height,
});

const { Theme } = CurrentTheme;
const SIZE = 115;
const MARGIN = 8;

const styles = AppStyleSheet.create({
  camera: {
    position: 'absolute',
    end: 10,
    width: SIZE,
    height: SIZE,
    borderWidth: 2,
    borderRadius: 60,
    borderColor: Theme.AVBORDERCOLOR,
    backgroundColor: Theme.TEXTCOLOR,
    overflow: 'hidden',
  },
  screen: { position: 'absolute', backgroundColor: Theme.BLACK, overflow: 'hidden' },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.TRANSPARENT,
  },
  waitingText: { margin: 0, marginTop: 4, paddingHorizontal: 12, color: Theme.WHITE },
  hint: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    padding: 12,
    backgroundColor: Theme.PONDREL_CHAT_BG,
  },
  hintText: { textAlign: 'center', color: Theme.WHITE },
});
