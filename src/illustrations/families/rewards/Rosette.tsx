/*
 * Paints an award ribbon from the back to the front: the two tails, the scalloped edge that hides
 * their tops, then the gold face with its star and broken pink ring. CENTER places the scallops
 * and the ring, but the other shapes have their coordinates written out and don't follow it.
 */
import { Circle, Path } from 'react-native-svg';

import { anglesAround, arc, type Point, pointAt, star } from '@/illustrations/outlines';

const CENTER: Point = [28.7, 28.7];
const BRONZE = '#E8AE4D';
const GOLD = '#FFE07D';
const GOLD_SHADE = '#FFD064';

/**
 * The angles start one step on, at 360 / 17 or about 21.2 degrees, because the path already stands
 * at 0 and SVG drops an arc that ends where it starts. Neighbouring points lie about 9 apart, so
 * the arc's radius must stay above 4.5.
 */
const SCALLOPS = `M${pointAt(CENTER, 24.5, 0)}${anglesAround(17, 360 / 17)
  .map((angle) => `A5.2 5.2 0 0 1 ${pointAt(CENTER, 24.5, angle)}`)
  .join('')}Z`;
/**
 * Filled first and stroked again after the shade, which would otherwise cover the inner half of
 * the outline.
 */
const TAILS = 'M17 40L5.5 65.5l9-1.5l4.5 7.5L31 46ZM40.4 40L51.9 65.5l-9-1.5l-4.5 7.5L26.4 46Z';

export function Rosette() {
  return (
    <>
      <Path d={TAILS} fill={GOLD} />
      <Path d="M24 43L14.5 64l4.5 7.5L31 46ZM40.4 40L51.9 65.5l-9-1.5L33.4 43Z" fill={GOLD_SHADE} />
      <Path d={TAILS} stroke={BRONZE} strokeWidth={1.6} />
      <Path d={SCALLOPS} fill={BRONZE} stroke={BRONZE} strokeWidth={1.6} />
      <Circle cx={28.7} cy={28.7} r={20} fill={GOLD} />
      <Path d="M28.7 8.7a20 20 0 0 1 0 40a20.8 20.8 0 0 0 0-40Z" fill={GOLD_SHADE} />
      <Path d={star([28.7, 29.3], 14)} fill={BRONZE} stroke={BRONZE} strokeWidth={1.6} />
      <Path d="M38 24.5l4 .5l-6.9 6.4l1.8 9.2l-4-2.3l-1-7.5Z" fill="#E5A32E" />
      <Path d={arc(CENTER, 20.6, 186, 354) + arc(CENTER, 20.6, 6, 174)} stroke="#E51470" strokeWidth={1.4} />
    </>
  );
}
