/*
 * Gathers the drawings of the skills screens into one record, keyed by name: three groups spread
 * in from their own modules, and single drawings made here. An entry holds a canvas, a size and a
 * `shapes` function, which gets its inputs when the drawing is rendered. Drawings with a gradient
 * or a clip path need `id` and `url` from those inputs, to name the definition and to refer to it
 * by the same word.
 */
import { G, Image, LinearGradient, Path, Rect, Stop } from 'react-native-svg';

import sparkles from '@/illustrations/bitmaps/sparkle.json';
import type { Drawing, Family, Size } from '@/illustrations/Drawing';
import { disc } from '@/illustrations/outlines';

import { DoodleBanner } from './skills/DoodleBanner';
import { roleIcons } from './skills/roleIcons';
import { scorePictures } from './skills/scorePictures';
import { ShowingAvatar } from './skills/ShowingAvatar';
import { ShruggingWithPhone } from './skills/ShruggingWithPhone';
import { stepIcons } from './skills/stepIcons';

/**
 * `shapes` is stored and not called here, so a drawing can get different inputs each time it is
 * rendered.
 */
const fixed = (canvas: Size, shapes: Drawing['shapes']): Drawing => ({ canvas, size: 'fixed', shapes });

/**
 * A drawing in one colour, which takes nothing from the caller. With "evenodd", an outline inside
 * another cuts a hole and a third one fills again. In `information`, the discs of radius 9 and 8
 * leave a ring 1 wide, and the dot and bar within both are solid. In `mySkillLocation`, the small
 * disc becomes the hole in the pin.
 */
const solid = (canvas: Size, color: string, d: string) =>
  fixed(canvas, () => <Path d={d} fill={color} fillRule="evenodd" />);

/**
 * The spreads come first, so an entry written below would win over one of the same name.
 * `satisfies` checks the entries against Family but keeps their exact names in the type. Within an
 * entry, later shapes cover earlier ones: the fingers of `helloHandView` are thick strokes whose
 * lower ends vanish under the palm. Its motion lines stand outside the turned group and keep their
 * own angle.
 */
export const skills = {
  ...roleIcons,
  ...scorePictures,
  ...stepIcons,

  noAssessment: fixed([270, 176], (inputs) => <ShruggingWithPhone {...inputs} />),
  myskillsBg: fixed([350, 64], (inputs) => <DoodleBanner {...inputs} />),
  lxpIntroAvatar: fixed([45, 81], (inputs) => <ShowingAvatar {...inputs} />),

  // The role tile writes "/100" into the wide gap.
  subtract: fixed([44, 44], ({ id, url }) => (
    <>
      <LinearGradient id={id('ring')} gradientUnits="userSpaceOnUse" x1={-0.3} y1={2.4} x2={50.7} y2={16.4}>
        <Stop offset={0} stopColor="#fff" />
        <Stop offset={1} stopColor="#FFDB5C" />
      </LinearGradient>
      <Path
        d="M3.8 9.7A22 22 0 0 1 22 0A22 22 0 0 1 43.9 20l-4.4 1.4A17.5 17.5 0 0 0 22 4.5A17.5 17.5 0 0 0 6.8 13.3ZM37.6 37.6A22 22 0 0 1 22 44A22 22 0 0 1 2.4 12l3.3 3.7A17.5 17.5 0 0 0 22 39.5a17.5 17.5 0 0 0 11.2-4.1Z"
        fill={url('ring')}
      />
    </>
  )),

  flag: solid(
    [20, 20],
    '#3AB876',
    'M3.8 2.5q0-1.7 1.7-1.1L17.2 7.3q1.4 1 0 2L6.2 14.9v3.4a1.2 1.2 0 0 1-2.4 0Z',
  ),
  mySkillLocation: solid(
    [20, 20],
    '#F6A609',
    `M2.1 8.8a7.9 7.9 0 0 1 15.8 0c0 4.2-3.9 7.6-7 9.8q-.9.6-1.8 0c-3.1-2.2-7-5.6-7-9.8Z${disc([10, 8.75], 2.5)}`,
  ),
  information: solid(
    [20, 20],
    '#000',
    `${disc([10, 10], 9)}${disc([10, 10], 8)}${disc([10, 5.9], 1)}M9 9a1 1 0 0 1 2 0v5a1 1 0 0 1-2 0Z`,
  ),
  scoreMeter: solid([17, 11], '#F03B3D', 'M.9 10.5A43.8 43.8 0 0 1 2.2.2l14 3.5a29.4 29.4 0 0 0-.9 6.8Z'),

  helloHandView: fixed([41, 43], () => (
    <>
      <G transform="rotate(-24 21 24)">
        <Path
          d="M13.2 26L11.7 11.5M18.4 23L17.8 6.5M23.6 23L24.2 6M28 25l2.4-14.5"
          stroke="#FAC036"
          strokeWidth={5}
        />
        <Path
          d="M10.4 23L30.8 22l-.2 5l3.6-4.2c2.4-2.5 5.8 0 4 3L32.5 35Q29 40.5 22 40.5C14 40.5 11 34 10.4 23Z"
          fill="#FAC036"
        />
        <Path d="M30.2 27.3q-6 1-6.7 7" stroke="#E48C15" strokeWidth={1.2} />
      </G>
      <Path
        d="M28 4.5q4 1 5 5M30 1.2q5.5 1.4 6.6 6.8M5 30.5q1 4.5 5.5 6M1.5 32q1.4 6.2 7.5 8"
        stroke="#444"
        strokeWidth={1.3}
      />
    </>
  )),

  sparkle: fixed([40, 40], () => <Image href={sparkles} width={40} height={40} />),

  skipLanding: fixed([41, 40], () => (
    <>
      <Rect width={41} height={40} rx={4} fill="#fff" />
      <Path d="M11.5 17l9-7l9 7v11q0 2-2 2h-14q-2 0-2-2ZM17.5 30v-9h6v9" stroke="#6A1CA6" strokeWidth={1.5} />
    </>
  )),

  bulb: fixed([43, 43], () => (
    <>
      <Path d="M15.5 32c0-6-7.5-8-7.5-17.5a13.5 13.5 0 0 1 27 0C35 24 27.5 26 27.5 32Z" fill="#FFE46A" />
      <Path d="M12 15q0-7 6-9.5" stroke="#FFF0B7" strokeWidth={2.4} />
      <Path
        d="M24 1.2A13.5 13.5 0 0 1 35 14.5C35 24 27.5 26 27.5 32H24c0-7 7.3-9 7.3-17.5q0-9.5-7.3-13.3Z"
        fill="#FFDA00"
      />
      <Path
        d="M19.7 32v-7l-2.7-7.5l2.7 2l1.8-2.8l1.8 2.8l2.7-2l-2.7 7.5v7"
        stroke="#FAAF63"
        strokeWidth={1.4}
      />
      <Path d="M17.5 38h8c0 5.5-8 5.5-8 0Z" fill="#6B83A5" />
      <Path d="M16 33.2h11M16.7 36.7h9.6" stroke="#ABBDDB" strokeWidth={3.6} />
    </>
  )),
} satisfies Family;
