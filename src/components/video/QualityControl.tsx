import { useEffect, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { overVideo } from './overVideo';
import { QUALITY_WIDTH, qualityText, type VideoQualityOption } from './videoQuality';
import { VideoQualityPicker } from './VideoQualityPicker';

interface Props {
  videoUrl: string;
  quality: VideoQualityOption;
  onChange: (quality: VideoQualityOption) => void;
}

/** The strip at the foot of a stream: the quality in use, and the list to choose another. */
export function QualityControl({ videoUrl, quality, onChange }: Props) {
  const control = useRef<View>(null);
  const list = useRef<ModalHandle>(null);
  const [place, setPlace] = useState({ x: 0, y: 0 });

  // Turning the device moves the control away from under an open list.
  const { width } = useWindowDimensions();
  useEffect(() => list.current?.close(), [width]);

  function open() {
    // Measured now, because the page may have scrolled since it was laid out. Not by `measureInWindow`, which
    // on Android counts from below the status bar.
    control.current?.measure((_x, _y, _width, _height, x, y) => setPlace({ x, y }));
    list.current?.open();
  }

  function choose(option: VideoQualityOption) {
    if (option.label === quality.label) return;
    onChange(option);
    list.current?.close();
  }

  return (
    <View style={styles.strip}>
      <AppTouchable
        ref={control}
        touchableNeutral
        aria-label={`${texts().video.quality}: ${qualityText(quality)}`}
        style={styles.control}
        onPress={open}
      >
        <View style={styles.pill}>
          <AppText type={TextType.STHIN} numberOfLines={1} maxFontSizeMultiplier={1.6} style={styles.label}>
            {qualityText(quality)}
          </AppText>
        </View>
      </AppTouchable>
      <VideoQualityPicker
        videoUrl={videoUrl}
        ref={list}
        selected={quality}
        adaptiveControlPageX={place.x}
        adaptiveControlPageY={place.y}
        onChangeVideoQuality={choose}
      />
    </View>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = AppStyleSheet.create({
  strip: {
    ...centred,
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: 60,
    pointerEvents: 'box-none',
  },
  control: { ...centred, width: QUALITY_WIDTH, height: TOUCH_TARGET },
  pill: { ...overVideo, paddingHorizontal: 16, paddingVertical: 4, borderRadius: TOUCH_TARGET / 2 },
  label: { textAlign: 'center', color: CurrentTheme.Theme.WHITE },
});
