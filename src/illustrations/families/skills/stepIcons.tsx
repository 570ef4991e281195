/*
 * Turns three icon descriptions into six drawings, a plain and an active one of each. An Icon
 * lists filled pieces from the back to the front, and `stepIcon` picks their colours: the fixed
 * `active` ones, or the greys with the caller's `fill` over the tinted pieces. Both states share
 * the same outlines, so a change of shape shows in both.
 */
import { G, Path } from 'react-native-svg';

import type { Drawing, Family, Size } from '@/illustrations/Drawing';
import { disc, gearRim } from '@/illustrations/outlines';

const PURPLE = '#6A1CA6';
const LILAC = '#B58DD2';

interface Piece {
  /**
   * Also the React key, so two pieces of one icon can't have the same outline.
   */
  d: string;
  grey: string;
  /** Its colour in the active icon, and how much of it. */
  active: string;
  /**
   * Applies to the fill of the active icon alone and leaves the black outline at full strength.
   * Left out, the fill is solid.
   */
  opacity?: number;
  /** In the plain icon, the caller's `fill` covers it. */
  isTinted?: boolean;
}

interface Icon {
  canvas: Size;
  /**
   * In canvas units, for the pieces' outlines and the bare lines alike.
   */
  lineWidth: number;
  pieces: Piece[];
  /** Bare lines, on top. */
  lines: string;
}

const tinted = (d: string, grey: string, active: string, opacity?: number): Piece => ({
  d,
  grey,
  active,
  opacity,
  isTinted: true,
});

/**
 * The head isn't tinted and stays grey in the plain icon whatever the `fill`. The collar and tie
 * have the same pale colour in both states, but the plain icon's `fill` can cover it.
 */
const AVATAR: Icon = {
  canvas: [32, 27],
  lineWidth: 0.39,
  pieces: [
    { d: disc([16, 6.7], 6.2), grey: '#D9D9D9', active: LILAC },
    tinted('M5 26.5v-5q0-7 7-7h8q7 0 7 7v5Z', '#4E4E4E', PURPLE),
    tinted('M14.3 14.5h3.4l-.8 2.2l1.2 6L16 25l-2.1-2.3l1.2-6Z', '#F0F0F0', '#F0F0F0'),
  ],
  lines: 'M.5 26.5h31M9.3 21v5.5M22.7 21v5.5',
};

/**
 * Three quarters of the bulb meet along x 13 and y 11.5, where the knob of one fits the notch of
 * the next, so a shared edge has to be changed in both. The first quarter has the same fit but is
 * pulled away by 2.6 to the left and 2.7 up: its corner at (10.4, 8.8) belongs at (13, 11.5).
 */
const JIGSAW_BULB: Icon = {
  canvas: [26, 28],
  lineWidth: 0.39,
  pieces: [
    tinted(
      'M2.1 8.8A8.3 8.3 0 0 1 10.4.5v3.3a1.2 1.2 0 1 1 0 1.8v3.2H7.2a1.2 1.2 0 1 0-1.8 0Z',
      '#fff',
      LILAC,
    ),
    tinted(
      'M13 3.2a8.3 8.3 0 0 1 8.3 8.3H18a1.2 1.2 0 1 1-1.8 0H13V8.3a1.2 1.2 0 1 0 0-1.8Z',
      '#F0F0F0',
      LILAC,
    ),
    tinted(
      'M4.7 11.5H8a1.2 1.2 0 1 1 1.8 0H13v3.6a1.2 1.2 0 1 0 0 1.8V22H9.3C9.3 18 4.7 17 4.7 11.5Z',
      '#B4B4B4',
      LILAC,
    ),
    tinted(
      'M21.3 11.5C21.3 17 16.7 18 16.7 22H13v-5.1a1.2 1.2 0 1 1 0-1.8v-3.6h3.2a1.2 1.2 0 1 0 1.8 0Z',
      '#4E4E4E',
      LILAC,
    ),
    tinted('M9.5 22h7a1 1 0 0 1 0 2h-7a1 1 0 0 1 0-2Z', '#767676', PURPLE),
    tinted('M10 24h6a1 1 0 0 1 0 2h-6a1 1 0 0 1 0-2Z', '#fff', PURPLE),
    tinted('M11 26h4c-.4 2.2-3.6 2.2-4 0Z', '#767676', PURPLE),
  ],
  lines: 'M.5 12.5h2.2M2 17.7l1.9-1.1M23.3 12.5h2.2M24 17.7l-1.9-1.1M22.6 7.6l1.9-1',
};

