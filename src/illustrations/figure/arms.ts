/*
 * Turns one arm of a skeleton into layers, from back to front: bare skin, hand, cuff, sleeve. The
 * joints are worked out afresh for the arm and for the hand, from the same skeleton, so a hand
 * painted alone lands exactly on the arm's own.
 */
import { angleOf, frame, heading, jointBetween, type Layer, step } from './geometry';
import { handLayers } from './hands';
import { type Joint, limb, shortened, widened } from './limb';
import type { Side, Skeleton } from './skeleton';
import { tones } from './tones';

/** In bones from the shoulder. */
const SLEEVES = { none: 0, short: 0.62, rolled: 1.3, long: 1.9 };

/**
 * Both bones are one head long. An arm left out of the pose gets a wrist about 1.97 heads from the
 * shoulder when the body faces the viewer, just short of the full 2, so the elbow still bends a
 * little. At a full turn the outward share is gone and both elbows point behind the body.
 */
function armOf({ pose, head, turn, shoulder, armRadius }: Skeleton, side: Side) {
  const root = shoulder(side);
  const outward = side ? 1 : -1;
  const arm = pose.arms?.[side] ?? { wrist: step(root, [outward * 0.15 + turn * 0.08, 1], head * 1.95) };
  const elbow =
    arm.elbow ?? jointBetween(root, arm.wrist, head, [outward * (1 - Math.abs(turn)) - turn, 0.8]);
  // The shoulder rises with the elbow.
  const shrug = Math.max(0, root[1] + head * 0.3 - elbow[1]) * 0.14;
  // An elbow level with the shoulder lifts it by 0.3 * 0.14 = 0.042 of a head; one that hangs 0.3
  // of a head or more below lifts nothing.
  const joints: Joint[] = [
    [step(root, [0, -1], shrug), armRadius * head],
    [elbow, armRadius * head * 0.78],
    [arm.wrist, head * 0.095],
  ];
  return { ...arm, joints, angle: angleOf(elbow, arm.wrist) };
}

/**
 * A cuff reaches 0.1 of a bone further than its sleeve, so a strip of it shows: a rolled sleeve
 * ends at 1.3 and its cuff at 1.4, beyond the elbow. The cuff is painted after the hand to cover
 * the wrist, and before the sleeve, which covers the rest of it.
 */
export function armLayers(skeleton: Skeleton, side: Side): Layer[] {
  const { person, head } = skeleton;
  const { style, color, under, sleeves = style === 'tee' ? 'short' : 'long' } = person.top;
  const { joints } = armOf(skeleton, side);
  const reach = SLEEVES[sleeves];
  const cloth = widened(joints, head * 0.03);
  const cuff = under ?? (style === 'jacket' ? '#fff' : tones(color)[1]);
  return [
    ...(sleeves === 'long'
      ? []
      : limb(
          joints.map(([at, radius], index): Joint => [at, index ? radius : radius * 0.92]),
          person.skin,
        )),
    ...armHandLayers(skeleton, side),
    ...(reach > 1
      ? limb(
          shortened(widened(joints, head * 0.018), reach + 0.1).map(([at, radius], index): Joint => [
            at,
            index < 2 ? radius * 0.8 : radius,
          ]),
          cuff,
        )
      : []),
    ...(reach ? limb(shortened(cloth, reach), color) : []),
  ];
}

export function armHandLayers(skeleton: Skeleton, side: Side): Layer[] {
  const { person, head, turn, build } = skeleton;
  const { wrist, angle, hand = 'relaxed', bend = 0, flip } = armOf(skeleton, side);
  // The thumb is uppermost on an arm held out; on one that hangs, it is in front or towards the body.
  const [across, down] = heading(angle);
  // With the body to the front, side 0 gives 0.5 and side 1 gives -0.5. For arms hanging straight
  // down, only the second is mirrored, which puts both thumbs towards the body.
  const front = Math.abs(turn) > 0.4 ? turn : 0.5 - side;
  const isMirrored = Math.abs(down) > 0.85 ? front * down < 0 : across < 0;
  const unit = (head / 100) * (0.62 + build.limbs * 0.3);
  const place = frame(wrist, angle + bend, unit, isMirrored === Boolean(flip) ? unit : -unit);
  return handLayers(hand, person.skin, place, unit);
}
