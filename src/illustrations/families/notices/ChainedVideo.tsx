/*
 * Draws a browser window held by two crossed chains, with a warning sign and a disappointed viewer
 * beside it. The chain's outline is built once as path strings, centred on the origin, and the
 * Chain component shifts and turns it for each of the two angles. The second chain is painted over
 * the first, and the sign and the viewer follow.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { standing } from '@/illustrations/figure/poses';

const VIEWER: Person = {
  build: 'curvy',
  skin: ['#F6BCA6', '#E0845F'],
  hair: { style: 'bob', color: '#000' },
  top: { style: 'sweater', color: ['#8F96F8', '#7879F7'] },
  bottom: { style: 'cropped', color: ['#66D4D9', '#4CB6C2'] },
  shoes: { style: 'sneaker', color: '#F8C15E' },
};

const WAITING: Pose = {
  ...standing([356, 372], 48, -0.35),
  look: -0.6,
  tilt: -7,
  face: 'sad',
  arms: [
    { elbow: [320, 186], wrist: [292, 160], hand: 'flat' },
    { elbow: [401, 180], wrist: [386, 206], hand: 'fist' },
  ],
};

/**
 * Nine link centres, 34 apart, run from -136 to 136. The middle one is 0, so the chain turns about
 * its central link.
 */
const LINKS = Array.from({ length: 9 }, (_, index) => index * 34 - 136);
/**
 * A ring reaches 13 to either side of its centre, which leaves a gap of 8 before the next. The
 * minus sign of -7 also separates the two coordinates.
 */
const RINGS = LINKS.map((x) => `M${x - 6}-7h12a7 7 0 0 1 0 14h-12a7 7 0 0 1 0-14Z`).join('');
/**
 * The first link has none before it, so nine rings get eight joins. A join runs from x - 26 to x -
 * 8, which covers the gap and reaches 5 into both rings.
 */
const JOINS = LINKS.slice(1)
  .map((x) => `M${x - 26} 0h18`)
  .join('');

/** A browser's window in chains, and somebody who wanted to watch. */
export function ChainedVideo() {
  return (
    <>
      <Path d="M4 372h408" stroke="#CFCFEC" strokeWidth={3} />
      <G stroke="#000" strokeWidth={1.5}>
        <Rect x={14} y={24} width={274} height={196} rx={10} fill="#fff" />
        <Path d="M14 68V34q0-10 10-10h254q10 0 10 10v34Z" fill="#F3F2F3" />
      </G>
      <Circle cx={32} cy={46} r={5.5} fill="#f00" />
      <Circle cx={49} cy={46} r={5.5} fill="#FFD524" />
      <Circle cx={66} cy={46} r={5.5} fill="#1EBC1E" />
      <Path d="M142 46h128" stroke="#C4C4C4" strokeWidth={4} />
      <Rect x={86} y={31} width={43} height={30} rx={8} fill="#f00" />
      <Path d="M102 38.5l14 7.5l-14 7.5Z" fill="#fff" />
      <Chain degrees={27} />
      <Chain degrees={-27} />
      <Path d="M193.5 236l-30 52h60Z" fill="#EF685C" stroke="#EF685C" strokeWidth={10} />
      <Path d="M195 231.3q2 .6 2.8 2.2l30 52q2.5 7-4.3 7.5H216Z" fill="#E64B37" />
      <Path d="M193.5 252v17M193.5 281v.1" stroke="#fff" strokeWidth={7} />
      <Figure person={VIEWER} pose={WAITING} />
    </>
  );
}

/**
 * The chain is centred on [151, 144], the middle of the page below the window's bar. White strokes
 * of 4.4 over black ones of 7 leave a black edge of 1.3 on both sides, and the joins come last so
 * that they lie over the rings.
 */
function Chain({ degrees }: { degrees: number }) {
  return (
    <G transform={`translate(151 144) rotate(${degrees})`}>
      <Path d={RINGS} stroke="#000" strokeWidth={7} />
      <Path d={RINGS} stroke="#fff" strokeWidth={4.4} />
      <Path d={JOINS} stroke="#000" strokeWidth={7} />
      <Path d={JOINS} stroke="#fff" strokeWidth={4.4} />
    </G>
  );
}
