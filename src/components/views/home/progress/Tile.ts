import type { RouteName } from '@/core/tables/routeNames';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

import type { ScoreCardType } from './progressService';

export interface FigureTile {
  key: string;
  order: number;
  title: string;
  /** For a value above 1. */
  title_n?: string;
  glyph: GlyphName;
  glyphSize?: number;
  /** Without one, the tile is only the way to its screen. */
  value?: number | string | null;
  /** Of the time tile. */
  unit?: string;
  /** The value is a word, not a figure. */
  isQualitative?: boolean;
  /** What a tap opens. The screen is also given the tile's title. */
  routeName?: RouteName;
  params?: Record<string, unknown>;
}

export interface ScorecardTile {
  key: string;
  order: number;
  title: string;
  scoreCardType: ScoreCardType;
}

export type Tile = FigureTile | ScorecardTile;

/** 0 is a value. */
export const hasValue = (value: unknown) => value === 0 || Boolean(value);
