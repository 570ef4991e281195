import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';

export type Size = readonly [width: number, height: number];

/** What a drawing may take from outside. One that follows the edition reads the theme inside `shapes`. */
export interface DrawingInputs {
  /** The caller's tint, for drawings of one colour. */
  fill: string;
  /** The caller's outline colour, if any. */
  stroke: string | undefined;
  /** The id of a gradient, clip or mask (they need no `Defs`). In the browser a page's drawings share their ids. */
  id(name: string): string;
  /** Refers to what has that `id`. */
  url(name: string): string;
}

/**
 * One drawing. All are by one hand: light from the upper left, two tones a surface, round ends and
 * corners, friendly people of all kinds. Their colours are their own, not the theme's.
 */
export interface Drawing {
  /** The area in whose units the shapes are given. */
  canvas: Size;
  /**
   * `fitted` into the caller's width and height, `stretched` to them, or `unscaled` from their top left
   * corner and cut by them; `fixed` at the canvas's own size whatever the caller asks, or fixed at the size
   * given here.
   */
  size: 'fitted' | 'stretched' | 'unscaled' | 'fixed' | Size;
  /** Stands in for a width or height that the caller doesn't give. */
  defaultSize?: Size;
  /** Without this, the caller's `style` has no effect. It never changes the size. */
  takesStyle?: boolean;
  /** Margins of the drawing's own, laid over the caller's. */
  style?: ViewStyle;
  /** In painting order. A shape without a fill has none; strokes end and join round. */
  shapes(inputs: DrawingInputs): ReactNode;
}

/** The drawings of one file, by their values in `IllustrationNames`. */
export type Family = Record<string, Drawing>;
