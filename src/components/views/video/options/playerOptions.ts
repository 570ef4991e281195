import { qualityText } from '@/components/video/videoQuality';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

import { speedText } from './playbackSpeeds';
import type { PlaybackSpeed } from './usePlaybackSpeed';
import type { VideoQuality } from './useVideoQuality';

/** A setting has values; an action has `onPress`. */
export interface PlayerOption {
  label: string;
  glyph: GlyphName;
  selectedLabel?: string;
  values?: { label: string; onChoose: () => void }[];
  onPress?: () => void;
  keepsSheetOpen?: boolean;
}

export const qualityOption = ({ options, selected, onChangeVideoQuality }: VideoQuality): PlayerOption => ({
  label: texts().video.qualityOption,
  glyph: AppImages.videoQuality,
  selectedLabel: qualityText(selected),
  values: options.map((option) => ({
    label: qualityText(option),
    onChoose: () => onChangeVideoQuality(option),
  })),
});

export const speedOption = ({ rates, rate, onChangePlaybackSpeed }: PlaybackSpeed): PlayerOption => ({
  label: texts().video.playbackSpeedOption,
  glyph: AppImages.playBackSpeed,
  selectedLabel: speedText(rate),
  values: rates.map((each) => ({ label: speedText(each), onChoose: () => onChangePlaybackSpeed(each) })),
});

export const downloadOption = (onPress: () => void): PlayerOption => ({
  label: texts().video.downloadOption,
  glyph: AppImages.downloadSVG,
  onPress,
  keepsSheetOpen: true,
});

export const infoOption = (onPress: () => void): PlayerOption => ({
  label: texts().video.infoOption,
  glyph: AppImages.information,
  onPress,
});
