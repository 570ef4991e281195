/*
 * Draws the picture of the pug and the cone out of small components, one for each part of the
 * scene. The drawing stacks them from back to front on a round ground, so their order decides what
 * covers what. The body and the sky are placed straight in canvas units, while the head and the
 * cone are drawn round an origin of their own and then moved and turned as a group. The parts take
 * no input from the drawing and share nothing but the colours below.
 */
import { Circle, Ellipse, G, Path } from 'react-native-svg';

import type { Family } from '@/illustrations/Drawing';

const INK = '#232020';
const FAWN = '#ebcd9b';
const FAWN_SHADE = '#e2bf8d';
const FAWN_LIGHT = '#ffe5c0';
const FOLD = '#c6a471';
const DARK_BROWN = '#514736';
const MASK = '#684f48';
const MUZZLE = '#876d64';
const SHADOW = '#ebeae7';

export const failures = {
  /** A pug, puzzled by a traffic cone that has fallen over. */
  pug: {
    canvas: [346.8, 346.8],
    size: 'fitted',
    takesStyle: true,
    // Later shapes cover earlier ones: the shadows go down before what stands on them, and the
    // head comes after the body so that it hides the top of the neck. The ground has half the
    // canvas as its radius, 346.8 / 2 = 173.4, so it touches the four sides.
    shapes: () => (
      <>
        <Circle cx={173.4} cy={173.4} r={173.4} fill="#fdf6e9" />
        <Ellipse cx={120} cy={285} rx={82} ry={10} fill={SHADOW} />
        <PugBody />
        <PugHead />
        <Ellipse cx={276} cy={291} rx={68} ry={8} fill={SHADOW} />
        <ToppledCone />
        <Sky />
      </>
    ),
  },
} satisfies Family;

function PugBody() {
  // The group gives its parts the brown outline, and the patches of light and shade turn it off
  // with a stroke of none. The front legs follow the trunk so that they overlap it, and the collar
  // and its tag come last, over the chest.
  return (
    <G stroke={DARK_BROWN} strokeWidth={3}>
      <Path d="M62 250c-18 4-35-4-35-20c0-11 8-18 17-18s16 7 16 15c0 3-1 6-3 8l8 1Z" fill={FAWN} />
      <Path d="M57 235c-5 5-16 3-16-5c0-4 4-6 7-4" />
      <Path d="M176 212c0 20-2 40-2 58c8 0 14 4 14 9q0 4-5 4h-29l-6-60Z" fill={FAWN_SHADE} />
      <Path
        d="M108 166c-12 22-50 42-52 84c-1 22 10 35 30 35h44c12-8 26-22 36-40c12-12 20-36 14-68Z"
        fill={FAWN}
      />
      <Path d="M152 196c14 2 22 0 28-4c1 18-3 36-14 48c-10-8-16-26-14-44Z" fill={FAWN_LIGHT} stroke="none" />
      <Path d="M98 229c10 3 19 1 26-5l8 59.5h-30Z" fill={FOLD} stroke="none" />
      <Path d="M104 175c-14 20-41 39-45 68c9-24 34-42 51-63Z" fill={FAWN_LIGHT} stroke="none" />
      <Path d="M78 228c18-6 34 6 34 24c0 7-2 13-6 18c10 0 17 4 17 10q0 5-6 5H84" fill={FAWN} />
      <Path d="M124 224c2 18 6 36 7 54q0 9 8 9h22q6 0 6-5c0-6-6-10-13-10c1-14 3-26 5-38" fill={FAWN} />
      <Path d="M151 280v6M158 280v6M108 279v5M115 279v5M179 277v5" strokeWidth={2} />
      <Path d="M104 192q8 8 18 10M94 204q7 6 15 8" stroke={FOLD} />
      <Path d="M106 164c18 14 50 22 76 12l-1 15c-28 10-64 0-82-15Z" fill="#d35959" stroke="#751616" />
      <Circle cx={160} cy={202} r={7.5} fill="#faae28" stroke="#802718" strokeWidth={2.5} />
    </G>
  );
}

