// Path data for forms that many drawings need. Angles are in degrees, clockwise from three o'clock.

export type Point = readonly [x: number, y: number];

const rounded = (value: number) => Math.round(value * 100) / 100;

export function pointAt([x, y]: Point, radius: number, degrees: number): Point {
  const angle = (degrees * Math.PI) / 180;
  return [rounded(x + radius * Math.cos(angle)), rounded(y + radius * Math.sin(angle))];
}

/** `count` angles, evenly spaced around the circle. */
export const anglesAround = (count: number, first = 0) =>
  Array.from({ length: count }, (_, index) => first + (index * 360) / count);

/** A circle as part of a path, where it can be a hole. */
export const disc = ([x, y]: Point, radius: number) =>
  `M${rounded(x - radius)} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0Z`;

/** The stretch between two distances from a centre, along one angle. */
export const ray = (center: Point, from: number, to: number, degrees: number) =>
  `M${pointAt(center, from, degrees)}L${pointAt(center, to, degrees)}`;

export const arc = (center: Point, radius: number, from: number, to: number) =>
  `M${pointAt(center, radius, from)}A${radius} ${radius} 0 ${to - from > 180 ? 1 : 0} 1 ${pointAt(center, radius, to)}`;

/** A gear with a hole; fill it by the even-odd rule. */
export function gear(center: Point, radius: number, teeth: number) {
  const root = rounded(radius * 0.78);
  const pitch = 360 / teeth;
  const rim = anglesAround(teeth).map(
    (angle) =>
      `${pointAt(center, root, angle - pitch * 0.28)}L${pointAt(center, radius, angle - pitch * 0.16)}` +
      `L${pointAt(center, radius, angle + pitch * 0.16)}L${pointAt(center, root, angle + pitch * 0.28)}` +
      `A${root} ${root} 0 0 1 ${pointAt(center, root, angle + pitch * 0.72)}`,
  );
  return `M${rim.join('L')}Z${disc(center, rounded(radius * 0.38))}`;
}
