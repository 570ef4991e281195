import type { Element } from 'domhandler';

import type { SmallPicture } from './htmlBlocks';
import { parseCss, webAddress } from './readElement';

/** Up to this size a picture is a sign among words: an emoji, an icon, a short formula. */
const SMALL = { width: 96, height: 40 };
const PX_PER_EM = 16;

/** What an `img` shows. It has no `url` if its address is none that may be loaded. */
export function readPicture({ attribs }: Element, baseUrl?: string) {
  const css = parseCss(attribs.style ?? '');
  return {
    url: pictureAddress(attribs.src?.trim(), baseUrl),
    alt: attribs.alt,
    width: pixels(css.width ?? attribs.width),
    height: pixels(css.height ?? attribs.height),
  };
}

/** The size of a picture that fits into a line of text. Only its author can tell: the file comes too late. */
export function sizeInLine({ width, height }: Partial<SmallPicture>) {
  const size = { width: width ?? height ?? Infinity, height: height ?? width ?? Infinity };
  return size.width <= SMALL.width && size.height <= SMALL.height ? size : undefined;
}

function pictureAddress(source: string | undefined, baseUrl: string | undefined) {
  if (!source) return undefined;
  if (/^data:image\//i.test(source)) return source;
  try {
    return webAddress(source) ?? webAddress(new URL(source, baseUrl).href);
  } catch {
    return undefined;
  }
}

function pixels(length = '') {
  const [, amount, unit = ''] = /^([\d.]+)(px|r?em)?$/i.exec(length.trim()) ?? [];
  const size = Number(amount) * (/em/i.test(unit) ? PX_PER_EM : 1);
  return size > 0 && Number.isFinite(size) ? size : undefined;
}
