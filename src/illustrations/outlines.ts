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

/** The rim of a gear along some of its teeth, which stand `pitch` degrees apart. It is left open. */
export function gearRim(center: Point, radius: number, pitch: number, angles: number[]) {
  const root = rounded(radius * 0.78);
  const teeth = angles.map((angle) => {
    const at = (distance: number, share: number) => pointAt(center, distance, angle + pitch * share);
    const along = `A${root} ${root} 0 0 1`;
    return (
      `${at(root, -0.5)}${along} ${at(root, -0.28)}L${at(radius, -0.16)}` +
      `L${at(radius, 0.16)}L${at(root, 0.28)}${along} ${at(root, 0.5)}`
    );
  });
  return `M${teeth.join('L')}`;
}

/** A gear with a hole; fill it by the even-odd rule. */
export const gear = (center: Point, radius: number, teeth: number) =>
  `${gearRim(center, radius, 360 / teeth, anglesAround(teeth))}Z${disc(center, rounded(radius * 0.38))}`;

/** A five-pointed star that stands on two points. */
export const star = (center: Point, radius: number) =>
  `M${anglesAround(10, -90)
    .map((angle, index) => pointAt(center, index % 2 ? radius * 0.48 : radius, angle))
    .join('L')}Z`;

/** A four-pointed glint with hollow sides. */
export const sparkle = (center: Point, radius: number) =>
  `M${pointAt(center, radius, 0)}${anglesAround(4)
    .map((angle) => `Q${pointAt(center, radius * 0.2, angle + 45)} ${pointAt(center, radius, angle + 90)}`)
    .join('')}Z`;

/** A line around the origin, 22 high. */
export const QUESTION_MARK = 'M-5.5-6a5.5 5.5 0 1 1 8.6 4.6Q0 .6 0 4M0 10.5v.1';
