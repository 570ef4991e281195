/*
 * Draws the medal from the ribbon up: ribbon, gold disc and ring, small ornaments, wreath, and the
 * lettering on top. Half of the wreath is worked out once, when the module loads, and used for
 * both sides.
 */
import { Path } from 'react-native-svg';

import { lettering } from '@/illustrations/lettering';
import { arc, disc, type Point, sparkle, star } from '@/illustrations/outlines';

import { laurel } from './laurel';

/**
 * The middle is not that of the canvas, which is 130 wide. The mirror for the wreath uses 128.3,
 * twice 64.15, and the ribbon and lettering also repeat the number, so they must change with it.
 */
const CENTER: Point = [64.15, 60.6];
const PURPLE = '#8C62D0';
const GOLD = '#FFDB7A';
const ORANGE = '#FDB44B';

const LEAVES = laurel({
  center: CENTER,
  radius: 52,
  angles: [124, 137, 150, 163, 176, 189, 202, 215],
  leafLength: 13,
});

/** A gold medal in a wreath. Its ribbon ends below the canvas, so it needs a box higher than wide. */
export function MilestoneMedal() {
  // The second pass mirrors the leaves by mapping x to 128.3 - x. The stems do the same by angle:
  // an arc from 118 to 221 becomes 180 less each, or -41 to 62. The index can serve as key because
  // the list of two never changes.
  return (
    <>
      <Path d="M42 61h15v69L42 140ZM86.3 61h-15v69l15 10Z" fill={PURPLE} />
      <Path d="M57 61h14.3v69l-7.15-4.8L57 130Z" fill="#6A1CA6" fillOpacity={0.12} />
      <Path d={disc(CENTER, 41.76)} fill={GOLD} />
      <Path d={disc(CENTER, 31)} stroke={ORANGE} strokeWidth={6} />
      <Path d={disc([48, 9], 1.8) + disc([104, 115], 2) + disc([64.15, 114], 2)} fill={ORANGE} />
      <Path d={star([66, 7.5], 5.5) + disc([83, 11], 1.7)} fill={PURPLE} />
      <Path d={star([7, 22], 4.5)} fill={GOLD} />
      <Path d={sparkle([41, 36], 9) + star([98, 76], 5) + star([49.5, 117], 4.4)} fill="#fff" />
      {[undefined, 'matrix(-1 0 0 1 128.3 0)'].map((transform, side) => (
        <Path key={side} d={LEAVES} fill="#EFEFEF" transform={transform} />
      ))}
      <Path d={arc(CENTER, 52, 118, 221) + arc(CENTER, 52, -41, 62)} stroke="#EFEFEF" strokeWidth={1.2} />
      <Path
        d={lettering('MILESTONE', [64.15, 55.5], 5.9) + lettering('ACHIEVED', [64.15, 66], 6.2)}
        stroke="#FF9B0C"
        strokeWidth={1.4}
      />
    </>
  );
}
