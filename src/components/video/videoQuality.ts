import { texts } from '@/language/texts';

export interface VideoQualityOption {
  label: string;
  type: 'auto' | 'resolution';
  /** The rendition's height in pixels. */
  value?: number;
}

export const AUTO_QUALITY: VideoQualityOption = { label: 'Auto', type: 'auto' };

/** The width of the control, and of the list that opens above it. */
export const QUALITY_WIDTH = 100;

/** The label in the user's language. */
export const qualityText = ({ type, label }: VideoQualityOption) =>
  type === 'auto' ? texts().video.auto : label;
