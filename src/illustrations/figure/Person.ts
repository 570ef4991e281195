import type { Point } from '@/illustrations/outlines';

import type { Expression } from './faces';
import type { HairStyle } from './hairStyles';
import type { Gesture } from './hands';
import type { Tone } from './tones';

/** Who somebody is and what they wear. The same person can take any pose. */
export interface Person {
  build: 'slim' | 'curvy' | 'medium' | 'broad' | 'stout';
  skin: Tone;
  hair: { style: HairStyle; color: Tone };
  /** Each in its colour. */
  beard?: string;
  glasses?: string;
  sunglasses?: string;
  /** Lines beside the eyes and the mouth. */
  isOlder?: boolean;
  /** Eyes and brows, where near-black isn't wanted. */
  ink?: string;
  top: {
    style: 'tee' | 'sweater' | 'shirt' | 'jacket';
    color: Tone;
    /** The shirt under a jacket; a collar and cuffs on the others. */
    under?: Tone;
    tie?: Tone;
    /** Short on a tee and long on the others, unless given. */
    sleeves?: 'none' | 'short' | 'rolled' | 'long';
  };
  /** A dress is a skirt in the colour of the top. A bust needs neither this nor shoes. */
  bottom?: { style: 'trousers' | 'cropped' | 'shorts' | 'skirt'; color: Tone; belt?: string };
  shoes?: { style: 'flat' | 'sneaker' | 'heel'; color: Tone };
  /** A line around every part, for the few pictures in an outlined manner. */
  outline?: string;
}

/**
 * Where the joints are, in the canvas's units. In heads: neck to hips 1.9, shoulder to wrist 2,
 * hips to ankle 2.95, ankle to floor 0.27; upright, the crown is 1.2 above the neck.
 * Angles are in degrees, clockwise.
 */
export interface Pose {
  /** The head's height from crown to chin: the measure of everything else. */
  head: number;
  /** The pit of the neck, and the middle between the hip joints. */
  neck: Point;
  hips: Point;
  /** The body: -1 faces left, 0 the viewer, 1 right. */
  turn?: number;
  /** The same for the face; as the body unless given. */
  look?: number;
  /** The head against the spine. */
  tilt?: number;
  /** How far the middle of the spine bows out to the right, in heads. */
  bow?: number;
  face?: Expression;
  /** The one whose shoulder or hip is further left in the picture comes first. Arms left out hang down. */
  arms?: readonly [Arm?, Arm?];
  legs?: readonly [Leg, Leg];
}

interface Arm {
  wrist: Point;
  /** Left out, it is where the bones' lengths put it: downward and outward. */
  elbow?: Point;
  hand?: Gesture;
  /** The hand against the forearm. */
  bend?: number;
  /** Puts the thumb on the other side. */
  flip?: boolean;
}

export interface Leg {
  ankle: Point;
  /** Left out, it is where the bones' lengths put it: forward. */
  knee?: Point;
  /** Where the toes point: -1 left, 1 right, less for a foot towards the viewer. */
  toes?: number;
  /** How far the toes are lowered from level. */
  tiptoe?: number;
}
