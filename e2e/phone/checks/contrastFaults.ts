import { contrastRatio, REFUSED_CONTRAST } from '@/theme/contrast';

import { SCREEN, type Box } from '../device/Layout';
import type { NativeView } from '../device/NativeView';
import type { Screen } from '../device/Screen';
import { placeOf } from './placeOf';
import { isCovered } from './shownViews';

type Color = [red: number, green: number, blue: number, alpha: number];
type Point = [x: number, y: number];

/** Something painted. Without a colour it is a picture, on which nothing is judged. */
interface Surface {
  box: Box;
  color?: Color;
  /** While what is in it is painted: that lies on it even where a list has scrolled it out of the box. */
  isOpen: boolean;
  /** It is fading in: what lies over it shows on something else for a while. */
  isFading: boolean;
}

/** Where a list shows its rows. What lies further down lies on nothing that was painted before the list. */
interface Window {
  box: Box;
  firstSurface: number;
}

const PAINTS_PICTURES = /Image|Svg|Gradient|WebView|Video|Lottie|Camera|Blur|Map|Pdf|^OT/;
const SCREEN_BOX: Box = { x: 0, y: 0, ...SCREEN };
const WHITE: Color = [255, 255, 255, 1];
const BLACK: Color = [0, 0, 0, 1];
const GLYPH = /^\p{Co}$/u;
/** A glyph as large as this is an ornament: that of an empty list is pale on purpose. */
const ORNAMENT_SIZE = 40;

/** Words and icons that vanish on what lies beneath them. What is disabled or dimmed is meant to be faint. */
export function contrastFaults(screen: Screen): string[] {
  // One for all rows of a list.
  const faults = new Map<string, string>();
  const surfaces: Surface[] = [];
  const modals: NativeView[] = [];

  function groundAt(point: Point, list: Window): Color | undefined {
    const above: Color[] = [];
    const first = isIn(list.box, point) ? 0 : list.firstSurface;
    for (let at = surfaces.length - 1; at >= 0; at--) {
      const { box, color, isOpen, isFading } = surfaces[at]!;
      if (!isOpen && (at < first || !isIn(box, point))) continue;
      if (!color || (isFading && !isOpen)) return undefined;
      above.push(color);
      if (color[3] === 1) break;
    }
    return above.reduceRight(blend, WHITE);
  }

  function judge(text: NativeView, box: Box, list: Window) {
    if (GLYPH.test(text.text) && text.props.fontSize >= ORNAMENT_SIZE) return;
    const ground = groundAt([box.x + box.width / 2, box.y + box.height / 2], list);
    if (!ground) return;

    function read(view: NativeView, ink: Color) {
      const own = colorOf(view.props.color) ?? ink;
      for (const child of view.children) read(child, own);
      const words = (view.children.length ? '' : view.text).trim();
      const shown = blend(ground!, own);
      if (!words || contrastRatio(hex(shown), hex(ground!)) >= REFUSED_CONTRAST) return;
      const where = `${hex(shown)} on ${hex(ground!)}, in ${placeOf(text)}`;
      const what = GLYPH.test(words) ? 'an icon' : JSON.stringify(words.slice(0, 40));
      if (!faults.has(where)) faults.set(where, `${what} vanishes, ${where}`);
    }
    read(text, BLACK);
  }

  function paint(
    view: NativeView,
    within = SCREEN_BOX,
    outerOpacity = 1,
    isInCrossFade = false,
    outerList: Window = { box: SCREEN_BOX, firstSurface: 0 },
  ) {
    const { props, children } = view;
    if (isCovered(screen, view) || props.accessibilityState?.disabled) return;
    const own = screen.layout.boxOf(view);
    const box = { ...own, x: within.x + own.x, y: within.y + own.y };
    // What fades in keeps the 0 that it began with.
    const opacity = outerOpacity * (props.opacity || 1);

    const color = faded(colorOf(props.backgroundColor), opacity);
    const surface: Surface = { box, color, isOpen: true, isFading: props.opacity === 0 };
    const list = /ScrollView/.test(view.type) ? { box, firstSurface: surfaces.length } : outerList;
    if (surface.color?.[3]) surfaces.push(surface);
    if (PAINTS_PICTURES.test(view.type)) {
      surfaces.push({ box, isOpen: false, isFading: false });
    } else if (view.isText) {
      if (!isInCrossFade) judge(view, box, list);
    } else {
      const fading = children.filter((child) => child.props.opacity !== undefined);
      for (const child of children.toSorted((a, b) => (a.props.zIndex ?? 0) - (b.props.zIndex ?? 0)))
        if (child.isModal) modals.push(child);
        // The two labels of a tab: nobody knows here which one shows.
        else paint(child, box, opacity, isInCrossFade || (fading.length > 1 && fading.includes(child)), list);
    }
    surface.isOpen = false;
    // Seen from outside, a list paints only its own box.
    if (list !== outerList)
      for (const row of surfaces.slice(list.firstSurface)) row.box = overlapOf(row.box, box);
  }

  for (const view of screen.views) paint(view);
  for (const modal of modals) paint(modal);
  return [...faults.values()];
}

const isIn = (box: Box, [x, y]: Point) =>
  x >= box.x && y >= box.y && x <= box.x + box.width && y <= box.y + box.height;

function overlapOf(one: Box, other: Box): Box {
  const x = Math.max(one.x, other.x);
  const y = Math.max(one.y, other.y);
  const end = Math.min(one.x + one.width, other.x + other.width);
  const bottom = Math.min(one.y + one.height, other.y + other.height);
  return { x, y, width: end - x, height: bottom - y };
}

/** As the renderer hands it over: 0xAARRGGBB. */
function colorOf(value: unknown): Color | undefined {
  if (typeof value !== 'number') return undefined;
  return [(value >> 16) & 255, (value >> 8) & 255, value & 255, (value >>> 24) / 255];
}

const faded = <Any extends Color | undefined>(color: Any, opacity: number) =>
  color && ([...color.slice(0, 3), color[3] * opacity] as Color);

const blend = (ground: Color, [red, green, blue, alpha]: Color): Color => [
  ground[0] + (red - ground[0]) * alpha,
  ground[1] + (green - ground[1]) * alpha,
  ground[2] + (blue - ground[2]) * alpha,
  1,
];

const hex = (color: Color) =>
  `#${color
    .slice(0, 3)
    .map((byte) => Math.round(byte).toString(16).padStart(2, '0'))
    .join('')}`;
