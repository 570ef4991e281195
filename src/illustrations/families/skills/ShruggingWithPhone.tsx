/*
 * Builds the scene from the back: a pale blob, the man cut off at the ground line, his phone, then
 * the ground, question marks and small pictograms. The phone isn't part of the figure. It is
 * painted over his raised fist, and fingers are then stroked over the phone, so that he seems to
 * hold it.
 */
import { ClipPath, G, Path, Rect } from 'react-native-svg';

import type { DrawingInputs } from '@/illustrations/Drawing';
import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { disc, QUESTION_MARK } from '@/illustrations/outlines';

const SKY = '#A6D0F4';
const RED = '#D94559';

/**
 * The first skin colour is written out again for the fingers on the phone, and the two must match.
 */
const MAN: Person = {
  build: 'medium',
  skin: ['#F9AE8F', '#E8987A'],
  hair: { style: 'quiff', color: '#5E4738' },
  ink: '#353640',
  top: { style: 'jacket', color: ['#4DA2E8', '#3E8BCB'], under: ['#fff', '#c3daf0'] },
};

/**
 * The hips, at y 170, lie below the ground line at 163.5, where the clip path ends the body. The
 * second wrist, at (206, 56), sits just under the phone, which has its own coordinates and has to
 * be moved along with it.
 */
const SHRUGGING: Pose = {
  head: 47,
  neck: [129, 77],
  hips: [130, 170],
  look: 0.3,
  tilt: -8,
  face: 'unsure',
  arms: [
    { elbow: [72, 121], wrist: [36, 99], hand: 'offer', bend: -28 },
    { elbow: [193, 97], wrist: [206, 56], hand: 'fist', bend: -8 },
  ],
};

/**
 * These are in the picture's units, not around their own middles. They are joined into a single
 * path, so a new one must begin with an absolute `M`, or it would start from wherever the last one
 * ended.
 */
const PICTOGRAMS = [
  `M52 43h8l5 5v12q0 2-2 2H52q-2 0-2-2V45q0-2 2-2Z${disc([57.5, 54], 4)}M57.5 50v4h4`,
  'M19 123v-4q0-2-2-2H7q-2 0-2 2v15q0 2 2 2h10q2 0 2-2M8 122l1 1l2-2M13 122h3M8 128l1 1l2-2M15 132l1-3.5l6-6l2.5 2.5l-6 6Z',
  `M209 140a3.6 3.6 0 0 1 .6-7.2a6 6 0 0 1 11.4.4a3.4 3.4 0 0 1 1.5 6.8${disc([215.7, 143], 5)}M210.7 143h10M215.7 138q-4 5 0 10q4-5 0-10`,
  `${disc([228, 80.5], 6.5)}M224 86l-1 6l5-2l5 2l-1-6M228 77l1 2.4l2.5.2l-1.9 1.7l.6 2.5l-2.2-1.4l-2.2 1.4l.6-2.5l-1.9-1.7l2.5-.2Z`,
];

/** A man holds up his phone and shrugs: it can't be done here. */
export function ShruggingWithPhone({ id, url }: DrawingInputs) {
  // The clip's height, 163.5, is the y of the long ground line, so the body ends exactly on it.
  // The second question mark's stroke shrinks with its scale: 4 * 0.62 is about 2.5, thinner than
  // the 3.6 of the first.
  return (
    <>
      <Path
        d="M47 163C24 140 24 104 42 76C58 50 80 26 118 22c30-3 44 14 68 20c34 8 60 28 60 66c0 22-6 40-18 55Z"
        fill="#EDF6FD"
      />
      <ClipPath id={id('aboveGround')}>
        <Rect width={270} height={163.5} />
      </ClipPath>
      <G clipPath={url('aboveGround')}>
        <Figure person={MAN} pose={SHRUGGING} parts={['torso', 'leftArm', 'rightArm', 'head']} />
      </G>
      <G transform="rotate(6 207 32)">
        <Rect x={198} y={14} width={18} height={32} rx={3} fill="#3A67B3" />
        <Rect x={199.6} y={16.5} width={14.8} height={27} rx={1.6} fill={SKY} />
        <Path d="M204 25l6 6m0-6l-6 6" stroke="#fff" strokeWidth={1.8} />
        <Path
          d="M217 32.5h-2.5M217.3 36.8h-3.3M217 41.1h-2.7M216.4 45.2h-1.4M205 50q-8-4-6.5-14"
          stroke="#F9AE8F"
          strokeWidth={4}
        />
      </G>
      <Path d="M17 163.5h252.5M.6 163.5H12M161 174.5h49M218 174.5h13" stroke="#282D47" strokeWidth={1.1} />

      <Path d={QUESTION_MARK} transform="translate(90 20) rotate(-24)" stroke={RED} strokeWidth={3.6} />
      <Path
        d={QUESTION_MARK}
        transform="translate(109 9) rotate(-6) scale(.62)"
        stroke="#FFAF42"
        strokeWidth={4}
      />
      <Path d="M35 154l3-7l5 6ZM238 137l8 1l-5 6Z" stroke={RED} strokeWidth={1.2} />
      <Path d="M20 61h6m-3-3v6M160 15h6m-3-3v6M221 65h6m-3-3v6" stroke="#FFB86B" strokeWidth={1.4} />
      <Path d={disc([70, 26], 2.6) + disc([263, 85], 2.6)} stroke="#035875" strokeWidth={1.2} />
      <Path d={PICTOGRAMS.join('')} stroke={SKY} strokeWidth={1.2} />
    </>
  );
}