/**
 * The see-through purples add up where pieces overlap. The flap at 0.7 over the body at 0.4 lets
 * 0.3 * 0.6 = 0.18 through, so it looks darker than the body although both use PURPLE.
 */
const BRIEFCASE: Icon = {
  canvas: [28, 28],
  lineWidth: 0.54,
  pieces: [
    tinted(`${gearRim([14, 14], 13.5, 36, [198, 234, 270, 306, 342])}Z`, '#B4B4B4', PURPLE, 0.5),
    { d: 'M6.3 14a7.7 7.7 0 0 1 15.4 0Z', grey: '#fff', active: '#fff' },
    tinted('M6.3 14a7.7 7.7 0 0 1 15.4 0h-1.5a6.2 6.2 0 0 0-12.4 0Z', '#B4B4B4', PURPLE, 0.4),
    tinted('M3 14h22q2 0 2 2v9.5q0 2-2 2H3q-2 0-2-2V16q0-2 2-2Z', '#F0F0F0', PURPLE, 0.4),
    {
      d: 'M3 14h22q2 0 2 2v2.3q0 2.7-2.7 2.7H3.7Q1 21 1 18.3V16q0-2 2-2Z',
      grey: '#4E4E4E',
      active: PURPLE,
      opacity: 0.7,
    },
    tinted('M10.2 14v-1.6q0-1.8 1.8-1.8h4q1.8 0 1.8 1.8V14h-1.5v-1.9h-4.6V14Z', '#B4B4B4', PURPLE),
    tinted('M12 19.3h4v2.7q0 1.2-1.2 1.2h-1.6Q12 23.2 12 22Z', '#B4B4B4', PURPLE),
  ],
  lines: 'M1 18.3q0 2.7 2.7 2.7H12m4 0h8.3q2.7 0 2.7-2.7',
};

const stepIcon = ({ canvas, lineWidth, pieces, lines }: Icon, isActive = false): Drawing => ({
  canvas,
  size: 'fixed',
  // The plain icon paints all its greys first and the tinted pieces again after them. A tinted
  // piece therefore ends up above an untinted one that it overlaps, whatever their order in
  // `pieces`. The active icon skips this second pass and ignores `fill`. The bare lines come last,
  // or the fills would hide them.
  shapes: ({ fill }) => (
    <G stroke="#000" strokeWidth={lineWidth}>
      {pieces.map(({ d, grey, active, opacity }) => (
        <Path key={d} d={d} fill={isActive ? active : grey} fillOpacity={isActive ? opacity : undefined} />
      ))}
      {!isActive &&
        pieces.filter(({ isTinted }) => isTinted).map(({ d }) => <Path key={d} d={d} fill={fill} />)}
      <Path d={lines} />
    </G>
  ),
});

/** The three steps of onboarding. A plain icon shows its greys only with the `fill` "none". */
export const stepIcons = {
  roleIcon: stepIcon(BRIEFCASE),
  roleIconActive: stepIcon(BRIEFCASE, true),
  skillIcon: stepIcon(JIGSAW_BULB),
  skillIconActive: stepIcon(JIGSAW_BULB, true),
  avatarIcon: stepIcon(AVATAR),
  avatarIconActive: stepIcon(AVATAR, true),
} satisfies Family;
