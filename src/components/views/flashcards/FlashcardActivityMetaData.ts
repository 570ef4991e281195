import { createContext } from 'react';
import { processColor } from 'react-native';

import { readObject } from '@/core/base/json';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** Fixed: white cards on a coloured canvas. Floating: coloured cards. */
const FlashcardActivityLayouts = { FIXED: 'fixed', FLOATING: 'floating' } as const;

/** The look that the author gave the deck. */
export interface FlashcardActivityMetaData {
  previewLayout: (typeof FlashcardActivityLayouts)[keyof typeof FlashcardActivityLayouts];
  themeBackgroundColor: string;
  themeColor: string;
}

const { FIXED, FLOATING } = FlashcardActivityLayouts;

/** What is missing or unreadable gives floating cards in the edition's colours. */
export function readActivityMetaData(text: unknown): FlashcardActivityMetaData {
  const sent = readObject(text) ?? {};
  const themeBackgroundColor = asColor(sent.themeBackgroundColor) ?? CurrentTheme.Theme.PRIMARYCOLOR;
  return {
    previewLayout: sent.previewLayout === FIXED ? FIXED : FLOATING,
    themeBackgroundColor,
    themeColor: asColor(sent.themeColor) ?? whiteIfVisibleOn(themeBackgroundColor),
  };
}

const asColor = (value: unknown) =>
  typeof value === 'string' && typeof processColor(value) === 'number' ? value : undefined;

export const isFixed = ({ previewLayout }: FlashcardActivityMetaData) => previewLayout === FIXED;

interface TextColors {
  color: string;
  /** What the words stand on. */
  ground: string;
}

export const cardColors = (look: FlashcardActivityMetaData): TextColors =>
  isFixed(look)
    ? { ground: CurrentTheme.Theme.WHITE, color: look.themeBackgroundColor }
    : { ground: look.themeBackgroundColor, color: look.themeColor };

export const questionColors = (look: FlashcardActivityMetaData): TextColors =>
  isFixed(look) ? { ground: look.themeColor, color: look.themeBackgroundColor } : cardColors(look);

export const FlashcardActivityMetaDataContext = createContext(readActivityMetaData(undefined));
