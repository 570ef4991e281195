import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

import { Arc, GlidingArc } from './Arc';

/** `BAR` has no drawing. */
export const ProgressIndicatorType = { CIRCLE: 1, BAR: 2, PIE: 3 } as const;
export type ProgressIndicatorType = (typeof ProgressIndicatorType)[keyof typeof ProgressIndicatorType];

const USUAL_SIZE = 35;

interface Props {
  type?: ProgressIndicatorType;
  /** In per cent. */
  progress: number;
  size?: number;
  thickness?: number;
  filledColor?: string;
  unfilledColor?: string;
  showProgressValue?: boolean;
  textSize?: TextType;
  textColor?: string;
  /** When false, the full ring reads "100%". */
  showsTick?: boolean;
  /** The mark in the ring at 100. */
  iconSource?: GlyphName;
  iconSize?: number;
  iconColor?: string;
  /** Switch it off in the rows of a list: a reused row would glide from another item's value to its own. */
  animated?: boolean;
  /** When false, a box in `containerStyle` stands around the indicator. */
  renderOnlyProgress?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** What it measures, for screen readers. */
  accessibilityLabel?: string;
}

/** A percentage as a ring with the value in its centre and a tick at 100, or as a pie. */
export const ProgressIndicator = memo(function ProgressIndicator({
  type = ProgressIndicatorType.CIRCLE,
  progress,
  size = USUAL_SIZE,
  thickness = 3,
  filledColor = Theme.SUCCESS,
  unfilledColor = Theme.SILVER,
  showProgressValue = true,
  textSize = TextType.XXSBOLD,
  textColor,
  showsTick = true,
  iconSource = AppImages.tickSVG2,
  iconSize = 22,
  iconColor = Theme.COMPLETED_TEXT,
  animated = true,
  renderOnlyProgress = true,
  containerStyle,
  accessibilityLabel = texts().common.progressLabel,
}: Props) {
  if (type === ProgressIndicatorType.BAR) return null;

  // Callers divide by totals that can be 0.
  const value = Number.isFinite(progress) ? Math.round(progress) : 0;
  const drawnValue = Math.min(Math.max(value, 0), 100);
  const isRing = type === ProgressIndicatorType.CIRCLE;
  const hasTick = isRing && showsTick && value === 100;
  const hasNumber = isRing && showProgressValue && !hasTick;
  const ringWidth = hasTick || hasNumber ? thickness : thickness + 1;
  const Drawing = isRing && animated ? GlidingArc : Arc;

  const indicator = (
    <View
      accessible
      role="progressbar"
      aria-label={accessibilityLabel}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={drawnValue}
      style={[styles.indicator, size !== USUAL_SIZE && { width: size, height: size }]}
    >
      <Drawing
        fraction={drawnValue / 100}
        size={size}
        ringWidth={isRing ? ringWidth : undefined}
        filledColor={filledColor}
        unfilledColor={unfilledColor}
      />
      {hasTick && <Glyph name={iconSource} size={iconSize} color={iconColor} style={styles.centre} />}
      {hasNumber && (
        <AppText
          type={textSize}
          allowFontScaling={false}
          style={[styles.value, !!textColor && { color: textColor }]}
        >
          {`${value}%`}
        </AppText>
      )}
    </View>
  );

  return renderOnlyProgress ? indicator : <View style={containerStyle}>{indicator}</View>;
});

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  indicator: { width: USUAL_SIZE, height: USUAL_SIZE, alignItems: 'center', justifyContent: 'center' },
  centre: { position: 'absolute' },
  value: { position: 'absolute', color: Theme.BLACK },
});
