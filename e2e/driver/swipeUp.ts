import type { Locator } from '@playwright/test';

import { TAP } from './tap';

/** A finger's way up over most of the screen that shows `content`. The test needs `hasTouch`. */
export async function swipeUp(content: Locator) {
  const page = content.page();
  // While its screen still slides in, the finger would land on the one behind.
  await content.click({ ...TAP, trial: true });
  const devTools = await page.context().newCDPSession(page);
  // By these times the finger is slow, and rests before it lifts: no fling, however busy the machine is.
  let timestamp = Date.now() / 1000 - 3;
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    devTools.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: y ? [{ x: 150, y }] : [],
      timestamp: (timestamp += 0.3),
    });
  await touch('touchStart', 700);
  for (let y = 600; y >= 100; y -= 100) await touch('touchMove', y);
  await touch('touchEnd');
}
