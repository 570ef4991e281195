import { oval, pair } from './geometry';

// In hundredths of a head, from its middle: the crown is at -50, the chin at 50, the ears at -38 and 38.

interface Face {
  brows: string;
  /** Closed eyes. Without them, the eyes are open. */
  lids?: string;
  /** A closed mouth is a line; an open one has what shows in it. */
  mouth: string | { open: string; teeth?: string; tongue: string };
}

const EASY = pair('M9 -11Q16 -15 23 -11');
const RAISED = pair('M9 -14Q16 -19 23 -13');
const TROUBLED = pair('M8 -15Q15 -10 24 -9');

export const FACES = {
  smile: { brows: EASY, mouth: 'M-11 27Q0 37 11 27' },
  grin: {
    brows: RAISED,
    mouth: {
      open: 'M-14 25Q0 28 14 25C13 43 -13 43 -14 25Z',
      teeth: 'M-12 26.5Q0 29 12 26.5L10.5 31Q0 33 -10.5 31Z',
      tongue: 'M-6 37.2Q0 33 6 37.2Q0 39.8 -6 37.2Z',
    },
  },
  laugh: {
    brows: RAISED,
    lids: pair('M10 3Q16 -5 22 3'),
    mouth: {
      open: 'M-15 23Q0 25 15 23C15 48 -15 48 -15 23Z',
      teeth: 'M-13 24.4Q0 26.2 13 24.4L12 29Q0 31 -12 29Z',
      tongue: 'M-8 39.3Q0 31 8 39.3Q0 44 -8 39.3Z',
    },
  },
  calm: { brows: EASY, mouth: 'M-7 30Q0 33 7 30' },
  /** Eyes lowered to a book or a screen. */
  absorbed: { brows: EASY, lids: pair('M10 3Q16 8 22 3'), mouth: 'M-8 29Q0 35 8 29' },
  puzzled: { brows: 'M-23 -9Q-16 -10 -9 -12M9 -16Q17 -22 24 -14', mouth: 'M-10 32Q-5 27 0 31Q5 34 10 29' },
  /** Sorry, and saying so. */
  unsure: {
    brows: 'M-24 -10Q-15 -11 -9 -16M9 -17Q17 -20 24 -13',
    mouth: {
      open: 'M-9 35C-9 25 8 23 10 32C11 39 -9 41 -9 35Z',
      tongue: 'M-5 37.5Q1 31 8 35.5Q2 39.3 -5 37.5Z',
    },
  },
  surprised: { brows: RAISED, mouth: { open: oval(0, 32, 6.5, 8), tongue: oval(0, 36.5, 4, 3) } },
  sad: { brows: TROUBLED, mouth: 'M-9 34Q0 26 9 34' },
  weary: { brows: TROUBLED, lids: pair('M10 3Q16 8 22 4'), mouth: 'M-8 33Q0 28 8 33' },
} satisfies Record<string, Face>;

/** `blank` has no features: an avatar, or a head too small for them. */
export type Expression = keyof typeof FACES | 'blank';

export const faceOf = (expression: keyof typeof FACES): Face => FACES[expression];
