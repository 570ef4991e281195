/*
 * Draws the driver and her car as one stack of shapes. The inside of the car and the seats go down
 * first, then the figure, then the bodywork that hides her from the waist down, and the wheels
 * last. The figure is placed by a pose in the same units as the car, so moving the one means
 * moving the other.
 */
import { Path } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { disc } from '@/illustrations/outlines';

/**
 * Both wheels at one radius, so that tyre, rim and hub are three calls on the same centres. The
 * arches are written out by hand round those centres: 50.4 to 96.4 has its middle at 73.4, and
 * 228.6 to 274.6 at 251.6.
 */
const wheels = (radius: number) => disc([73.4, 76.2], radius) + disc([251.6, 76.2], radius);

/**
 * No trousers or shoes are given, since the car covers that part and the legs are not among the
 * parts drawn.
 */
const DRIVER: Person = {
  build: 'slim',
  skin: ['#f0b395', '#e09673'],
  hair: { style: 'ponytail', color: '#884230' },
  top: { style: 'tee', color: ['#07b1b3', '#01928e'], sleeves: 'none' },
};

/**
 * Arms are listed left first, then right. The left one is undefined and is also missing from the
 * parts asked for below. The hips at y 78 are well under the upper edge of the door, which is what
 * makes her sit in the car and not on it.
 */
const DRIVING: Pose = {
  head: 25,
  neck: [162, 33],
  hips: [166, 78],
  turn: -0.7,
  look: -0.4,
  tilt: 6,
  face: 'grin',
  arms: [undefined, { elbow: [150, 46], wrist: [133, 36], hand: 'fist' }],
};

/** A woman drives an open sports car to the left. */
export function Convertible() {
  // The figure is drawn in two goes with the same person and pose, because the body is plain and
  // the head is not. Both have to be given the same pose, or the head would come away from the
  // neck. The bow follows the head, and the windscreen follows her arm so that it lies in front.
  // The bodywork must stay after the figure, and the dark arches before the wheels.
  return (
    <>
      <Path d="M123 55l4-14h46l6-18q2-5 7-4t4 6l-4 16h36l5-14q2-4 7-3t4 6v25Z" fill="#3a0b0b" />
      <Path d="M236 44l3-17q17-9 35 2q7 5 8 19Z" fill="#000" />
      <Path d="M244 36l26 3M246 29q14-3 25 5" stroke="#514d4d" strokeWidth={2.4} />
      <Path d="M131 26l-9 20" stroke="#000" strokeWidth={3.6} />
      <Figure person={DRIVER} pose={DRIVING} parts={['backHair', 'torso', 'rightArm']} isPlain />
      <Figure person={DRIVER} pose={DRIVING} parts={['head']} />
      <Path d="M172 7l-2-6l7 1ZM172 7l8-1l-3 7Z" fill="#ff5b77" stroke="#ff5b77" strokeWidth={1.4} />

      <Path d="M86 36l38-31q8-3 16-1l-29 38Z" fill="#a394b2" />
      <Path d="M140 4l-29 38" stroke="#ff9408" strokeWidth={3.6} />
      <Path
        d="M6 64q4-17 32-24q24-6 50-6q14 1 28 9q34 8 68 1q36-8 76-6q28 2 36 10q4 8 2 24l-20 10H20Z"
        fill="#ff9408"
      />
      <Path d="M6 68q120 6 292-2l-2 10l-18 7H20Z" fill="#ff7905" />
      <Path d="M95 46q36 8 76 7q-36 7-72 3Z" fill="#ffa131" />
      <Path d="M0 66q0-6 7-6l46 2v21H14q-14-2-14-17ZM268 58l29-4q6 2 5 12q-1 11-10 13h-20Z" fill="#f46e00" />
      <Path d="M6 73h36v6H13q-5-1-7-6Z" fill="#ffedd7" />
      <Path d="M19 54q10-12 38-14q-6 13-38 14Z" fill="#fff7b0" stroke="#f48603" strokeWidth={1.6} />
      <Path d="M274 48l23 1q3 4 3 10q-18 0-26-11Z" fill="#d80000" />
      <Path d="M112 48q-3 16 4 28h48q16-8 17-28M162 57h9" stroke="#cc6e09" strokeWidth={1.8} />
      <Path d="M104 36q0-7 9-7q4 0 4 5t-6 5Z" fill="#ffa131" />

      <Path d="M50.4 83a24 24 0 1 1 46 0ZM228.6 83a24 24 0 1 1 46 0Z" fill="#2b1a07" />
      <Path d={wheels(20.8)} fill="#000" />
      <Path d={wheels(10.7)} fill="#777677" />
      <Path d={wheels(6.1)} fill="#8c898c" />
    </>
  );
}
