/*
 * Draws the scene from the back forward: two pale blobs, the hair, arms, body and head, then feet,
 * legs, laptop and mug. The shared figure supplies just the hair, torso and head; the arms and
 * legs are paths of this scene, as she sits in a way that is drawn by hand here. Those paths are
 * fitted to the pose by their numbers, so a change to the pose has to be carried over to them.
 */
import { LinearGradient, Path, Stop } from 'react-native-svg';

import type { DrawingInputs } from '@/illustrations/Drawing';
import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { disc } from '@/illustrations/outlines';

/**
 * The first tone also colours the arms and feet drawn by hand, so they match the face. The const
 * assertion keeps this a pair of fixed length; without it the type would be a plain list of
 * strings.
 */
const SKIN = ['#FFB987', '#EE9F6B'] as const;

const LEARNER: Person = {
  build: 'slim',
  skin: SKIN,
  hair: { style: 'long', color: '#1F2E45' },
  top: { style: 'tee', color: ['#5C68EB', '#4746CE'], sleeves: 'none' },
};

/**
 * There are no arms or legs in the pose, because the figure is never asked to draw them.
 */
const SEATED: Pose = {
  head: 27,
  neck: [94, 82],
  hips: [95, 128],
  look: 0.25,
  tilt: 7,
  face: 'absorbed',
};

/**
 * The two feet are mirror images about x 96: the starts at 109 and 83 are 13 to either side. A
 * change to one has to be made to the other with the horizontal signs turned round.
 */
const BARE_FEET =
  'M109 138.5l9 1.5q6 1 13 6.5q2.5 3-1.5 3.5q-6 0-10-1.5q-4 1.5-6.5-.5l-5-4Z' +
  'M83 138.5l-9 1.5q-6 1-13 6.5q-2.5 3 1.5 3.5q6 0 10-1.5q4 1.5 6.5-.5l5-4Z';

/** A woman sits on the floor with a laptop on her lap and a mug at hand. */
export function LearningCrossLegged({ id, url }: Pick<DrawingInputs, 'id' | 'url'>) {
  // The back hair is a call of its own so that the arms can go between it and the torso. The arms
  // are thick strokes that end at about y 121, behind the lid of the laptop, so no hands are
  // needed; the lid must therefore stay after them. The gradient is found by the name blob, which
  // has to be the same in id and url. The mug is drawn twice, 14 wide and then 11 wide in a
  // lighter tone, which leaves a strip of shade on the right.
  return (
    <>
      <LinearGradient
        id={id('blob')}
        gradientUnits="userSpaceOnUse"
        x1={156.6}
        y1={69.5}
        x2={51.4}
        y2={153.6}
      >
        <Stop offset={0} stopColor="#CDE7FC" />
        <Stop offset={1} stopColor="#DEE7F9" />
      </LinearGradient>
      <Path
        d="M27 116c-2-30 16-44 32-60c20-22 52-24 74-8c20 14 46 26 47 60c1 28-8 56-34 66c-24 10-48 12-76-2c-24-12-41-30-43-56Z"
        fill="#E5FAFC"
        fillOpacity={0.8}
      />
      <Path
        d="M40 122c-2-24 8-48 26-64c18-17 44-17 62-4c16 12 44 16 48 46c3 22-4 56-28 66c-22 10-52 11-76-1c-20-10-30-24-32-43Z"
        fill={url('blob')}
        fillOpacity={0.8}
      />
      <Path d="M82 62c-10 10-8 20-17 28c-10 9-8 20 3 23l26-6V66Z" fill="#1F2E45" />
      <Figure person={LEARNER} pose={SEATED} parts={['backHair']} />
      <Path
        d="M82 91.5Q74 99 71 112l12 9M106.5 91.5Q115 99 118 112l-12 9"
        stroke={SKIN[0]}
        strokeWidth={8.4}
      />
      <Figure person={LEARNER} pose={SEATED} parts={['torso', 'head']} />
      <Path d={BARE_FEET} fill={SKIN[0]} />
      <Path d="M86 124l44-1q11 1 10 9q-1 6-10 8l-49 6l-2-8Z" fill="#111033" />
      <Path d="M98 124l-38-1q-11 1-10 9q1 6 10 8l51 6l2-8l-17-5Z" fill="#232240" />
      <Path d="M76 101h37q3 0 3 3l-1.5 24h-40L73 104q0-3 3-3Z" fill="#EDEDEF" />
      <Path d="M74 128.7h41" stroke="#CFD2DC" strokeWidth={2.6} />
      <Path d={disc([94.7, 115], 2.7)} fill="#7F8FAF" />
      <Path d="M152 147.5c7-1 7 8 0 8" stroke="#A9BFEE" strokeWidth={2} />
      <Path d="M138.6 144h14v12q0 4-4 4h-6q-4 0-4-4Z" fill="#A9BFEE" stroke="#A9BFEE" />
      <Path d="M138.6 144h11v12q0 4-4 4h-3q-4 0-4-4Z" fill="#CBDBF9" />
    </>
  );
}
