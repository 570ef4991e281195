/*
 * Defines three square drawings that share one frame and one background shape. Every entry spreads
 * the frame and adds a shapes function, which lays the blob with two extra dots first and the
 * subject over it. The cap and the cone are components with their own transforms, while the
 * magnifying glass is drawn in place.
 */
import { Circle, Ellipse, G, Path } from 'react-native-svg';

import type { Drawing, Family } from '@/illustrations/Drawing';
import { disc } from '@/illustrations/outlines';

import { Confetti } from './Confetti';

/**
 * Partial, because the shapes are missing until an entry adds them. Checking with satisfies keeps
 * the narrower literal types for the spreads below.
 */
const FRAME = { canvas: [500, 500], size: 'fitted', takesStyle: true } satisfies Partial<Drawing>;

/**
 * The outline closes with Z, so the discs appended to it start as separate subpaths and take the
 * same fill.
 */
const BLOB =
  'M44 262C36 190 78 150 124 112C168 76 220 52 286 66c58 12 70 52 112 84c44 34 66 80 54 136c-14 68-78 92-130 122c-56 32-130 34-190-4C78 370 50 322 44 262Z';

/** What answers a question in a video. */
export const answerFeedback = {
  quizHurry: {
    ...FRAME,
    shapes: () => (
      <>
        <Path d={BLOB + disc([408, 98], 17) + disc([444, 132], 9)} fill="#DCFAED" />
        <GraduationCap />
        <Confetti center={[246, 276]} color="#3AC1B0" scale={0.97} />
      </>
    ),
  },

  quizOpps: {
    ...FRAME,
    // The standing cone comes last and so passes in front of the fallen one. A transform works
    // from right to left: the fallen cone's tip (0, -180) shrinks to (0, -108), turns to about
    // (100, 40) and lands near (387, 280), just over its shadow.
    shapes: () => (
      <>
        <Path d={BLOB + disc([462, 344], 15) + disc([434, 382], 8)} fill="#F6DDE0" />
        <G fill="#000" opacity={0.25}>
          <Ellipse cx={216.9} cy={321.2} rx={85} ry={9.4} />
          <Ellipse cx={326.9} cy={283} rx={67.5} ry={9.4} />
        </G>
        <Cone transform="translate(287 240) rotate(111.6) scale(.66 .6)" />
        <Cone transform="translate(217 322)" />
      </>
    ),
  },

  quizGuess: {
    ...FRAME,
    // The ring sets a stroke but no fill. SVG fills with black by default, so it stays see-through
    // only if an ancestor turns the fill off.
    shapes: () => (
      <>
        <Path d={BLOB + disc([38, 158], 15) + disc([18, 200], 8)} fill="#E0E8FE" />
        <Circle cx={276} cy={218} r={88} stroke="#243e75" strokeWidth={22} />
        <Path d="M210 284l-22 22" stroke="#243e75" strokeWidth={18} />
        <Path d="M186 308l-52 52" stroke="#243e75" strokeWidth={34} />
        <Path d="M249 196c0-36 55-36 55-2c0 21-28 19-28 42M276 265v.5" stroke="#ce1a34" strokeWidth={17} />
      </>
    ),
  },
} satisfies Family;

/** Thrown in the air, and so seen from below. */
function GraduationCap() {
  // The flat board is painted first and the round part over it, which gives the view from
  // underneath. The tassel follows, so it hangs in front of both.
  return (
    <G transform="translate(-4 12) rotate(-14 250 245)">
      <Path d="M250 158l138 52l-138 56l-138-56Z" fill="#3F3F3F" stroke="#3F3F3F" strokeWidth={10} />
      <Path d="M182 218c20-32 116-32 136 0l8 60c0 44-152 44-152 0Z" fill="#262626" />
      <Ellipse cx={250} cy={279} rx={67} ry={24} fill="#3F3F3F" />
      <Path d="M376 200q14 2 10 22q-5 22-10 42" stroke="#E2923D" strokeWidth={6} />
      <Path d={`${disc([375, 268], 9)}M367 276l13 3l-2 46q-16 3-28-7Z`} fill="#E2923D" />
    </G>
  );
}

/** Around the middle of its foot. */
function Cone({ transform }: { transform: string }) {
  // The stripes follow the cone's side, which goes from (-54, -14) to (-13, -172), or 0.26 across
  // for each unit up. At y -136 that gives x -22.3, where the upper stripe starts. A change to the
  // slope needs new stripe ends as well.
  return (
    <G transform={transform}>
      <Path d="M-54-14L-13-172q2-8 13-8t13 8L54-14Z" fill="#D0493A" />
      <Path
        d="M-22.3-136q22.3 6 44.6 0l7 27q-29.3 8-58.6 0ZM-37.4-78q37.4 10 74.8 0l7.3 28q-44.7 12-89.4 0Z"
        fill="#FEFCF3"
      />
      <Path d="M-64-16H64q6 0 6 6V0H-70v-10q0-6 6-6Z" fill="#C44339" />
      <Path d="M4-180q7 1 9 8L53.5-16H64q6 0 6 6V0H30v-16h-6Z" fill="#606060" opacity={0.3} />
      <Path d="M-7-164L-35-30" stroke="#FEFCF3" strokeWidth={6} opacity={0.3} />
    </G>
  );
}
