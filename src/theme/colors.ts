import type { ColorValue } from 'react-native';

import { contrastRatio, toRgb, VISIBLE_CONTRAST } from './contrast';
import { CurrentTheme } from './CurrentTheme';

const INDEXED_BACKGROUNDS = [
  'SKILLS_COLOR',
  'TEAM_COLOR',
  'MODULE_ENROLLED',
  'HOURS_COLOR',
  'WALLET_BALANCE_COLOR',
] as const;

/** The least contrast at which bold text and glyphs are still read with ease. */
const READABLE_CONTRAST = 3;

/** Below it, nobody sees where a box ends. */
const SAME_COLOR = 1.1;

export function getProgressBarColor(percent: number): string {
  const { SUCCESS, WARNING, ALERT } = CurrentTheme.Theme;
  if (percent >= 80) return SUCCESS;
  return percent >= 30 ? WARNING : ALERT;
}

/** Five colours in turn, for the tiles of a list. */
export const getBackgroundColorByIndex = (index: number): string =>
  CurrentTheme.Theme[INDEXED_BACKGROUNDS[index % INDEXED_BACKGROUNDS.length] ?? 'WALLET_BALANCE_COLOR'];

/** The colour in its eight-digit form. An alpha of 0 or none counts as 1; a colour name stays as it is. */
export function addAlphaToColor(color: string, alpha?: number): string {
  const alphaByte = toHex(255 * Math.min(Math.max(alpha || 1, 0), 1));
  if (/^#[\da-f]{6}$/i.test(color)) return color + alphaByte;
  const rgb = toRgb(color);
  return rgb ? `#${rgb.map(toHex).join('')}${alphaByte}` : color;
}

/** The colour at this alpha over the ground, as one opaque colour: a tinted card stays light on a dark page. */
export function tintOn(ground: string, color: string, alpha: number): string {
  const over = toRgb(color);
  const under = toRgb(ground);
  if (!over || !under) return ground;
  return `#${under.map((byte, at) => toHex(byte + (over[at]! - byte) * alpha)).join('')}`;
}

/** The colour for text on a background: white wherever white can be read, else nearly black. */
export function readableOn(background: string): string {
  const { WHITE, BLACK1 } = CurrentTheme.Theme;
  return contrastRatio(WHITE, background) >= READABLE_CONTRAST ? WHITE : BLACK1;
}

export const isVisibleOn = (ground: string, wanted: string) =>
  contrastRatio(wanted, ground) >= VISIBLE_CONTRAST;

/**
 * The wanted colour, unless it would vanish on the ground, as some editions' colours do. Cards, bars and sheets
 * are `WHITE`; what stands on the page itself has `BACKGROUNDCOLOR` beneath it, which isn't light everywhere.
 */
export const visibleOn = (ground: string, wanted: string): string =>
  isVisibleOn(ground, wanted) ? wanted : readableOn(ground);

/** For words, icons and outlines in the brand colour. */
export const brandOn = (ground: string) => visibleOn(ground, CurrentTheme.Theme.PRIMARYCOLOR);

/** For a box of this colour. In some editions the page has it too: the box then gets an edge, unseen on a card. */
export function boxEdge(color: string) {
  const { BACKGROUNDCOLOR, WHITE } = CurrentTheme.Theme;
  const isSwallowed = contrastRatio(color, BACKGROUNDCOLOR) < SAME_COLOR;
  return (
    isSwallowed &&
    contrastRatio(WHITE, BACKGROUNDCOLOR) > SAME_COLOR && { borderWidth: 1, borderColor: WHITE }
  );
}

/** For spinners, ticks and words in the accent colour. */
export const accentOn = (ground: string) => visibleOn(ground, CurrentTheme.Theme.ACCENTCOLOR);

/** For quiet words and icons: the wanted grey, or a darker one where an edition's page is grey itself. */
export const quietOn = (ground: string, wanted = CurrentTheme.Theme.NEUTRALCOLOR): string =>
  isVisibleOn(ground, wanted) ? wanted : visibleOn(ground, CurrentTheme.Theme.NEUTRALCOLOR);

/** For shared parts, which don't know whether they stand on a card or on the page. */
export function visibleAnywhere(wanted: string): string {
  const { BACKGROUNDCOLOR, WHITE, BLACK1 } = CurrentTheme.Theme;
  return isVisibleOn(BACKGROUNDCOLOR, wanted) && isVisibleOn(WHITE, wanted) ? wanted : BLACK1;
}

/** For the words in a button, tag or badge: white as a rule, but not on some editions' yellows. */
export const whiteIfVisibleOn = (box: ColorValue | undefined) =>
  visibleOn(String(box), CurrentTheme.Theme.WHITE);

/**
 * For tabs and chips on the page, of which the chosen one has the brand's colour. A page in that colour would swallow
 * it, and the others would look chosen: there it is white, and they are as the page.
 */
export function choiceColors(other: { box: string; text: string }) {
  const { BACKGROUNDCOLOR, PRIMARYCOLOR, WHITE } = CurrentTheme.Theme;
  const isSwallowed = PRIMARYCOLOR === BACKGROUNDCOLOR;
  const box = isSwallowed ? WHITE : PRIMARYCOLOR;
  return {
    chosen: { box, text: whiteIfVisibleOn(box) },
    other: isSwallowed ? { box: BACKGROUNDCOLOR, text: readableOn(BACKGROUNDCOLOR) } : other,
  };
}

/** Ordinary text stands on cards and on the page alike. Where an edition's page is strongly coloured, grey is too weak. */
export function bodyTextColor(): string {
  const { BACKGROUNDCOLOR, WHITE, BLACK1, TEXTCOLOR } = CurrentTheme.Theme;
  return readableOn(BACKGROUNDCOLOR) === WHITE ? BLACK1 : TEXTCOLOR;
}

const toHex = (byte: number) => Math.round(byte).toString(16).toUpperCase().padStart(2, '0');
