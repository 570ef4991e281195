import { memo, useState } from 'react';
import {
  ActivityIndicator,
  type ImageStyle,
  type Insets,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { AppTouchable } from '@/components/touch/AppTouchable';
import { type AutomationProps, ComponentType } from '@/components/touch/automationIds';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { visibleAnywhere } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { hasGlyph } from '@/theme/IconFontGlyphMap';
import type { IllustrationKey } from '@/theme/IllustrationNames';

import { Glyph } from './Glyph';
import { mirrored } from './mirrored';
import { addressOf, Picture, type PictureSource } from './Picture';
import { SvgImage } from './SvgImage';

export interface AppImageProps extends AutomationProps {
  /** With `fontIcon` the name of a glyph, else a picture. */
  source: PictureSource | undefined;
  fontIcon?: boolean;
  /** Of the glyph, or of the drawing in its place. A picture takes its size from `pictureStyles`. */
  size?: number;
  tintColor?: string;
  /** Drawn when the icon font has no such glyph. */
  svgName?: IllustrationKey;
  pictureStyles?: StyleProp<ImageStyle | TextStyle>;
  /** Points the other way in right-to-left languages. */
  directionSense?: boolean;
  /** A spinner in place of the glyph. A picture shows one by itself until it has come. */
  showSpinner?: boolean;
  spinnerColor?: string;
  spinnerSize?: 'small' | 'large';
  spinnerContainerStyles?: StyleProp<ViewStyle>;
  onLoadEnd?: () => void;
  /** Without the wrapper, and so without `containerStyle`. */
  renderOnlyIcon?: boolean;
  onPress?: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** A glyph without `containerStyle` gets room for a finger by itself. */
  touchBounds?: Insets;
  borderLessRipple?: boolean;
  noFeedback?: boolean;
  /** What a screen reader says: every image that can be pressed needs one. */
  accessibilityLabel?: string;
  testID?: string;
}

/**
 * A glyph or a picture in a touchable. It takes taps even without `onPress`: inside a row that can be
 * pressed, make it `disabled` or `renderOnlyIcon`, or use `Glyph`.
 */
export const AppImage = memo(function AppImage(props: AppImageProps) {
  const { onPress, onLongPress, disabled, containerStyle, accessibilityLabel, testID } = props;
  const Content = props.fontIcon ? GlyphContent : PictureContent;
  const hasAction = Boolean(onPress ?? onLongPress);
  const isBareGlyph = props.fontIcon && !containerStyle;
  const content = <Content {...props} accessibilityLabel={hasAction ? undefined : accessibilityLabel} />;

  if (props.renderOnlyIcon) return content;
  if (disabled && !hasAction) {
    return (
      <View testID={testID} style={containerStyle}>
        {content}
      </View>
    );
  }
  return (
    <AppTouchable
      testID={testID}
      style={containerStyle}
      disabled={disabled}
      hitSlop={props.touchBounds ?? (isBareGlyph && hasAction ? hitSlopFor(props.size ?? 1) : undefined)}
      borderLessRipple={props.borderLessRipple ?? true}
      noFeedback={props.noFeedback}
      onPress={() => onPress?.()}
      onLongPress={onLongPress}
      {...(hasAction ? { accessibilityLabel } : NOT_A_BUTTON)}
    >
      {content}
    </AppTouchable>
  );
});

const NOT_A_BUTTON = { accessible: false, role: 'none', tabIndex: -1 } as const;

function GlyphContent(props: AppImageProps) {
  const { source, size = 1, svgName, pictureStyles, directionSense, accessibilityLabel } = props;
  if (props.showSpinner) {
    return (
      <>
        {/* Holds the glyph's place, so that nothing moves while it spins. */}
        <View style={{ width: size, height: size }} />
        <Spinner {...props} />
      </>
    );
  }
  if (hasGlyph(source)) {
    return (
      <Glyph
        name={source}
        size={size}
        color={props.tintColor}
        style={pictureStyles}
        directionSense={directionSense}
        accessibilityLabel={accessibilityLabel}
        testID={props.generateAutomationId?.(props.uniqueId ?? '', ComponentType.ICON)}
      />
    );
  }
  if (!svgName) return null;
  return (
    <SvgImage
      source={svgName}
      width={size}
      height={size}
      containerStyle={[pictureStyles as StyleProp<ViewStyle>, mirrored(directionSense)]}
      accessibilityLabel={accessibilityLabel}
    />
  );
}

function PictureContent(props: AppImageProps) {
  const [hasLoadEnded, setHasLoadEnded] = useState(false);
  return (
    <>
      <Picture
        source={props.source}
        style={[props.pictureStyles as StyleProp<ImageStyle>, mirrored(props.directionSense)]}
        accessibilityLabel={props.accessibilityLabel}
        testID={props.generateAutomationId?.(props.uniqueId ?? '', ComponentType.IMAGE)}
        onLoadEnd={() => {
          setHasLoadEnded(true);
          props.onLoadEnd?.();
        }}
      />
      {/* Without an address nothing loads, and nothing would ever end the spinner. */}
      {!hasLoadEnded && Boolean(addressOf(props.source)) && <Spinner {...props} />}
    </>
  );
}

function Spinner({ spinnerColor, spinnerSize = 'small', spinnerContainerStyles }: AppImageProps) {
  return (
    <View testID="imageSpinner" style={[styles.spinner, spinnerContainerStyles]}>
      <ActivityIndicator
        aria-hidden
        color={spinnerColor ?? visibleAnywhere(CurrentTheme.Theme.ACCENTCOLOR)}
        size={spinnerSize}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  spinner: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
