import type { Point } from '@/illustrations/outlines';

/** One colour of a figure: a filled path, or with `width` a line. */
export interface Layer {
  d: string;
  color: string;
  width?: number;
  opacity?: number;
  /** It belongs to the silhouette, which an outline follows. */
  isEdge?: boolean;
  /** Its colour in a plain figure, which otherwise has only the silhouette's layers. */
  plainColor?: string;
}

export type Mapping = (point: Point) => Point;

export const step = ([x, y]: Point, [dx, dy]: Point, length: number): Point => [
  x + dx * length,
  y + dy * length,
];

export const between = ([x, y]: Point, to: Point, share: number) =>
  step([x, y], [to[0] - x, to[1] - y], share);

export const distance = (from: Point, to: Point) => Math.hypot(to[0] - from[0], to[1] - from[1]);

export const angleOf = (from: Point, to: Point) =>
  (Math.atan2(to[1] - from[1], to[0] - from[0]) * 180) / Math.PI;

export const heading = (degrees: number): Point => [
  Math.cos((degrees * Math.PI) / 180),
  Math.sin((degrees * Math.PI) / 180),
];

/** From a part's own units to the canvas: scaled, turned, and set down at `origin`. */
export function frame(origin: Point, degrees: number, scaleX: number, scaleY = scaleX): Mapping {
  const [across, down] = [heading(degrees), heading(degrees + 90)];
  return ([x, y]) => step(step(origin, across, x * scaleX), down, y * scaleY);
}

export const written = ([x, y]: Point) => `${Math.round(x * 100) / 100} ${Math.round(y * 100) / 100}`;

/** Moves every point of a path. It may use only M, L, Q, C and Z, in capitals. */
export const mapPath = (d: string, mapping: Mapping) =>
  d.replace(/(-?[\d.]+) (-?[\d.]+)/g, (_, x: string, y: string) => written(mapping([Number(x), Number(y)])));

/** An ellipse that `mapPath` can move. */
export const oval = (x: number, y: number, radiusX: number, radiusY = radiusX) =>
  mapPath(
    'M-1 0C-1 -.55 -.55 -1 0 -1C.55 -1 1 -.55 1 0C1 .55 .55 1 0 1C-.55 1 -1 .55 -1 0Z',
    frame([x, y], 0, radiusX, radiusY),
  );

/** A path and its mirror image. */
export const pair = (d: string) => d + mapPath(d, ([x, y]) => [-x, y]);

/** The joint between two bones of one length, on the side that lies more towards `side`. */
export function jointBetween(root: Point, end: Point, bone: number, side: Point) {
  const out = Math.sqrt(Math.max(0, bone ** 2 - (distance(root, end) / 2) ** 2));
  const normal = heading(angleOf(root, end) + 90);
  return step(between(root, end, 0.5), normal, normal[0] * side[0] + normal[1] * side[1] < 0 ? -out : out);
}
