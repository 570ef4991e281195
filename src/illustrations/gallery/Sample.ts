import type { DrawingCanvasProps } from '@/illustrations/DrawingCanvas';
import type { DrawnKey } from '@/illustrations/findDrawing';

/** A drawing as a screen asks for it. One that is asked for in several ways has several. */
export interface Sample extends Pick<DrawingCanvasProps, 'fill' | 'stroke' | 'style'> {
  source: DrawnKey | undefined;
  width?: number;
  height?: number;
  /** The colour behind it, where that isn't white. */
  ground?: string;
  /** The height of the band in whose middle it stands. */
  band?: number;
  isMirrored?: boolean;
  /** Tells it from the key's other samples. */
  note?: string;
}

export const captionOf = ({ source, note }: Sample) =>
  [source ?? '(no source)', note].filter(Boolean).join(' · ');
