import type { LottieSource } from '@/platform/motion/LottieProps';
import { toRgb } from '@/theme/contrast';

// Writes the Lottie format, whose terse keys stay in this file. Times are seconds; sizes, opacity and trims percent.

const FRAME_RATE = 60;

export type Point = [x: number, y: number];

const EASINGS = {
  smooth: { o: { x: 0.42, y: 0 }, i: { x: 0.58, y: 1 } },
  linear: { o: { x: 0.33, y: 0.33 }, i: { x: 0.67, y: 0.67 } },
  slowing: { o: { x: 0.16, y: 0.84 }, i: { x: 0.44, y: 1 } },
  quickening: { o: { x: 0.5, y: 0 }, i: { x: 0.9, y: 0.7 } },
};

/** A value at a time, and how it goes on from there. */
export type Key<Value> = [time: number, value: Value, easing?: keyof typeof EASINGS];
type Track<Value> = Value | { keys: Key<Value>[] };

export const over = <Value>(...keys: Key<Value>[]) => ({ keys });

const fixed = (value: unknown) => ({ a: 0, k: value });

function property<Value extends number | Point>(
  track: Track<Value>,
  write: (value: Value) => number | number[] = (value) => value,
) {
  if (typeof track === 'number' || Array.isArray(track)) return fixed(write(track as Value));
  return {
    a: 1,
    k: track.keys.map(([time, value, easing = 'smooth']) => ({
      t: time * FRAME_RATE,
      s: [write(value)].flat(),
      ...EASINGS[easing],
    })),
  };
}

const paint = (color: string) => fixed([...(toRgb(color) ?? [0, 0, 0]).map((byte) => byte / 255), 1]);

export const ellipse = (size: Track<Point>, centre: Point = [0, 0]) => ({
  ty: 'el',
  p: fixed(centre),
  s: property(size),
});

export const circle = (diameter: number, centre?: Point) => ellipse([diameter, diameter], centre);

export const box = (size: Track<Point>, radius: number, centre: Point = [0, 0]) => ({
  ty: 'rc',
  p: fixed(centre),
  s: property(size),
  r: fixed(radius),
});

/** A corner, and for a curve its two handles, counted from the corner. */
type Corner = [x: number, y: number, before?: Point, after?: Point];

const path = (isClosed: boolean, corners: Corner[]) => ({
  ty: 'sh',
  ks: fixed({
    c: isClosed,
    v: corners.map(([x, y]) => [x, y]),
    i: corners.map(([, , before = [0, 0]]) => before),
    o: corners.map(([, , , after = [0, 0]]) => after),
  }),
});

export const line = (...corners: Corner[]) => path(false, corners);
export const outline = (...corners: Corner[]) => path(true, corners);

export const fill = (color: string) => ({ ty: 'fl', c: paint(color), o: fixed(100) });

export const stroke = (color: string, width: number) => ({
  ty: 'st',
  c: paint(color),
  o: fixed(100),
  w: fixed(width),
  lc: 2,
  lj: 2,
});

/** Draws only the first part of the line before it. */
export const trim = (end: Track<number>) => ({ ty: 'tm', s: fixed(0), e: property(end), o: fixed(0), m: 1 });

interface Motion {
  at?: Track<Point>;
  scale?: Track<number>;
  turn?: Track<number>;
  opacity?: Track<number>;
}

/** Shapes followed by their paint, or further groups, of which the later lie in front. */
export function group(
  { at = [0, 0], scale = 100, turn = 0, opacity = 100 }: Motion,
  ...items: { ty: string }[]
) {
  const transform = {
    ty: 'tr',
    a: fixed([0, 0]),
    p: property<Point>(at),
    s: property<number>(scale, (percent) => [percent, percent]),
    r: property<number>(turn),
    o: property<number>(opacity),
  };
  const isStack = items.every((item) => item.ty === 'gr');
  return { ty: 'gr', it: [...(isStack ? items.reverse() : items), transform] };
}

export function animation(
  [width, height]: Point,
  seconds: number,
  ...groups: { ty: string }[]
): LottieSource {
  const frames = { ip: 0, op: seconds * FRAME_RATE };
  const still = {
    a: fixed([0, 0, 0]),
    p: fixed([0, 0, 0]),
    s: fixed([100, 100, 100]),
    r: fixed(0),
    o: fixed(100),
  };
  const layer = {
    ty: 4,
    ind: 1,
    nm: 'drawing',
    sr: 1,
    st: 0,
    ...frames,
    ks: still,
    shapes: groups.reverse(),
  };
  return { v: '5.7.0', fr: FRAME_RATE, ...frames, w: width, h: height, assets: [], layers: [layer] };
}

/** The keys of a value that follows a curve through time, in straight steps too short to be seen. */
export function sampled<Value>(seconds: number, steps: number, valueAt: (share: number) => Value) {
  return over(
    ...Array.from({ length: steps + 1 }, (_, step): Key<Value> => [
      (seconds * step) / steps,
      valueAt(step / steps),
      'linear',
    ]),
  );
}

export const times = <Item>(count: number, make: (index: number) => Item) =>
  Array.from({ length: count }, (_, index) => make(index));
