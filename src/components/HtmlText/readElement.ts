import type { Element } from 'domhandler';
import { processColor } from 'react-native';

import { hasWebScheme } from '@/components/text/splitAtLinks';

import { AUTHORS_BASE_PX, type Layout, type Marks } from './htmlBlocks';

type Css = Record<string, string | undefined>;

// A Map, because the names come from outside: an object would know "constructor".
const TAG_MARKS = new Map<string, Marks>(
  (
    [
      ['b strong th dt caption h5 h6', { bold: true }],
      ['i em cite', { italic: true }],
      ['u ins', { underline: true }],
      ['s del strike', { strike: true }],
      ['code kbd samp tt pre', { code: true }],
      ['sub', { script: 'sub' }],
      ['sup', { script: 'super' }],
      ['small figcaption', { scale: 12 / 14 }],
      ['h1', { bold: true, scale: 22 / 14 }],
      ['h2', { bold: true, scale: 20 / 14 }],
      ['h3', { bold: true, scale: 18 / 14 }],
      ['h4', { bold: true, scale: 16 / 14 }],
    ] as const
  ).flatMap(([names, marks]) => names.split(' ').map((name) => [name, marks] as const)),
);

const PX_PER_UNIT: Record<string, number> = { px: 1, pt: 4 / 3, em: 16, rem: 16, '%': 0.16 };

/** An element's own marks and layout. Whatever else its tag, style and attributes say is ignored. */
export function readElement({ name, attribs }: Element): { marks: Marks; layout: Layout } {
  const css = parseCss(attribs.style ?? '');
  const decoration = css['text-decoration-line'] ?? css['text-decoration'];
  const weight = css['font-weight'];

  const marks = withoutUnset<Marks>({
    bold: weight ? /^bold/i.test(weight) || Number(weight) >= 600 : undefined,
    italic: css['font-style'] ? /italic|oblique/i.test(css['font-style']) : undefined,
    underline: decoration?.includes('underline') || undefined,
    strike: decoration?.includes('line-through') || undefined,
    color: validColor(css.color ?? attribs.color),
    background: validColor(css['background-color'] ?? css.background),
    scale: scaleOf(css['font-size']),
    family: css['font-family'],
    href: name === 'a' ? linkAddress(attribs.href) : undefined,
  });
  const layout = withoutUnset<Layout>({
    align: oneOf(css['text-align'] ?? attribs.align ?? name, ['left', 'right', 'center', 'justify']),
    direction: oneOf(css.direction ?? attribs.dir, ['ltr', 'rtl']),
    role: /^h[1-6]$/.test(name) ? 'heading' : name === 'pre' ? 'preformatted' : undefined,
  });
  return { marks: { ...TAG_MARKS.get(name), ...marks }, layout };
}

/** The first colour in the style of an element's parent, be it that of the letters or of their ground. */
export function colorOfParent({ parent }: Element): Marks {
  const css = parseCss((parent && 'attribs' in parent && parent.attribs.style) || '');
  const first = Object.keys(css).find((property) => property.includes('color'));
  return withoutUnset<Marks>({
    color: first === 'color' ? validColor(css[first]) : undefined,
    background: first === 'background-color' ? validColor(css[first]) : undefined,
  });
}

export function isHidden({ attribs }: Element) {
  if (attribs.hidden !== undefined) return true;
  if (!attribs.style) return false;
  const { display, visibility } = parseCss(attribs.style.toLowerCase());
  return display === 'none' || visibility === 'hidden';
}

/** The address, if it is one of the web's. */
export function webAddress(address = '') {
  const whole = address.trim().replace(/^\/\//, 'https://');
  return hasWebScheme(whole) ? whole : undefined;
}

/** Other schemes can run code or open other apps. */
const linkAddress = (address = '') =>
  /^\s*(mailto|tel):/i.test(address) ? address.trim() : webAddress(address);

export function parseCss(style: string): Css {
  const declarations = style.split(';').map((declaration) => {
    const [property = '', value = ''] = declaration.split(':');
    return [property.trim().toLowerCase(), value.replace('!important', '').trim()];
  });
  return Object.fromEntries(declarations);
}

function validColor(written = '') {
  const color = written.toLowerCase();
  const isOwnColor = color && !/^(inherit|currentcolor|transparent|var\()/.test(color);
  return isOwnColor && typeof processColor(color) === 'number' ? color : undefined;
}

function scaleOf(size = '') {
  const [, amount, unit = ''] = /^([\d.]+)(px|pt|r?em|%)$/.exec(size.toLowerCase()) ?? [];
  const scale = (Number(amount) * (PX_PER_UNIT[unit] ?? 0)) / AUTHORS_BASE_PX;
  return scale || undefined;
}

const oneOf = <T extends string>(value: string | undefined, known: T[]) =>
  known.find((one) => one === value?.toLowerCase());

const withoutUnset = <T extends object>(record: T) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined)) as T;
