/** A band of light that sweeps across the view it lies in, again and again, in the direction of reading. */
export interface LightBandProps {
  colors: readonly [string, string, ...string[]];
}

export const SWEEP_MS = 500;
/** Of the view's width. */
export const BAND_SHARE = 0.6;
