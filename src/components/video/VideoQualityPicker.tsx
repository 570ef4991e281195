import { type Ref, useEffect, useState } from 'react';
import { ScrollView, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppModal } from '@/components/dialogs/AppModal';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { FileUtils } from '@/core/FileUtils';
import { texts } from '@/language/texts';
import { isRTL } from '@/platform/direction/direction';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AUTO_QUALITY, QUALITY_WIDTH, qualityText, type VideoQualityOption } from './videoQuality';

const ROW_HEIGHT = 35;

interface Props {
  /** The master playlist. */
  videoUrl: string;
  /** The owner opens and closes the list. */
  ref: Ref<ModalHandle>;
  onChangeVideoQuality: (option: VideoQualityOption) => void;
  /** The top edge of the owner's control in the window: the list stands on it. */
  adaptiveControlPageY: number;
  /** Its left edge. Without it the list stands in the middle. */
  adaptiveControlPageX?: number;
  selected?: VideoQualityOption;
}

/** The list of a stream's qualities, just above the control that opens it. */
export function VideoQualityPicker({
  videoUrl,
  ref,
  onChangeVideoQuality,
  adaptiveControlPageY,
  adaptiveControlPageX: left,
  selected,
}: Props) {
  const options = useQualityOptions(videoUrl);
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();

  // Where there is no room above, the list covers the control rather than leave the screen.
  const height = options.length * ROW_HEIGHT;
  const top = Math.max(insets.top, adaptiveControlPageY - height);
  const maxHeight = window.height - top - insets.bottom;
  const start = left !== undefined && isRTL() ? window.width - left - QUALITY_WIDTH : left;

  return (
    <AppModal
      ref={ref}
      backButtonClose
      backdropPressToClose
      backdropOpacity={0}
      accessibilityLabel={texts().video.quality}
      style={[styles.list, { top, start, height, maxHeight }]}
    >
      <ScrollView role="radiogroup" bounces={false}>
        {options.map((option, index) => {
          const isSelected = option.label === selected?.label;
          return (
            <AppTouchable
              key={index}
              role="radio"
              aria-checked={isSelected}
              style={[styles.row, index > 0 && styles.divided, isSelected && styles.selected]}
              onPress={() => onChangeVideoQuality(option)}
            >
              <AppText
                type={isSelected ? TextType.SBOLD : TextType.STHIN}
                numberOfLines={1}
                maxFontSizeMultiplier={1.6}
                style={styles.label}
              >
                {qualityText(option)}
              </AppText>
            </AppTouchable>
          );
        })}
      </ScrollView>
    </AppModal>
  );
}

function useQualityOptions(videoUrl: string) {
  const [answer, setAnswer] = useState({ videoUrl, renditions: [] as VideoQualityOption[] });

  useEffect(() => {
    let isWanted = true;
    FileUtils.getAvailableAdaptiveStreams(videoUrl)
      // A playlist that can't be read leaves "Auto" alone.
      .catch(() => [])
      .then((renditions) => isWanted && setAnswer({ videoUrl, renditions }));
    return () => {
      isWanted = false;
    };
  }, [videoUrl]);

  return [AUTO_QUALITY, ...(answer.videoUrl === videoUrl ? answer.renditions : [])];
}

const { Theme } = CurrentTheme;
const faintWhite = addAlphaToColor(Theme.WHITE, 0.2);

const styles = AppStyleSheet.create({
  list: {
    position: 'absolute',
    width: QUALITY_WIDTH,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: Theme.BLACK,
    // An edge against the black around a video.
    boxShadow: `0 0 0 1px ${faintWhite}`,
  },
  row: { height: ROW_HEIGHT, justifyContent: 'center', paddingHorizontal: 8 },
  divided: { borderTopWidth: AppStyleSheet.hairlineWidth, borderTopColor: faintWhite },
  selected: { backgroundColor: faintWhite },
  label: { textAlign: 'center', color: Theme.WHITE },
});
