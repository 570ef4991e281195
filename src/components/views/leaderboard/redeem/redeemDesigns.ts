import { type IllustrationKey, IllustrationNames } from '@/theme/IllustrationNames';

import type { SparkleLayout } from './Sparkles';

interface RedeemDesign {
  illustration: IllustrationKey;
  sparkles: SparkleLayout;
  /** Where the title begins. */
  titleStart: number;
}

export const CIRCLES_AND_SPARKS: SparkleLayout = {
  circles: [
    [-4, 96, 60],
    [20, 14, 26],
    [66, -22, 64],
    [90, 150, 72],
  ],
  clusters: [
    { drawing: IllustrationNames.sparkTwo, start: 5, top: 42 },
    { drawing: IllustrationNames.sparkTwo, start: 18, top: 87, turn: '130deg' },
    { drawing: IllustrationNames.sparkThree, start: 35, top: 68 },
  ],
};

const fourSparks = {
  sparks: [
    [4, 82, 10],
    [44, 72, 8],
    [92, 20, 12],
    [72, 66, 8],
  ],
} satisfies SparkleLayout;

/** The faces of the points that can be redeemed. */
export const RedeemDesigns: RedeemDesign[] = [
  { illustration: IllustrationNames.giftOpened, sparkles: CIRCLES_AND_SPARKS, titleStart: 71 },
  { illustration: IllustrationNames.leaderboardPointsCongrats1, sparkles: fourSparks, titleStart: 22 },
  {
    illustration: IllustrationNames.leaderboardPointsCongrats2,
    sparkles: {
      hasStripe: true,
      sparks: [...fourSparks.sparks, [24, 66, 8], [57, 84, 6], [94, 82, 8], [2, 150, 8]],
    },
    titleStart: 22,
  },
  {
    illustration: IllustrationNames.leaderboardPointsCongrats3,
    sparkles: {
      circles: [
        [-6, 150, 72],
        [84, -24, 72],
      ],
      sparks: [
        [46, 78, 10],
        [90, 74, 12],
      ],
    },
    titleStart: 22,
  },
  { illustration: IllustrationNames.leaderboardPointsCongrats4, sparkles: fourSparks, titleStart: 22 },
];

/** For a random number from 0 up to 1. The first comes most often, the last most rarely. */
export const designFor = (random: number) => Math.max(0, Math.round(5 * random) - 1);
