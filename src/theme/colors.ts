import type { ColorValue } from 'react-native';

import { CurrentTheme } from './CurrentTheme';

type Rgb = [red: number, green: number, blue: number];

const INDEXED_BACKGROUNDS = [
  'SKILLS_COLOR',
  'TEAM_COLOR',
  'MODULE_ENROLLED',
  'HOURS_COLOR',
  'WALLET_BALANCE_COLOR',
] as const;

/** The least contrast at which bold text and glyphs are still read with ease. */
const READABLE_CONTRAST = 3;
const VISIBLE_CONTRAST = 2;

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

/** The colour for text on a background: white wherever white can be read, else nearly black. */
export function readableOn(background: string): string {
  const { WHITE, BLACK1 } = CurrentTheme.Theme;
  return contrastRatio(WHITE, background) >= READABLE_CONTRAST ? WHITE : BLACK1;
}

/** The wanted colour, unless it would vanish on the background, as some editions' colours do. */
export const visibleOn = (background: string, wanted: string): string =>
  contrastRatio(wanted, background) >= VISIBLE_CONTRAST ? wanted : readableOn(background);

/** For quiet words on the page: the wanted grey, or a darker one where an edition's page is grey itself. */
export const quietOn = (background: string, wanted: string): string =>
  contrastRatio(wanted, background) >= VISIBLE_CONTRAST
    ? wanted
    : visibleOn(background, CurrentTheme.Theme.NEUTRALCOLOR);

/** For the words in a button, tag or badge: white as a rule, but not on some editions' yellows. */
export const whiteIfVisibleOn = (box: ColorValue | undefined) =>
  visibleOn(String(box), CurrentTheme.Theme.WHITE);

/** The accent colour for spinners, ticks and words on cards and sheets: some editions' is a light yellow. */
export const accentOnWhite = () => visibleOn(CurrentTheme.Theme.WHITE, CurrentTheme.Theme.ACCENTCOLOR);

/** Ordinary text stands on cards and on the page alike. Where an edition's page is strongly coloured, grey is too weak. */
export function bodyTextColor(): string {
  const { BACKGROUNDCOLOR, WHITE, BLACK1, TEXTCOLOR } = CurrentTheme.Theme;
  return readableOn(BACKGROUNDCOLOR) === WHITE ? BLACK1 : TEXTCOLOR;
}

/** From 1 (the same) to 21 (black on white). Alpha is left aside; what isn't a colour counts as white. */
export function contrastRatio(one: string, other: string): number {
  const ratio = (luminance(one) + 0.05) / (luminance(other) + 0.05);
  return Math.max(ratio, 1 / ratio);
}

/** Every tag in a list asks for the same few. */
const luminances = new Map<string, number>();

function luminance(color: string): number {
  let result = luminances.get(color);
  if (result === undefined) {
    const [red, green, blue] = toRgb(color) ?? [255, 255, 255];
    result = 0.2126 * toLinear(red) + 0.7152 * toLinear(green) + 0.0722 * toLinear(blue);
    luminances.set(color, result);
  }
  return result;
}

function toLinear(byte: number): number {
  const share = byte / 255;
  return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
}

/** Reads #rgb, #rrggbb, #rrggbbaa, rgb() and rgba(): organisations send their own colours in all of them. */
export function toRgb(color: string): Rgb | undefined {
  const long = color.replace(/^#(\w)(\w)(\w)$/, '#$1$1$2$2$3$3');
  const hex = /^#([\da-f]{2})([\da-f]{2})([\da-f]{2})(?:[\da-f]{2})?$/i.exec(long);
  const channels = hex ?? /^rgba?\(\s*(\d+)\s*,\s*(\d+)\s*,\s*(\d+)/.exec(color);
  return channels?.slice(1).map((channel) => parseInt(channel, hex ? 16 : 10)) as Rgb | undefined;
}

const toHex = (byte: number) => Math.round(byte).toString(16).toUpperCase().padStart(2, '0');
