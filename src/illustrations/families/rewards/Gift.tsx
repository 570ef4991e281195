/*
 * Draws a gift from two parts, shut or with its lid thrown back and coins in the air. Box and Lid
 * share one set of units: the lid ends and the box begins at y 38.5, so the shut gift needs no
 * transform. Opened, both move down by 20, while the coins keep the picture's own units and are
 * painted first, so that box and lid cover them.
 */
import { G, Path } from 'react-native-svg';

import { disc, type Point } from '@/illustrations/outlines';

const LIME = '#CEF978';
const LIME_SHADE = '#88B55B';
const GOLD = '#FFE07D';
const GOLD_SHADE = '#FFD064';

const COINS: [center: Point, radius: number][] = [
  [[73.8, 71.2], 6.5],
  [[59.2, 51.3], 7.5],
  [[53.9, 5.9], 5.5],
  [[79.8, 39.7], 6.5],
];

export function ClosedGift() {
  return (
    <>
      <Box />
      <Lid />
    </>
  );
}

/** The lid flies up, and coins come out. */
export function OpenedGift() {
  // Moved 0.12 of the radius right and up, a face of 0.83 reaches 0.17 + 0.83 = 1 radius at the
  // upper right: it touches the coin's edge there and leaves a crescent of shade at the lower
  // left.
  const faces = COINS.map(([[x, y], radius]) => disc([x + radius * 0.12, y - radius * 0.12], radius * 0.83));
  const glints = COINS.map(([[x, y], radius]) => `M${x} ${y - radius * 0.3}l${radius * 0.3} ${radius * 0.3}`);
  // The lid turns around (7, 38.5), by its lower left corner, and the negative angle lifts its
  // right end by about 28.
  return (
    <>
      <Path d={COINS.map((coin) => disc(...coin)).join('')} fill={GOLD_SHADE} />
      <Path d={faces.join('')} fill={GOLD} />
      <Path d={glints.join('')} stroke="#FFF5D7" strokeWidth={2.6} />
      <G transform="translate(0 20)">
        <Box />
        <G transform="translate(0 1) rotate(-25 7 38.5)">
          <Lid />
        </G>
      </G>
    </>
  );
}

function Box() {
  return (
    <>
      <Path d="M8 38.5H71.5V87q0 3-3 3H11q-3 0-3-3Z" fill={LIME} />
      <Path d="M8 38.5h6V79q0 8 8 8H71.5q0 3-3 3H11q-3 0-3-3Z" fill={LIME_SHADE} />
      <Path d="M36.5 38.5h6.3V87H36.5Z" fill={GOLD} />
      <Path d="M36.5 87h6.3v3H36.5Z" fill={GOLD_SHADE} />
    </>
  );
}

/**
 * The bow comes first, so that the lid covers its foot. The ribbon has the same x and width as the
 * one in Box, or the two would not meet when shut.
 */
function Lid() {
  return (
    <>
      <Path d="M39 24C43 15 54 9 57.5 16S52 24 39 24Z" fill={GOLD_SHADE} />
      <Path d="M43 23.5c4-5 9-7.5 10.5-5.5S50 23.5 43 23.5Z" fill="#FFC250" />
      <Path d="M41 24C36 15 24 9 20 16S27 24 41 24Z" fill={GOLD} />
      <Path d="M36 23.5c-4-5-10-7.5-11.5-5.5S29 23.5 36 23.5Z" fill={GOLD_SHADE} />
      <Path d="M9 23H69.5q3 0 3 3V36.5q0 2-2 2H8q-2 0-2-2V26q0-3 3-3Z" fill={LIME} />
      <Path d="M9 23h3v7.6q0 4 4 4H72.5v1.9q0 2-2 2H8q-2 0-2-2V26q0-3 3-3Z" fill={LIME_SHADE} />
      <Path d="M36.5 23h6.3V34.6H36.5Z" fill={GOLD} />
      <Path d="M36.5 34.6h6.3v3.9H36.5Z" fill={GOLD_SHADE} />
    </>
  );
}
