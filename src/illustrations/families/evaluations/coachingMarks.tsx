/*
 * Defines two large symbols, a light bulb and a trophy, on one shared canvas. Both are built
 * around x 303, the middle of its 606 units, and layered from plain coloured shapes, with the
 * paler inner shape painted over the golden body.
 */
import { Circle, Path } from 'react-native-svg';

import type { Drawing, Family } from '@/illustrations/Drawing';
import { ray, star } from '@/illustrations/outlines';

import { roundedBox } from './roundedBox';

const GOLD = '#F7BE56';
const LIGHT_GOLD = '#FCD462';
const SLATE = '#344D5B';
const DARK_SLATE = '#293B44';
/**
 * Eleven rays, 21 degrees apart, run from 165 to 375 and leave the other 150 degrees empty. They
 * start 254 from the centre, clear of the bulb's radius of 213.
 */
const RAYS = Array.from({ length: 11 }, (_, index) => ray([303, 303], 254, 289, 165 + index * 21)).join('');

/**
 * Gives both symbols the same canvas and sizing, so they differ in their shapes alone.
 */
const mark = (shapes: Drawing['shapes']): Drawing => ({
  canvas: [606, 764],
  size: 'fitted',
  takesStyle: true,
  shapes,
});

/**
 * Neighbouring parts overlap on purpose, so that no seam shows: the trophy's foot starts at y 710,
 * while the block above it reaches down to 730.
 */
export const coachingMarks = {
  coachingOpportunity: mark(() => (
    <>
      <Path d="M245 715h116q-10 49-58 49t-58-49Z" fill={DARK_SLATE} />
      <Path d={RAYS} stroke="#64798A" strokeWidth={26} />
      <Path d={roundedBox(208, 570, 190, 100, 24) + roundedBox(218, 684, 170, 36, 18)} fill={SLATE} />
      <Path d="M208 592c0-66-24-96-56-138A213 213 0 1 1 454 454c-32 42-56 72-56 138Z" fill={GOLD} />
      <Circle cx={303} cy={303} r={163} fill={LIGHT_GOLD} />
      <Path
        d="M356 250c-14-44-106-44-106 6c0 56 108 34 108 94c0 52-98 52-112 4M303 184V422"
        stroke={GOLD}
        strokeWidth={32}
      />
    </>
  )),

  coachingStrength: mark(() => (
    <>
      <Path
        d="M140 160H32c0 130 50 190 150 205M466 160H574c0 130-50 190-150 205"
        stroke={GOLD}
        strokeWidth={48}
      />
      <Path
        d="M114 60H492q12 0 12 12c0 230-44 380-161 412c0 60 14 90 50 126H213c36-36 50-66 50-126C146 440 102 302 102 72q0-12 12-12Z"
        fill={GOLD}
      />
      <Path d="M150 104H456c-6 190-48 336-153 336S156 294 150 104Z" fill={LIGHT_GOLD} />
      <Path d={star([303, 250], 100)} fill="#fff" />
      <Path d={roundedBox(178, 600, 250, 130, 24)} fill={SLATE} />
      <Path d={roundedBox(138, 710, 330, 54, 22)} fill={DARK_SLATE} />
    </>
  )),
} satisfies Family;
