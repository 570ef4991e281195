/*
 * Draws a racing car from the side as a flat list of SVG paths, where later elements cover earlier
 * ones. The road, rear wing, driver and chassis go down first, then the orange body, the wheels,
 * and last the lower trim and the lettering. Tyres, rims and spokes are all worked out from the
 * same two hub points, so moving a hub moves its whole wheel.
 */
import { Path } from 'react-native-svg';

import { lettering } from '@/illustrations/lettering';
import { anglesAround, disc, type Point, ray } from '@/illustrations/outlines';

const PURPLE = '#573656';
const DARK = '#3c2339';
const ORANGE = '#ee9f32';
const YELLOW = '#ffda40';

const HUBS: Point[] = [
  [58.2, 42.8],
  [254.8, 43],
];
/**
 * Joins the circles round both hubs into one path string, so a single Path paints one layer of the
 * two wheels.
 */
const wheels = (radius: number) => HUBS.map((hub) => disc(hub, radius)).join('');

/** A racing car heading left. Its lettering is mirror-written, since the journey's card mirrors it. */
export function RacingCar() {
  // The yellow rim is about 114.4 round (2π × 18.2), so a dash of 42 and a gap of 15.2 fit exactly
  // twice. Each lettering matrix turns x into twice the anchor's x minus x, such as 208 - 104 =
  // 104, so an anchor that moves needs a new matrix offset too.
  return (
    <>
      <Path d="M6 63.4h282.5" stroke="#e4e5d1" strokeWidth={12} />
      <Path d="M248 22l8-20q1-2 4-2h28q3 0 3 3v19l-12 16h-22Z" fill={PURPLE} />
      <Path d="M267 0h6l-8 20h-6ZM278 0h6l-8 20h-6Z" fill={ORANGE} />
      <Path d={disc([156.5, 21.5], 11.5)} fill={YELLOW} />
      <Path d="M145.5 17h12q3 3 0 7h-12.3Z" fill={DARK} />
      <Path d="M214 42h36v20h-36Z" fill="#301b2a" />
      <Path d="M222 51h12M222 57h12" stroke="#b7b8bd" strokeWidth={3} />

      <Path d="M78 40h146v22H96Z" fill={PURPLE} />
      <Path
        d="M3 50q24-18 74-23l50-3q8 0 14 6h25l2-25q0-4 6-4q26 2 46 12l28 15v14q-24 0-38 14h-72q-8-2-10-12H80L8 55q-6 0-5-5Z"
        fill={ORANGE}
      />
      <Path d="M6 49q24-16 71-21l50-3M172 2.5q28 2 48 12l22 12" stroke={YELLOW} strokeWidth={2.8} />
      <Path d="M128 38h92q-4 12-12 18h-70q-9-3-10-18ZM168 7h6l-1 14h-6Z" fill={PURPLE} />
      <Path d="M166 38h5l-7 18h-5ZM175 38h5l-7 18h-5Z" fill={ORANGE} />
      <Path d="M131 27l2-5h4" stroke={PURPLE} strokeWidth={3.4} />

      <Path d={wheels(22.6)} fill={DARK} />
      <Path d={wheels(18.2)} stroke={YELLOW} strokeWidth={1.8} strokeDasharray="42 15.2" />
      <Path d={wheels(12.2)} stroke="#e0e6e7" strokeWidth={3.8} />
      <Path
        d={HUBS.flatMap((hub) => anglesAround(6, 15).map((angle) => ray(hub, 0, 11, angle))).join('')}
        stroke="#b7b8bd"
        strokeWidth={2.4}
      />

      <Path d="M126 56h98v6h-98Z" fill="#765377" />
      <Path d="M132 59h86" stroke={YELLOW} strokeWidth={1.4} />
      <Path d="M4 63v-6l28-9q5 0 4 5l-2 10ZM84 63l8-12l34-3v15Z" fill={PURPLE} />
      <Path
        d={lettering('LOREM IPSUM', [104, 34], 4.4)}
        transform="matrix(-1 0 0 1 208 0)"
        stroke={DARK}
        strokeWidth={1}
      />
      <Path
        d={lettering('IPSUM', [208, 24], 5.5)}
        transform="matrix(-1 0 0 1 416 0)"
        stroke="#e0e6e7"
        strokeWidth={1.4}
      />
    </>
  );
}
