type Rgb = [red: number, green: number, blue: number];

/** Words, icons and outlines with less than this vanish. */
export const VISIBLE_CONTRAST = 2;

/** What the walk and the look refuse. The header tint of one client's own table lies between the two. */
export const REFUSED_CONTRAST = 1.8;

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
