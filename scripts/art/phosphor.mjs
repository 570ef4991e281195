import { readFileSync } from 'node:fs';

const ASSETS = new URL('../../node_modules/@phosphor-icons/core/assets/', import.meta.url);

/** The outlines of an icon on its grid of 256 units. "house" is the regular one, "house-fill" the filled. */
export function iconShapes(name) {
  const weight = /-(fill|bold|duotone)$/.exec(name)?.[1] ?? 'regular';
  return readFileSync(new URL(`${weight}/${name}.svg`, ASSETS), 'utf8').replace(/<\/?svg[^>]*>/g, '');
}

export const place = (shapes, { x, y, scale }) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${shapes}</g>`;
