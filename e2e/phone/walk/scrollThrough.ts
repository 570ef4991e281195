import { screenFaults } from '../checks/screenFaults';
import { reachableViews } from '../checks/shownViews';
import type { Phone } from '../device/Phone';

const MOST_PAGES = 10;
/** So that every row is well in sight once. */
const PAGE_SHARE = 0.75;
/** A list takes a row for seen after half a second. */
const READING_MS = 800;
const COARSE_STEP_MS = 100;

/** Scrolls the screen's tallest list down, so that rows and widgets which wait to be seen are drawn too. */
export async function scrollThrough(phone: Phone) {
  const { screen } = phone;
  let y = 0;
  for (let page = 0; page < MOST_PAGES && screen === phone.screen; page++) {
    const { layout } = screen;
    const [list] = reachableViews(screen)
      .filter(
        ({ type, props, reactProps }) => type === 'RCTScrollView' && !props.horizontal && reactProps.onScroll,
      )
      .sort((a, b) => layout.boxOf(b).height - layout.boxOf(a).height);
    const content = list?.children.at(-1);
    if (!list || !content) return;

    const layoutMeasurement = layout.boxOf(list);
    const contentSize = layout.boxOf(content);
    const end = contentSize.height - layoutMeasurement.height;
    if (y >= end) return;
    y = Math.min(y + PAGE_SHARE * layoutMeasurement.height, end);
    screen.send(list, 'topScroll', {
      contentOffset: { x: 0, y },
      contentSize,
      layoutMeasurement,
      zoomScale: 1,
    });
    await phone.wait(READING_MS, COARSE_STEP_MS);
    screenFaults(phone).forEach(phone.fault);
  }
}
