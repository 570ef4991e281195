import type { Point } from '@/illustrations/outlines';

import { angleOf, between, heading, type Layer, step, written } from './geometry';
import { type Tone, tones } from './tones';

export type Joint = readonly [at: Point, radius: number];

/** The share of a limb's width that lies in shade. */
const SHADE = 0.26;

/** A limb or its clothing through some joints: round at the root and the bends, cut straight at the end. */
export function limb(joints: Joint[], tone: Tone): Layer[] {
  const [lit, shade] = tones(tone);
  const normals = joints.slice(1).map(([at], index) => angleOf(joints[index]![0], at) + 90);
  const toLight = normals.map(heading).reduce((sum, [x, y]) => sum - x - y * 0.8, 0) < 0 ? -1 : 1;

  // The root stays whole, so that the limb grows out of the body without a seam.
  const litJoints = joints.map(([at, radius], index): Joint => {
    if (index === 0) return [at, radius * 1.03];
    const normal = between(heading(normals[index - 1]!), heading(normals[index] ?? normals[index - 1]!), 0.5);
    return [step(at, normal, radius * SHADE * toLight), radius * (1 - SHADE)];
  });
  return [
    { d: bones(joints), color: shade, isEdge: true, plainColor: lit },
    { d: bones(litJoints, normals.at(-1)), color: lit },
  ];
}

/** The same joints, ending `reach` bones from the root: 1.5 is halfway down the second. */
export function shortened(joints: Joint[], reach: number): Joint[] {
  const whole = Math.ceil(reach);
  const [[from, fromRadius], [to, toRadius]] = [joints[whole - 1]!, joints[whole]!];
  const share = reach - whole + 1;
  return [
    ...joints.slice(0, whole),
    [between(from, to, share), fromRadius + (toRadius - fromRadius) * share],
  ];
}

export const widened = (joints: Joint[], by: number) =>
  joints.map(([at, radius], index): Joint => [at, radius + (index ? by : 0)]);

/** All run clockwise, so that where they overlap there is no hole. */
export const bones = (joints: Joint[], cut?: number) =>
  joints
    .slice(1)
    .map(([to, toRadius], index) => {
      const [from, fromRadius] = joints[index]!;
      const isLast = index === joints.length - 2;
      const angle = angleOf(from, to) + 90;
      const normal = heading(angle);
      const endNormal = isLast ? heading(cut ?? angle) : normal;
      const swell = (side: number) =>
        written(step(between(from, to, 0.4), normal, side * (fromRadius * 0.72 + toRadius * 0.4)));
      const round = (radius: number) => `A${written([radius, radius])} 0 0 1 `;
      return (
        `M${written(step(from, normal, fromRadius))}${round(fromRadius)}${written(step(from, normal, -fromRadius))}` +
        `Q${swell(-1)} ${written(step(to, endNormal, -toRadius))}` +
        `${isLast ? 'L' : round(toRadius)}${written(step(to, endNormal, toRadius))}` +
        `Q${swell(1)} ${written(step(from, normal, fromRadius))}Z`
      );
    })
    .join('');
