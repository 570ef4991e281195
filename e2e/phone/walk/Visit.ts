import type { BadAnswer } from '../device/Network';
import type { Platform } from '../device/Phone';

export type Mode = 'English' | 'Arabic' | BadAnswer;

/** One stop on one platform in one mode, in a phone and a sandbox of its own. */
export interface Visit {
  group: string;
  name: string;
  platform: Platform;
  mode: Mode;
  /** Whether the user is still signed in after good answers. Bad ones then mustn't sign out either. */
  staysSignedIn?: boolean;
}

export interface Outcome {
  faults: string[];
  /** The texts on the screen at the end. */
  shown: string;
  isSignedIn: boolean;
  /** The kinds that the stop made, not counting the way to it. */
  requests: string[];
  /** As "routes:LoginView". */
  filledSlots: string[];
  usedSlots: string[];
}

/** Of what was no stop, or never came to its end. */
export const bareOutcome = (faults: string[], shown = ''): Outcome => ({
  faults,
  shown,
  isSignedIn: false,
  requests: [],
  filledSlots: [],
  usedSlots: [],
});
