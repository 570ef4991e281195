import type { Point } from '@/illustrations/outlines';

import { angleOf, distance, frame, heading, type Mapping, step } from './geometry';
import type { Person, Pose } from './Person';

/** Half widths in heads; `limbs` scales their thickness. */
const BUILDS = {
  slim: { shoulders: 0.62, waist: 0.39, hips: 0.54, neck: 0.135, limbs: 0.86 },
  curvy: { shoulders: 0.67, waist: 0.5, hips: 0.69, neck: 0.15, limbs: 1.02 },
  medium: { shoulders: 0.74, waist: 0.53, hips: 0.56, neck: 0.17, limbs: 1 },
  broad: { shoulders: 0.84, waist: 0.6, hips: 0.61, neck: 0.195, limbs: 1.12 },
  stout: { shoulders: 0.8, waist: 0.78, hips: 0.7, neck: 0.2, limbs: 1.16 },
};

export type Skeleton = ReturnType<typeof skeletonOf>;

/** 0 is the arm or leg on the picture's left. */
export type Side = 0 | 1;

/** What follows from a person's build and pose. */
export function skeletonOf(person: Person, pose: Pose) {
  const { head, neck, hips, turn = 0, look = turn, tilt = 0, bow = 0 } = pose;
  const build = BUILDS[person.build];
  const lean = angleOf(neck, hips) - 90;
  const length = distance(neck, hips) / head;
  const upright = frame(neck, lean, head);

  /** From hundredths of a head across, and hundredths of the spine down, to the canvas. */
  const trunk: Mapping = ([x, y]) =>
    upright([x / 100 + bow * Math.sin((y / 100) * Math.PI), (y / 100) * length]);
  const narrowing = 1 - 0.27 * Math.abs(turn);
  const outward = (side: Side) => (side ? 100 : -100);
  const armRadius = 0.2 * build.limbs;
  const legRadius = build.hips * 0.53;

  const headLean = lean + tilt - bow * 40;
  const nape = step(upright([look * 0.03, 0]), heading((lean + headLean) / 2 - 90), head * 0.28);
  return {
    person,
    pose,
    head,
    turn,
    look,
    build,
    trunk,
    narrowing,
    armRadius,
    legRadius,
    /** From the units of faces.ts to the canvas. */
    skull: frame(step(nape, heading(headLean - 90), head * 0.39), headLean, head / 100),
    shoulder: (side: Side): Point =>
      trunk([outward(side) * (build.shoulders * narrowing - armRadius) * (1 - 0.5 * turn ** 2), 32 / length]),
    hip: (side: Side): Point => trunk([outward(side) * (build.hips * narrowing - legRadius), 100]),
  };
}
