import { PixelRatio } from 'react-native';

import { fontStack } from '@/platform/text/fontStack';

import { CurrentTheme } from './CurrentTheme';
import type { FaceName } from './fontFiles';

function baseSize(pixelRatio: number) {
  if (pixelRatio < 1) return 12;
  return pixelRatio === 3 || pixelRatio === 3.5 ? 16 : 14;
}

const base = baseSize(PixelRatio.get());

export const FontSizes = {
  XXXSMALL: base - 8,
  XXSMALL: base - 6,
  XSMALL: base - 4,
  SMALL: base - 2,
  NORMAL: base,
  MEDIUM: base + 2,
  LARGE: base + 4,
  XLARGE: base + 6,
  XXLARGE: base + 8,
  XXXLARGE: base + 10,
} as const;

/**
 * The face of each weight, and of italics, since iPhones slant no face that they were given. One edition has faces of
 * its own; it is known by its colour set, because the text styles are built before anybody has named an organisation.
 */
export const textFaces =
  CurrentTheme.colorSetName === 'Zujutom'
    ? ({
        THIN: 'RobotoCondensed-Light',
        NORMAL: 'RobotoCondensed-Light',
        MEDIUM: 'RobotoCondensed-Regular',
        SEMIBOLD: 'RobotoCondensed-Regular',
        BOLD: 'RobotoCondensed-Bold',
        ITALIC: 'RobotoCondensed-LightItalic',
        BOLDITALIC: 'RobotoCondensed-BoldItalic',
      } as const)
    : ({
        THIN: 'NunitoSans-Regular',
        NORMAL: 'NunitoSans-Regular',
        MEDIUM: 'NunitoSans-Regular',
        SEMIBOLD: 'NunitoSans-SemiBold',
        BOLD: 'NunitoSans-Bold',
        ITALIC: 'NunitoSans-Italic',
        BOLDITALIC: 'NunitoSans-BoldItalic',
      } as const);

export const flashcardFaces = {
  ROBOTO: {
    LIGHT: 'Roboto-Light',
    REGULAR: 'Roboto-Regular',
    THIN: 'Roboto-Thin',
    ITALIC: 'Roboto-Italic',
    LIGHTITALIC: 'Roboto-LightItalic',
    BOLD: 'Roboto-Bold',
    BOLDITALIC: 'Roboto-BoldItalic',
  },
  RALEWAY: { REGULAR: 'Raleway-Regular', BOLD: 'Raleway-Bold' },
  OSWALD: { LIGHT: 'Oswald-Light', REGULAR: 'Oswald-Regular', BOLD: 'Oswald-Bold' },
  // It has no regular face: LIGHT serves as one.
  OPENSANSCONDENSED: {
    LIGHT: 'OpenSansCondensed-Light',
    LIGHTITALIC: 'OpenSansCondensed-LightItalic',
    BOLD: 'OpenSansCondensed-Bold',
  },
  MONTSERRAT: { REGULAR: 'Montserrat-Regular', BOLD: 'Montserrat-Bold' },
  LATO: { REGULAR: 'Lato-Regular', BOLD: 'Lato-Bold' },
  SOURCESANSPRO: { REGULAR: 'SourceSansPro-Regular', BOLD: 'SourceSansPro-Bold' },
} as const;

export type FlashcardFamily = keyof typeof flashcardFaces;

/** Values for a style's `fontFamily`. Weight and slant come from the face: never add `fontWeight` or `fontStyle`. */
export const FontFamily = forStyles(textFaces);

/** The families that a flashcard may ask for. `loadFlashcardFonts` must have brought one before it shows. */
export const FlashcardFontFamily = {
  ROBOTO: forStyles(flashcardFaces.ROBOTO),
  RALEWAY: forStyles(flashcardFaces.RALEWAY),
  OSWALD: forStyles(flashcardFaces.OSWALD),
  OPENSANSCONDENSED: forStyles(flashcardFaces.OPENSANSCONDENSED),
  MONTSERRAT: forStyles(flashcardFaces.MONTSERRAT),
  LATO: forStyles(flashcardFaces.LATO),
  SOURCESANSPRO: forStyles(flashcardFaces.SOURCESANSPRO),
} satisfies Record<FlashcardFamily, unknown>;

export const FontWeights = { NORMAL: 'normal' } as const;

export const FontStyles = { NORMAL: 'normal', ITALIC: 'italic' } as const;

function forStyles<Key extends string>(faces: Record<Key, FaceName>) {
  const stacks = Object.entries<FaceName>(faces).map(([key, face]) => [key, fontStack(face)]);
  return Object.fromEntries(stacks) as Readonly<Record<Key, string>>;
}
