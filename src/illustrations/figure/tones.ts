/** A surface's colour as "#rgb" or "#rrggbb", whose shade is worked out; or both of its tones. */
export type Tone = string | readonly [lit: string, shade: string];

export const Skin = {
  fair: ['#FBD3BC', '#EDB498'],
  light: ['#F6BE9C', '#E3A07C'],
  tan: ['#E0A477', '#C8875B'],
  brown: ['#B97A52', '#9E613D'],
  deep: ['#8D5A3C', '#72452C'],
} as const;

function channels(color: string) {
  const digits = color.length === 4 ? color.replace(/\w/g, '$&$&') : color;
  return [1, 3, 5].map((at) => parseInt(digits.slice(at, at + 2), 16));
}

/** `color` with a share of `other` in it. */
export function mix(color: string, other: string, share: number) {
  const added = channels(other);
  const mixed = channels(color).map((value, index) => Math.round(value + (added[index]! - value) * share));
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

export const tones = (tone: Tone) =>
  typeof tone === 'string' ? ([tone, mix(tone, '#0c0c30', 0.17)] as const) : tone;
