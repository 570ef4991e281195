/*
 * Holds the outlines of every hairstyle as path strings, some written out and some put together by
 * helpers when the module loads. The head's code moves each of them with `mapPath`, so they must
 * keep to its capital commands, with a space between the two numbers of a point. The mass lies
 * behind the face and the fringe over it, in the same colour, so that together they read as one
 * head of hair.
 */
import { oval } from './geometry';

// In the units of faces.ts, for a head that looks ahead or to the right.

interface Hair {
  /** The silhouette behind the face. */
  mass: string;
  /** What covers the forehead. It turns with the face, so its top must stay inside the mass. */
  fringe: string;
  /** What hangs behind the neck and the shoulders. */
  fall?: string;
  /** A few lines in the other tone. */
  strands?: string;
  /**
   * Leaves the ears out. They are painted after the fringe, so they would otherwise lie on top of
   * the hair.
   */
  coversEars?: boolean;
}

/**
 * This mass peaks at -57 and the fuller one below at -59, which leaves room for the fringes from
 * `above`, whose top is at -53. It narrows to a point at 0 20, behind the face.
 */
const CLOSE =
  'M-26 24C-42 10 -46 -12 -42 -27C-36 -50 -18 -57 0 -57C20 -57 37 -48 41 -27C43 -16 41 -4 38 6L0 20Z';
const FULL = 'M-36 28C-50 10 -50 -14 -44 -30C-36 -52 -18 -59 1 -59C22 -59 39 -50 45 -28C49 -12 47 8 36 28Z';
/**
 * Closes a hairline into a fringe by going back over the top of the head. The hairline has to run
 * from -39 2 to 39 2: the curve sets out from its last point and ends at -39 2.
 */
const above = (hairline: string) => `${hairline}C42 -40 24 -53 0 -53C-26 -53 -43 -38 -39 2Z`;
const PARTED = above('M-39 2L-35 2C-30 -14 -4 -16 13 -34C18 -22 31 -16 35 2L39 2');
const SWEPT_BACK = above('M-39 2L-35 2C-33 -18 -14 -22 2 -33C14 -24 32 -20 35 2L39 2');
const CROPPED = above('M-39 2L-34 3L-32 -14Q-27 -18 -27 -28Q0 -34 27 -28Q27 -18 32 -14L35 3L39 2');

/**
 * A row of round locks along a circle around 0 `y`. Angles are in degrees, clockwise from the top:
 * with radius 40 and `y` -16, an angle of 0 puts a lock at 0 -56 and 90 puts one at 40 -16. The
 * ovals all run the same way round, so where they overlap the default fill leaves no holes.
 */
const curls = (radius: number, size: number, angles: number[], y: number) =>
  angles
    .map((angle) => (angle * Math.PI) / 180)
    .map((angle) => oval(radius * Math.sin(angle), y - radius * Math.cos(angle), size))
    .join('');

const STYLES = {
  short: {
    mass: CLOSE,
    fringe: above('M-39 2L-34 3C-33 -8 -28 -14 -26 -27C-12 -19 14 -20 28 -29C29 -16 34 -10 35 3L39 2'),
    strands: 'M-22 -38Q-4 -31 16 -37',
  },
  quiff: {
    mass: 'M-26 24C-42 10 -47 -14 -42 -29C-40 -38 -35 -43 -29 -44C-24 -60 -2 -65 16 -62C26 -60 34 -62 40 -66C44 -58 43 -48 38 -42C44 -30 42 -8 38 6L0 20Z',
    fringe: above('M-39 2L-34 3C-33 -8 -28 -14 -27 -29C-14 -22 12 -23 28 -32C29 -18 34 -10 35 3L39 2'),
    strands: 'M-20 -38Q2 -33 24 -46M-14 -49Q0 -47 10 -53',
  },
  crop: { mass: CLOSE, fringe: CROPPED },
  curly: {
    mass: oval(0, -14, 44, 42) + curls(40, 16, [-118, -90, -60, -30, 0, 30, 60, 90], -16),
    fringe: above(
      'M-39 2L-35 2Q-29 -6 -31 -17Q-20 -15 -16 -26Q-6 -19 2 -28Q12 -20 19 -27Q23 -17 32 -18Q31 -6 36 2L39 2',
    ),
    strands: 'M-36 -42Q-33 -51 -24 -50M-8 -58Q-1 -63 6 -58',
  },
  receding: {
    mass: 'M-30 24C-45 8 -47 -14 -39 -31L0 -20L38 -31C44 -20 42 -4 38 6L0 20Z',
    fringe: 'M-40 2L-34 3Q-34 -16 -28 -32L-33 -34Q-43 -20 -40 2ZM40 2L35 3Q35 -16 30 -31L34 -33Q43 -20 40 2Z',
  },
  bob: {
    mass: FULL,
    fall: 'M-45 -20C-54 4 -54 30 -45 46Q-36 54 -16 52L18 52Q36 54 44 46C52 30 52 4 45 -20Z',
    fringe: above(
      'M-39 2L-44 32L-27 44C-36 14 -33 -4 -28 -14C-10 -14 8 -20 17 -32C26 -20 38 8 27 43L43 32L39 2',
    ),
    strands: 'M-34 -28Q-26 -46 -6 -49',
    coversEars: true,
  },
  long: {
    mass: FULL,
    fall: 'M-45 -22C-54 2 -48 22 -57 46C-68 76 -54 104 -26 108L26 108C52 104 65 78 55 48C47 24 53 2 45 -22Z',
    fringe: PARTED,
    strands: 'M-34 -26Q-26 -45 -4 -49',
  },
  bun: {
    mass: CLOSE + oval(-16, -62, 19, 17),
    fringe: SWEPT_BACK,
    strands: 'M-31 -48Q-18 -56 -2 -56M-31 -28Q-24 -40 -10 -43',
  },
  ponytail: {
    mass: CLOSE,
    fall: 'M-26 -46C-44 -66 -72 -48 -70 -16C-69 6 -68 26 -80 44C-52 46 -40 18 -42 -14Z',
    fringe: PARTED,
    strands: 'M-32 -27Q-24 -44 -4 -47',
  },
  /** Its colour is the cloth's, as with the cap. */
  headscarf: {
    mass: 'M-46 -18C-44 -46 -22 -59 0 -59C24 -59 45 -46 46 -16C47 8 46 26 38 44C44 54 48 62 50 72C30 98 -26 100 -52 72C-50 60 -46 52 -40 44C-48 24 -47 4 -46 -18Z',
    fringe: above('M-39 2L-38 18C-35 2 -37 -28 0 -34C37 -28 35 2 38 18L39 2'),
    strands: 'M-34 52Q-6 76 32 52M-30 72Q-4 86 24 76',
    coversEars: true,
  },
  cap: {
    mass: 'M-43 -12C-46 -44 -24 -60 0 -60C24 -60 43 -46 42 -14Z',
    fringe: 'M-41 -13C-40 -42 -22 -53 0 -53C22 -53 38 -44 40 -28Q58 -26 66 -16C40 -14 14 -26 -41 -13Z',
    strands: 'M-12 -26Q14 -33 38 -27',
  },
} satisfies Record<string, Hair>;

/**
 * Taken from the keys, so a style added above can be used at once in a person's hair.
 */
export type HairStyle = keyof typeof STYLES;

/**
 * The return type widens the entry to Hair, so that callers can read the optional parts, which not
 * every style has.
 */
export const hairOf = (style: HairStyle): Hair => STYLES[style];
