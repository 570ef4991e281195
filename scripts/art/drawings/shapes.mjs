// The one hand that draws every picture: flat, rounded shapes in a small palette.
// A drawing is { size: [width, height], density (pixels per unit, 3 unless told), shapes }.
import { iconShapes, place } from '../phosphor.mjs';

export const BRAND = '#BD2E7A';
export const NAVY = '#162C4C';
export const WHITE = '#ffffff';

// Pictures don't follow the edition, so all but the brand's own keep to colours that sit well beside any.
export const MIST = '#f1f4f6';
export const CLOUD = '#e1e5e8';
export const STEEL = '#b4bcc1';
export const SLATE = '#62717a';
export const VIOLET = '#5f51b3';
export const LILAC = '#bbb7e9';
export const HAZE = '#efeefd';
export const AMBER = '#ffc24b';
export const CORAL = '#f4787f';
export const TEAL = '#3cc4b4';

export const disc = (x, y, radius, fill) => `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;

export const ring = (x, y, radius, stroke, width) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="none" stroke="${stroke}" stroke-width="${width}"/>`;

export const box = (x, y, width, height, radius, fill) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;

export const ground = (fill) => box(0, 0, '100%', '100%', 0, fill);

/** A filled outline. `soften` rounds its corners by growing it that far. */
export const area = (path, fill, soften = 0) =>
  `<path d="${path}" fill="${fill}" stroke="${fill}" stroke-width="${2 * soften}" stroke-linejoin="round"/>`;

export const line = (path, stroke, width, dashes = 'none') =>
  `<path d="${path}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-dasharray="${dashes}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** Shapes drawn around their own origin, put somewhere. */
export const at = (x, y, { scale = 1, turn = 0 }, ...shapes) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${shapes.join('')}</g>`;

export const faint = (opacity, ...shapes) => `<g opacity="${opacity}">${shapes.join('')}</g>`;

/** An icon of the icon font's set, centred on a point. */
export const icon = (name, x, y, size, fill) =>
  `<g fill="${fill}">${place(iconShapes(name), { x: x - size / 2, y: y - size / 2, scale: size / 256 })}</g>`;

/** A line of text centred on x, standing on y. "Lettering" is bold, "Reading" regular. */
export const text = (words, x, y, size, fill, font = 'Lettering', anchor = 'middle') =>
  `<text x="${x}" y="${y}" text-anchor="${anchor}" font-family="${font}" font-size="${size}" fill="${fill}">${words}</text>`;

export const sparkle = (x, y, radius, fill) =>
  at(
    x,
    y,
    { scale: radius / 10 },
    area('M0-10Q1.5-1.5 10 0Q1.5 1.5 0 10Q-1.5 1.5-10 0Q-1.5-1.5 0-10Z', fill, 0.5),
  );

/** Discs around one point, each adding a breath of colour to the one beneath. */
export const ripples = (x, y, radii, fill, opacity) =>
  radii.map((radius) => faint(opacity, disc(x, y, radius, fill))).join('');

/** Numbers from 0 to 1 that look random and are the same at every run. */
export function scatter(seed) {
  return () => (seed = (seed * 48271) % 2147483647) / 2147483647;
}
