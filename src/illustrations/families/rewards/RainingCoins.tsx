/*
 * Paints a shower of tilted coins over two banknotes and two stacks, from the back to the front,
 * so that the left stack hides the ends of the notes. The falling coins are placed one by one from
 * a table, while a stack is worked out from its left edge and its number of coins. A stack's coins
 * share three paths, one for each colour.
 */
import { Ellipse, G, Path, Rect } from 'react-native-svg';

import { disc, sparkle, star } from '@/illustrations/outlines';

const GOLD = '#FFB93E';
const GOLD_SHADE = '#FFA412';
const GROOVE = '#E8890A';

/**
 * The place is the coin's middle. Together x and y also make the React key, so no two coins may
 * share a place.
 */
const FALLING: [x: number, y: number, tilt: number, scale: number][] = [
  [13, 88, -30, 0.6],
  [20, 114, 35, 0.5],
  [60, 116, -20, 1],
  [113, 172, 60, 0.85],
  [90, 90, 40, 1.1],
  [54, 66, 25, 0.8],
  [102, 34, -35, 0.7],
  [142, 57, 30, 0.9],
  [138, 92, -40, 0.8],
  [147, 122, 20, 0.8],
  [172, 78, -15, 0.6],
];

/** How far each coin of a stack lies off the middle, from the bottom up. */
const SLIPS = [0, 2, -2, 1, -3, 0, 3, 0, 2, -2, 0];
/**
 * The step from one coin to the next. The outlines in Stack are 5 high, which leaves a gap of 0.6;
 * they don't follow a change made here.
 */
const COIN_HEIGHT = 5.6;

/** Coins rain onto stacks of coins. */
export function RainingCoins() {
  // A transform applies its last part first, so a coin is scaled and turned around its own middle
  // before it moves into place. The dark ellipse 3 lower is the coin's thickness and turns with
  // it. The star is flattened by 0.8, as the coin is: 12 / 15.
  return (
    <>
      <Banknote transform="translate(2 158) rotate(-32)" />
      <Banknote transform="translate(3 172) rotate(-10)" />
      {FALLING.map(([x, y, tilt, scale]) => (
        <G key={`${x} ${y}`} transform={`translate(${x} ${y}) rotate(${tilt}) scale(${scale})`}>
          <Ellipse cy={3} rx={15} ry={12} fill={GROOVE} />
          <Ellipse rx={15} ry={12} fill={GOLD} />
          <Ellipse rx={11} ry={8.6} stroke={GOLD_SHADE} strokeWidth={1.5} />
          <Path d={star([0, 0.4], 7)} transform="scale(1 .8)" fill={GROOVE} />
        </G>
      ))}
      <Stack x={44} coins={8} />
      <Stack x={131} coins={11} />
      <Path d={sparkle([100, 136], 8) + sparkle([72, 36], 5) + sparkle([182, 120], 6)} fill="#FFDB70" />
    </>
  );
}

function Banknote({ transform }: { transform: string }) {
  return (
    <G transform={transform}>
      <Rect width={52} height={28} rx={2.5} fill="#90CAF9" stroke="#5FA8E8" strokeWidth={1.2} />
      <Path d="M9 4H43q0 5 5 5V19q-5 0-5 5H9q0-5-5-5V9q5 0 5-5Z" fill="#C0D8FB" />
      <Path d={disc([26, 14], 6.5) + disc([11, 14], 1.8) + disc([41, 14], 1.8)} fill="#5FA8E8" />
    </G>
  );
}

/**
 * `x` is the left edge of a coin that hasn't slipped. SLIPS has eleven entries, so a greater
 * `coins` still draws eleven.
 */
function Stack({ x, coins }: { x: number; coins: number }) {
  // The upper left corners, counted up from the ground at y 202. In the stack at 44, the first
  // coin starts at (44, 196.4) and the second, slipped by 2, at (46, 190.8).
  const corners = SLIPS.slice(0, coins).map(
    (slip, index) => `M${x + slip} ${202 - (index + 1) * COIN_HEIGHT}`,
  );
  // The corner is an absolute move and the outline must begin with a relative one, so that the
  // same outline can be repeated from corner to corner.
  const each = (outline: string) => corners.map((corner) => corner + outline).join('');
  return (
    <>
      <Path d={each('m2.5 0h47a2.5 2.5 0 0 1 0 5h-47a2.5 2.5 0 0 1 0-5Z')} fill={GOLD} />
      <Path d={each('m2.5 0h10q0 3.6 6 3.6h33q-.7 1.4-2 1.4h-47a2.5 2.5 0 0 1 0-5Z')} fill={GROOVE} />
      <Path d={each('m29 .6v3m7-3v3m5-3v3m4-3v3m3-3v3')} stroke={GOLD_SHADE} strokeWidth={1.1} />
    </>
  );
}
