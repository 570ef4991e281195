import type { Box } from '../device/Layout';
import type { NativeView } from '../device/NativeView';
import type { Screen } from '../device/Screen';
import { placeOf } from './placeOf';
import { isCovered } from './shownViews';

/** Text is only estimated, and a line more or less mustn't count. */
const SLACK = { sideways: 8, downwards: 24 };

const SCROLLS = /ScrollView$|ViewPager|SwipeRefresh/;
const NEEDS_ROOM = /WebView|ScrollView$|ViewPager|Video|Camera/;

const quoted = ({ text }: NativeView) => JSON.stringify(text.trim().slice(0, 40));
const isFlat = ({ width, height }: Box) => width < 1 || height < 1;

/** What a phone would refuse, or not show. A view with "clipped" in its test id cuts its content on purpose. */
export function layoutFaults(screen: Screen): string[] {
  const { layout } = screen;
  const faults: string[] = [];

  function inspect(view: NativeView, parent: NativeView | undefined, isSqueezed: boolean) {
    if (isCovered(screen, view)) return;
    const report = (fault: string) => void faults.push(`${fault}, in ${placeOf(view)}`);
    if (view.type === 'RCTRawText') return report(`the text "${view.text}" stands outside a text`);

    for (const style of layout.refusedStylesOf(view)) report(`${style} means nothing to a phone`);
    const box = layout.boxOf(view);
    const hasWords = view.text.trim() !== '';
    if (parent && hasWords && !isSqueezed) {
      const excess = excessOf(view, box, parent, layout.boxOf(parent));
      if (excess) report(`${quoted(view)} runs ${excess}`);
    }
    if (view.isText) return hasWords && (isFlat(box) || isSqueezed) && report(`no room for ${quoted(view)}`);
    if (isFlat(box) && NEEDS_ROOM.test(view.type) && (hasWords || !SCROLLS.test(view.type)))
      return report(`${view.type} has collapsed to ${Math.round(box.width)} × ${Math.round(box.height)}`);
    if (view.type === 'RNSVGSvgView' || view.isInput || (isFlat(box) && isClipped(view))) return;

    const squeezes =
      !view.isModal && (isSqueezed || (isFlat(box) && (view.props.flex > 0 || view.props.flexGrow > 0)));
    for (const child of view.children) inspect(child, view, squeezes);
  }

  for (const view of screen.views) inspect(view, undefined, false);
  return faults;
}

const isClipped = ({ props }: NativeView) => /clipped/i.test(props.testID ?? '');

function excessOf({ props }: NativeView, box: Box, parent: NativeView, room: Box) {
  const isPlaced =
    props.position === 'absolute' ||
    Object.keys(props).some((key) => key.startsWith('margin') && props[key] < 0);
  if (isPlaced || SCROLLS.test(parent.type) || isClipped(parent) || isFlat(room)) return undefined;

  const sideways = Math.max(-box.x, box.x + box.width - room.width);
  if (sideways > SLACK.sideways)
    return `${Math.round(sideways)} px out of the side of its box (no flexShrink?)`;
  // Hiding what is too long is how previews are made.
  const downwards = parent.props.overflow === 'hidden' ? 0 : box.y + box.height - room.height;
  return downwards > SLACK.downwards ? `${Math.round(downwards)} px out of the foot of its box` : undefined;
}
