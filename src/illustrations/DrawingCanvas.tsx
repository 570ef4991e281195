import { type Ref, useId } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Svg, { G } from 'react-native-svg';

import { CurrentTheme } from '@/theme/CurrentTheme';

import type { Drawing } from './Drawing';

export interface DrawingCanvasProps {
  /** Ignored by drawings of a fixed size; the others show nothing without them, unless they have a default. */
  width?: number | string;
  height?: number | string;
  /** The tint of drawings in one colour. */
  fill?: string;
  /** The outline of the role avatars. */
  stroke?: string;
  /** Only for drawings that take it; `containerStyle` always counts. */
  style?: StyleProp<ViewStyle>;
  opacity?: number;
  /** These two replace the drawing's own. */
  viewBox?: string;
  preserveAspectRatio?: string;
  svgRef?: Ref<Svg>;
}

/** The root of every drawing. */
export function DrawingCanvas({
  drawing,
  width,
  height,
  fill = CurrentTheme.Theme.TEXTCOLORFIVE,
  stroke,
  style,
  svgRef,
  ...root
}: DrawingCanvasProps & { drawing: Drawing }) {
  const { canvas, size, defaultSize = [0, 0] } = drawing;
  const fixedSize = size === 'fixed' ? canvas : typeof size === 'string' ? undefined : size;
  const [shownWidth, shownHeight] = fixedSize ?? [width || defaultSize[0], height || defaultSize[1]];
  // In the browser, a size in the style would win over the root's own.
  const {
    width: _width,
    height: _height,
    ...callersStyle
  } = StyleSheet.flatten([drawing.takesStyle && style]) ?? {};

  const prefix = useId().replace(/\W/g, '');
  const id = (name: string) => `${name}-${prefix}`;

  return (
    <Svg
      ref={svgRef}
      width={shownWidth}
      height={shownHeight}
      viewBox={size === 'unscaled' ? undefined : `0 0 ${canvas.join(' ')}`}
      preserveAspectRatio={size === 'stretched' ? 'none' : undefined}
      style={[{ flexShrink: 0, ...callersStyle, ...drawing.style }]}
      {...root}
    >
      <G fill="none" strokeLinecap="round" strokeLinejoin="round">
        {drawing.shapes({ fill, stroke, id, url: (name) => `url(#${id(name)})` })}
      </G>
    </Svg>
  );
}