function PugHead() {
  // The origin is near the middle of the face, and the turn of 12 degrees is clockwise. It lowers
  // the right side: the eyes share y -2 here, but on the canvas they land at about (134, 122) and
  // (186, 133). The ear on the right is drawn before the skull, which covers its root, and the
  // other ear after it. The mask round the nose follows the eyes because it overlaps their lower
  // edges. The strokes of length 0.1 are whisker dots; their look depends on the line caps passed
  // down from outside.
  return (
    <G transform="translate(150 128) rotate(12)">
      <G stroke={DARK_BROWN} strokeWidth={3}>
        <Path d="M30-46c14-6 30 0 37 14c4 9 3 20-3 26c-8-2-14-8-18-16Z" fill="#5e5447" />
        <Path
          d="M0-52c32 0 54 14 56 44c1 10 5 18 4 28C58 44 32 55 2 55S-58 44-60 18c-1-10 3-18 4-28c2-28 24-42 56-42Z"
          fill={FAWN}
        />
        <Path d="M-30-36c8-9 20-12 32-12c-12 3-20 8-25 16Z" fill={FAWN_LIGHT} stroke="none" />
        <Path
          d="M-57 24C-50 42-26 48 2 48s48-8 56-26C55 44 30 53.5 2 53.5S-53 44-57 24Z"
          fill={FAWN_SHADE}
          stroke="none"
        />
        <Path d="M-28-47c-16-7-35 0-42 15c-5 11-2 24 6 31c10-3 18-11 22-21c3-9 7-18 14-25Z" fill="#5e5447" />
      </G>
      <Path
        d="M-8-37q9-6 17 0q8-6 16 0M-3-28q7-4 12 1q5-5 11-1M9-26v12M-42 22q3 9 11 14"
        stroke={FOLD}
        strokeWidth={3}
      />

      <Path
        d="M-37-2c0-13 9-19 19-19c12 0 19 10 19 22l-8 18c-16 4-30-5-30-21ZM53-2c0-12-7-18-16-18C26-20 19-11 19 0l8 16c14 4 26-3 26-18Z"
        fill={MUZZLE}
      />
      <Eye x={-17} y={-2} radius={13} />
      <Eye x={36} y={-2} radius={12} />

      <Path
        d="M-6 38q16-12 33 0c-2 9-9 12-16 12s-15-3-17-12Z"
        fill={MUZZLE}
        stroke={DARK_BROWN}
        strokeWidth={2.5}
      />
      <Path
        d="M11 3c12 0 18 8 23 16c5 9 7 19 0 23c-6 3-14-4-23-9c-9 5-19 12-25 9c-8-4-5-15 0-23C-9 11-2 3 11 3Z"
        fill={MASK}
        stroke={DARK_BROWN}
        strokeWidth={2.5}
      />
      <Path d="M0 15c0-4 5-6 11-6s11 2 11 6c0 5-7 9-11 9S0 20 0 15Z" fill={INK} />
      <Path d="M11 24v9" stroke={INK} strokeWidth={2.5} />
      <Path
        d="M5 13.5q3-1.5 7-1.5M-6 28h.1M-9 34h.1M-2 32h.1M27 28h.1M30 34h.1M23 32h.1"
        stroke="#af9690"
        strokeWidth={2.2}
      />
    </G>
  );
}

/** Looks down and to the right. */
function Eye({ x, y, radius }: { x: number; y: number; radius: number }) {
  // The pupil is shifted by 2.8 and 2, about 3.44 in all, and must still fit in the white. With
  // radius 13 it reaches 9.1 + 3.44 = 12.54, and with 12 it reaches 11.84. Below a radius of about
  // 11.5 it would stick out, since the shift doesn't shrink with the eye.
  return (
    <G>
      <Circle cx={x} cy={y} r={radius} fill="#fff" stroke={DARK_BROWN} strokeWidth={2} />
      <Circle cx={x + 2.8} cy={y + 2} r={radius * 0.7} fill={INK} />
      <Circle cx={x} cy={y - 1.5} r={2.8} fill="#fff" />
    </G>
  );
}

/** Drawn upright, with the middle of its base at the origin, and then tipped over. */
function ToppledCone() {
  // A negative angle turns to the left, so the tip at (0, -96) ends up near (220, 278), a little
  // below the middle of the base at (312, 252). The lowest corner of the base comes to about y
  // 289, where the shadow lies; a new angle means a new place for the shadow. The outline of the
  // cone is drawn again after the white bands, which would otherwise cover its inner half, and the
  // base then hides the foot.
  return (
    <G transform="translate(312 252) rotate(-106)">
      <Path d="M-29 0L-7-96q7-6 14 0L29 0Z" fill="#f16924" />
      <Path d="M-29 0L-7-96l4-2.5L-15 0Z" fill="#c33e28" />
      <Path
        d="M-11.6-76q11.6 4 23.2 0l3.9 17q-15.5 5-31 0ZM-19.8-40q19.8 6 39.6 0l4.1 18q-23.9 7-47.8 0Z"
        fill="#fff"
      />
      <Path d="M-11.6-76l5.8 1.5l-2.1 17.4l-7.6-1.9ZM-19.8-40l9.7 2.2l-2.3 18.4l-11.5-2.6Z" fill="#e7e7e6" />
      <Path d="M-29 0L-7-96q7-6 14 0L29 0Z" stroke={INK} strokeWidth={3} />
      <Path
        d="M-35-2h70a4 4 0 0 1 4 4v6a4 4 0 0 1-4 4h-70a4 4 0 0 1-4-4V2a4 4 0 0 1 4-4Z"
        fill="#faae28"
        stroke={INK}
        strokeWidth={3}
      />
      <Path d="M-33 5h14" stroke="#f89e28" strokeWidth={7} />
      <Path d="M10 3h22" stroke="#fdd81c" strokeWidth={3} />
    </G>
  );
}

function Sky() {
  // The clouds are lines left open at the bottom: the first ends at x 68 after starting at 58, a
  // gap of 10, and the other two leave gaps of 9. The last path is four plus signs.
  return (
    <G stroke={INK} strokeWidth={2.6}>
      <Path d="M58 88H16a11 11 0 0 1 1-22a17 17 0 0 1 32-6a12 12 0 0 1 17 9a9.5 9.5 0 0 1 2 19M24 98h20M52 98h5" />
      <Path d="M222 56h-14a9 9 0 0 1 1-18a14 14 0 0 1 26-4a10 10 0 0 1 14 7a7.5 7.5 0 0 1 1 15h-19" />
      <Path d="M296 152h-32a10 10 0 0 1 1-20a15 15 0 0 1 28-5a11 11 0 0 1 16 8a8.5 8.5 0 0 1 1 17h-5M276 162h22M264 162h4" />
      <Path d="M104 36v11M98.5 41.5h11M280 78v11M274.5 83.5h11M244 180v9M239.5 184.5h9M38 132v9M33.5 136.5h9" />
    </G>
  );
}
