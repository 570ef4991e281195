import { View } from 'react-native';

import { CloseButton } from '@/components/dialogs/CloseButton';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { overVideo } from '@/components/video/overVideo';
import { Utils } from '@/core/Utils';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  isFilming: boolean;
  /** The film can be started or stopped. */
  isReady: boolean;
  passedMs: number;
  limitMs: number;
  onStart: () => void;
  onStop: () => void;
  onSwitchCamera: () => void;
  onClose: () => void;
}

/** What lies over the camera's picture. While a film is made, it can only be stopped. */
export function FilmControls({ isFilming, isReady, passedMs, limitMs, ...does }: Props) {
  const { common, fileUpload } = texts();

  return (
    <View style={styles.layer}>
      {!isFilming && <CloseButton color={Theme.WHITE} style={styles.sideButton} onPress={does.onClose} />}
      <View style={styles.foot}>
        <View style={styles.time}>
          <AppText role="timer" type={TextType.SEMIBOLD} style={styles.digits}>
            {`${Utils.formatToTimeString(passedMs)} / ${Utils.formatToTimeString(limitMs)}`}
          </AppText>
        </View>
        <View style={styles.buttons}>
          <View style={styles.side} />
          <AppTouchable
            borderLessRipple
            aria-label={isFilming ? common.doneText : common.start}
            disabled={!isReady}
            style={[styles.trigger, !isReady && styles.resting]}
            onPress={isFilming ? does.onStop : does.onStart}
          >
            <View style={isFilming ? styles.stopSign : styles.startSign} />
          </AppTouchable>
          <View style={styles.side}>
            {!isFilming && (
              <AppTouchable
                borderLessRipple
                aria-label={fileUpload.switchCamera}
                disabled={!isReady}
                style={styles.sideButton}
                onPress={does.onSwitchCamera}
              >
                <Glyph name={AppImages.switchCamera} color={Theme.WHITE} />
              </AppTouchable>
            )}
          </View>
        </View>
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;
const TRIGGER_SIZE = 72;

const styles = AppStyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    end: 0,
    padding: 16,
    alignItems: 'flex-start',
    pointerEvents: 'box-none',
  },
  foot: { width: '100%', marginTop: 'auto', alignItems: 'center', gap: 12 },
  time: { ...overVideo, paddingHorizontal: 12, paddingVertical: 4, borderRadius: 16 },
  digits: { color: Theme.WHITE, fontVariant: ['tabular-nums'] },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, alignItems: 'center' },
  sideButton: {
    ...overVideo,
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderRadius: TOUCH_TARGET / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  trigger: {
    ...overVideo,
    width: TRIGGER_SIZE,
    height: TRIGGER_SIZE,
    borderWidth: 4,
    borderColor: Theme.WHITE,
    borderRadius: TRIGGER_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  resting: { opacity: 0.5 },
  startSign: { width: 54, height: 54, borderRadius: 27, backgroundColor: Theme.ALERT },
  stopSign: { width: 28, height: 28, borderRadius: 4, backgroundColor: Theme.ALERT },
});
