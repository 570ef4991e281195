/*
 * Collects the reward drawings under their keys, each with a canvas, a size rule and a function
 * that returns its shapes. Larger pictures come from imported components or a bitmap, and small
 * icons are built in place from outline helpers that return path strings. Header pictures go
 * through one helper that works out their size from the canvas, so the two can't drift apart.
 */
import { Circle, Image, Path } from 'react-native-svg';

import rocket from '@/illustrations/bitmaps/leaderboardRocket.json';
import type { Drawing, Family, Size } from '@/illustrations/Drawing';
import { anglesAround, pointAt, sparkle, star } from '@/illustrations/outlines';

import { AwardParty } from './rewards/AwardParty';
import { CertificateConfetti } from './rewards/CertificateConfetti';
import { CheeringOnTrophy } from './rewards/CheeringOnTrophy';
import { EmptyWallet } from './rewards/EmptyWallet';
import { ClosedGift, OpenedGift } from './rewards/Gift';
import { RainingCoins } from './rewards/RainingCoins';
import { RaisedTrophy } from './rewards/RaisedTrophy';
import { Rosette } from './rewards/Rosette';

const SPARK = '#FFDB70';

/** A main picture of the leaderboard's header, shown at two thirds of its canvas. */
const headerPicture = (canvas: Size, shapes: Drawing['shapes']): Drawing => ({
  canvas,
  size: [(canvas[0] * 2) / 3, (canvas[1] * 2) / 3],
  shapes,
});

/** Around the middle of `points`, standing on a rounded corner. */
function hexagon(radius: number) {
  // Each corner is replaced by a curve that starts and ends a sixth of the radius along its two
  // sides. With radius 81 the top corner is (117.5, 36.5), and the curve runs from about (105.8,
  // 43.3) to (129.2, 43.3) with the corner as control point. A hexagon's side equals its radius,
  // so two thirds of every side stay straight.
  const corners = anglesAround(6, -90).map((angle) => {
    const corner = pointAt([117.5, 117.5], radius, angle);
    return `${pointAt(corner, radius / 6, angle - 120)}Q${corner} ${pointAt(corner, radius / 6, angle + 120)}`;
  });
  // The L between corners draws five of the sides, and Z draws the sixth.
  return `M${corners.join('L')}Z`;
}

/**
 * A header canvas of 182 by 201 is shown at about 121.3 by 134. The bitmap's width and height
 * repeat its canvas, so those numbers must be changed together.
 */
export const rewards = {
  leaderboardPointsCongrats1: headerPicture([182, 201], () => <CheeringOnTrophy />),
  leaderboardPointsCongrats2: headerPicture([171, 197], () => (
    <Image href={rocket} width={171} height={197} />
  )),
  leaderboardPointsCongrats3: headerPicture([182, 211], () => <RaisedTrophy />),
  leaderboardPointsCongrats4: headerPicture([201, 202], () => <RainingCoins />),
  sadHuman: headerPicture([163, 135], () => <EmptyWallet />),

  giftClosed: { canvas: [78, 91], size: 'fixed', shapes: () => <ClosedGift /> },
  giftOpened: { canvas: [89, 111], size: 'fixed', shapes: () => <OpenedGift /> },

  sparkTwo: {
    canvas: [34, 32],
    size: 'fixed',
    // The rotation is about the large sparkle's centre, so that one turns on the spot while the
    // small one swings from (7.1, 19.7) to about (12.6, 25.3).
    shapes: () => (
      <Path
        d={sparkle([20.3, 12.2], 8.5) + sparkle([7.1, 19.7], 4.4)}
        transform="rotate(-30 20.3 12.2)"
        fill={SPARK}
      />
    ),
  },
  sparkThree: {
    canvas: [21, 23],
    size: 'fixed',
    shapes: () => (
      <Path
        d={sparkle([12.3, 13.9], 8.5) + sparkle([4.9, 7.9], 4.4) + sparkle([16.9, 3.6], 2.65)}
        fill={SPARK}
      />
    ),
  },
  sparkTypeTwo: {
    canvas: [12, 12],
    size: 'fitted',
    defaultSize: [12, 12],
    shapes: () => <Path d={sparkle([6, 6], 6)} fill={SPARK} />,
  },

  points: {
    canvas: [235, 235],
    size: 'fixed',
    // The translucent layers add up, so the middle band looks denser than the outer one. The
    // largest hexagon's sharp corner would be at y 117.5 - 121 = -3.5, off the canvas, but
    // rounding lowers its peak to about 1.5.
    shapes: () => (
      <>
        <Path d={hexagon(121)} fill="#29BE91" fillOpacity={0.06} />
        <Path d={hexagon(101)} fill="#29BE91" fillOpacity={0.16} />
        <Path d={hexagon(81)} fill="#27B388" />
      </>
    ),
  },
  pointsStar: {
    canvas: [18, 18],
    size: 'fixed',
    // The darker star lies half a unit right and 0.6 below the bright one, and shows as its
    // shadow.
    shapes: () => (
      <>
        <Circle cx={9} cy={9} r={9} fill="#FFD234" />
        <Circle cx={9} cy={9} r={6.9} fill="#F0961E" />
        <Circle cx={9.35} cy={9.35} r={6.4} fill="#FFB001" />
        <Path d={star([9.5, 9.9], 4.9)} fill="#F0961E" />
        <Path d={star([9, 9.3], 4.9)} fill="#FFD234" />
      </>
    ),
  },

  learningHoursView: {
    canvas: [15, 15],
    size: 'fitted',
    // The disc takes its colour from the drawing's inputs, while the ring and hands stay white.
    shapes: ({ fill }) => (
      <>
        <Circle cx={7.132} cy={7.132} r={7.132} fill={fill} />
        <Circle cx={7.132} cy={7.132} r={5.795} stroke="#fff" strokeWidth={1.5} />
        <Path d="M7.132 4v3.132h1.8" stroke="#fff" strokeWidth={1.5} />
      </>
    ),
  },
  certificateIcon: { canvas: [58, 73], size: 'fitted', shapes: () => <Rosette /> },
  certificateOverlay: { canvas: [268, 177], size: 'fitted', shapes: () => <CertificateConfetti /> },
  moduleAward: { canvas: [183, 139], size: 'fixed', shapes: () => <AwardParty /> },
} satisfies Family;
