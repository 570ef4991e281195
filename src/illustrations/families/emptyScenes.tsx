/*
 * Holds two drawings as data: a canvas, a way of sizing and a function that returns the shapes.
 * Neither drawing keeps state, and within each one the order of the shapes decides what covers
 * what. The first needs no arguments, while the second takes helpers for naming and finding its
 * clip path.
 */
import { Circle, ClipPath, G, Path, Rect } from 'react-native-svg';

import type { Family } from '@/illustrations/Drawing';
import { arc } from '@/illustrations/outlines';

const INK = '#686EAE';
const PERIWINKLE = '#959DF9';

/**
 * Checked against Family with satisfies rather than annotated, so the exact keys stay known to the
 * type checker.
 */
export const emptyScenes = {
  /** A magnifying glass over a sheet that is not written yet. */
  emptySearchView: {
    canvas: [166, 158],
    size: 'fitted',
    takesStyle: true,
    // The sheet's outline is about 400.8 long and one dash with its gap is 11.79, so 34 of them
    // fit and the pattern closes without a stub. Changing the outline means working out the gap
    // again. The handle is written level with the lens centre at y 101 and turned by 45 degrees
    // around it. It starts at x 137, under the lens edge at 140, so the lens has to be painted
    // after it.
    shapes: () => (
      <>
        <G fill="#F4F5FE">
          <Rect x={30} y={26} width={130} height={32} rx={16} />
          <Rect x={0} y={66} width={166} height={32} rx={16} />
          <Rect x={10} y={106} width={124} height={32} rx={16} />
        </G>
        <Path
          d="M31 19H95L118 42V131a6 6 0 0 1-6 6H31a6 6 0 0 1-6-6V25a6 6 0 0 1 6-6Z"
          stroke={INK}
          strokeWidth={2}
          strokeDasharray={[6, 5.79]}
        />
        <Path d="M13.5 20L5 19M16.5 11.5L10 5M25 8.5L24.5 1.5" stroke={INK} strokeWidth={2} />
        <Path d="M39 47h58M39 64h32M39 81h58M39 98h20M39 115h58" stroke={PERIWINKLE} strokeWidth={4} />

        <G transform="rotate(45 109 101)">
          <Rect x={137} y={96.5} width={14} height={9} fill={PERIWINKLE} stroke={INK} strokeWidth={2} />
          <Rect x={147} y={93.5} width={35} height={15} rx={6.5} fill={INK} />
          <Path d="M154 97.8h14M173 97.8h1.5" stroke="#F1F3F5" strokeWidth={2} />
        </G>
        <Circle cx={109} cy={101} r={31} fill={PERIWINKLE} stroke={INK} strokeWidth={2} />
        <Circle cx={109} cy={101} r={23.5} fill="#FCFCFC" stroke={INK} strokeWidth={2} />
        <Circle cx={109} cy={101} r={20} fill="#fff" />
        <Path
          d={arc([109, 101], 15.5, 195, 262) + arc([109, 101], 15.5, 168, 171)}
          stroke="#F1F3F5"
          strokeWidth={4.5}
        />
      </>
    ),
  },

  /** A desert at sunset. */
  emptyIltBatches: {
    canvas: [215, 135],
    size: 'fitted',
    takesStyle: true,
    // The clip's id and the url that refers to it must be made from the same name, or the scene
    // would lose its rounded outline. Inside the clip, depth comes from order and tone: the far
    // cactus is thin and light, the near one thick and dark. Each is painted before the ground in
    // front of it, which hides its foot. The lighter strokes and slivers on the cacti must follow
    // the stems that they lie on.
    shapes: ({ id, url }) => (
      <>
        <ClipPath id={id('blob')}>
          <Path d="M24 136.4C9 136.4.1 118 .1 88C.1 38 28 0 70 0c34 0 46 24 64 35c12 7.5 24 7 36 11c18 6 28.9 23 28.9 48c0 24-8 42.4-22 42.4Z" />
        </ClipPath>
        <G clipPath={url('blob')}>
          <Rect width={199} height={137} fill="#F6F6F6" />
          <Circle cx={119} cy={83} r={21} fill="#fff" />
          <Path
            d="M0 88c16-11 32-14 50-7c18 7 40 15 62 11c20-4 36-14 54-13c13 1 23 6 33 11v47H0Z"
            fill="#EDEDED"
          />
          <Path d="M17 50h15M23 56h13M101 44h18M110 50h20" stroke="#C6C6C6" strokeWidth={1.2} />
          <Path
            d="M82 22q4-3.5 7 1q3-4.5 7-1M99 31q3-2.6 5 .8q2-3.4 5-.8"
            stroke="#878787"
            strokeWidth={1.2}
          />

          <Path d="M163 108V63" stroke="#C6C6C6" strokeWidth={9} />
          <Path
            d="M151.5 76v7a6 6 0 0 0 6 6h5M174.5 70v7a6 6 0 0 1-6 6h-5"
            stroke="#C6C6C6"
            strokeWidth={6.5}
          />
          <Path
            d="M164 58.6a4.5 4.5 0 0 1 3.5 4.4v44q-1.5 1.5-3.5 1.5ZM175.3 66.9a3.25 3.25 0 0 1 2.45 3.1v7a9.25 9.25 0 0 1-9.25 9.25h-1v-2.4h1a6.8 6.8 0 0 0 6.8-6.85Z"
            fill="#B2B2B2"
          />
          <Path d="M50 126c40-8 86-22 149-24v35H50Z" fill="#C6C6C6" />
          <Path d="M140 110l-4-8l5.5 5l.5-9l2.5 8.5l4.5-5.5l-2.5 8Z" fill="#C6C6C6" />

          <Path d="M65 120V34" stroke="#9D9D9C" strokeWidth={16} />
          <Path
            d="M45 60v14a10 10 0 0 0 10 10h8M85 47v13a10 10 0 0 1-10 10h-8"
            stroke="#9D9D9C"
            strokeWidth={11}
          />
          <Path d="M61.5 35v50M61.5 91v14M43.5 61v11M83.5 48v10" stroke="#B2B2B2" strokeWidth={1.6} />
          <Path d="M0 116c30-6 62-5 96 2s68 10 103 7v12H0Z" fill="#878787" />
          <Path
            d="M33 115l-6-11l8 7l.5-13l3.5 12.5l6-8l-3 12.5ZM88 119l-3.5-9l5 5l1.5-9l2 9.5l5-5l-3 9.5Z"
            fill="#878787"
          />
        </G>
      </>
    ),
  },
} satisfies Family;
