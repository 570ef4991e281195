/*
 * Shows one drawing in the colours and size of its sample, with the caption below. The drawing may
 * first get a grid laid over it, then goes to DrawingCanvas either whole or as a cropped area.
 * Neither step changes the drawing passed in: both work on copies.
 */
import type { Drawing } from '@/illustrations/Drawing';
import { DrawingCanvas } from '@/illustrations/DrawingCanvas';

import type { Subject } from './findSubjects';

const CROP_WIDTH = 900;

interface Props extends Subject {
  zoom: number;
  crop?: number[];
  hasGrid?: boolean;
}

/**
 * A crop is X, Y, width and height in canvas units: 0,0,30,20 is shown 900 by 600, before any
 * zoom. With a grid nothing is mirrored, so its numbers stay readable.
 */
export function Tile({ caption, drawing, sample, zoom, crop, hasGrid }: Props) {
  const { width, height, fill, stroke, ground = '#fff', isMirrored } = sample;
  const shown = hasGrid ? withGrid(drawing) : drawing;
  return (
    <div>
      <div style={{ display: 'flex', width: 'max-content', padding: 8, background: ground }}>
        <div style={{ display: 'flex', zoom, scale: isMirrored && !hasGrid ? '-1 1' : undefined }}>
          {crop ? (
            <DrawingCanvas
              {...{ fill, stroke }}
              drawing={{ ...shown, size: [CROP_WIDTH, (CROP_WIDTH * crop[3]!) / crop[2]!] }}
              viewBox={crop.join(' ')}
            />
          ) : (
            <DrawingCanvas {...{ width, height, fill, stroke }} drawing={shown} />
          )}
        </div>
      </div>
      {caption}
    </div>
  );
}

function withGrid(drawing: Drawing): Drawing {
  const [width, height] = drawing.canvas;
  const longest = Math.max(width, height);
  // The finest step that cuts the longer side into at most 20: for 150 units, 5 would make 30 and
  // 10 makes 15, so 10.
  const pitch = [2, 5, 10, 20, 50].find((candidate) => longest / candidate <= 20) ?? 100;
  const marks = Array.from({ length: Math.ceil(longest / pitch) }, (_, index) => index * pitch);
  return {
    ...drawing,
    // The inputs pass through unchanged, and the grid comes last so that it lies on top.
    shapes: (inputs) => (
      <>
        {drawing.shapes(inputs)}
        {marks.map((at) => (
          <g key={at} fill="#06c" fontSize={longest / 60}>
            <path d={`M${at} 0V${height}M0 ${at}H${width}`} stroke="#06c6" strokeWidth={longest / 1000} />
            <text x={at} y={longest / 60}>
              {at}
            </text>
            <text y={at}>{at}</text>
          </g>
        ))}
      </>
    ),
  };
}
