import { useState } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { overVideo } from '@/components/video/overVideo';
import { QualityControl } from '@/components/video/QualityControl';
import { AUTO_QUALITY } from '@/components/video/videoQuality';
import { AppConfig } from '@/core/AppConfig';
import { texts } from '@/language/texts';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { dirProps } from '@/platform/direction/direction';
import { isHlsAddress } from '@/platform/video/VideoSurfaceProps';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

const { Theme } = CurrentTheme;

/** The player keeps it, since the controls go at each pause. */
export function useQualityChoice(videoUrl: string) {
  const [quality, onChange] = useState(AUTO_QUALITY);
  const [isOffered] = useState(
    () => PlatformUtils.isAndroid() && AppConfig.getOnlineStatus() && isHlsAddress(videoUrl),
  );
  return { quality, onChange, isOffered };
}

interface Props {
  videoUrl: string;
  choice: ReturnType<typeof useQualityChoice>;
  glyphSize: number;
  restartVideo: () => void;
  pauseVideo: () => void;
}

/** The row at the foot of a playing video. It doesn't turn in right-to-left languages. */
export function AttachmentVideoControls({ videoUrl, choice, glyphSize, restartVideo, pauseVideo }: Props) {
  const { replay, pause } = texts().video;
  return (
    <>
      {choice.isOffered && (
        <QualityControl videoUrl={videoUrl} quality={choice.quality} onChange={choice.onChange} />
      )}
      <View {...dirProps('ltr', styles.row)}>
        <AppTouchable touchableNeutral aria-label={replay} style={styles.button} onPress={restartVideo}>
          <Glyph name={AppImages.replaySVG} size={glyphSize} color={Theme.WHITE} />
        </AppTouchable>
        <AppTouchable touchableNeutral aria-label={pause} style={styles.button} onPress={pauseVideo}>
          <Glyph name={AppImages.pauseSVG} size={glyphSize} color={Theme.WHITE} />
        </AppTouchable>
      </View>
    </>
  );
}

const styles = AppStyleSheet.create({
  row: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    padding: 8,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  button: {
    ...overVideo,
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: TOUCH_TARGET / 2,
  },
});
