import { type Ref, useId } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { G } from 'react-native-svg';

import { CurrentTheme } from '@/theme/CurrentTheme';

import type { Drawing } from './Drawing';

export interface DrawingCanvasProps {
  /** Ignored by drawings of a fixed size; the others show nothing without them. */
  width?: number | string;
  height?: number | string;
  /** The tint of drawings in one colour. */
  fill?: string;
  /** The outline of the role avatars. */
  stroke?: string;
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
  width = 0,
  height = 0,
  fill = CurrentTheme.Theme.TEXTCOLORFIVE,
  stroke,
  style,
  svgRef,
  ...root
}: DrawingCanvasProps & { drawing: Drawing }) {
  const { canvas, size } = drawing;
  const fixedSize = size === 'fixed' ? canvas : typeof size === 'string' ? undefined : size;
  const [shownWidth, shownHeight] = fixedSize ?? [width, height];

  const prefix = useId().replace(/\W/g, '');
  const id = (name: string) => `${name}-${prefix}`;

  return (
    <Svg
      ref={svgRef}
      width={shownWidth}
      height={shownHeight}
      viewBox={`0 0 ${canvas.join(' ')}`}
      preserveAspectRatio={size === 'stretched' ? 'none' : undefined}
      style={[{ flexShrink: 0 }, style]}
      {...root}
    >
      <G fill="none" strokeLinecap="round" strokeLinejoin="round">
        {drawing.shapes({ fill, stroke, id, url: (name) => `url(#${id(name)})` })}
      </G>
    </Svg>
  );
}
