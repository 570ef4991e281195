import type { CDPSession, Locator, Page } from '@playwright/test';

import type { AppDriver } from '../../e2e/driver/AppDriver';
import { median, type Measure } from '../Bench';

export const RUNS = 3;
export const SLOWDOWN = 4;
const SPEED = 8000;
const DISTANCE = 3 * SPEED;

type Box = { x: number; y: number; width: number; height: number };
type Timed = Window & { frameTimes?: number[] };

export const measure: Measure = async ({ withApp, sandbox }) => {
  const flingOf = (open: (app: AppDriver) => Promise<Locator>) =>
    withApp(async (app) => fling(app.page, await open(app)), { slowdown: SLOWDOWN });
  sandbox.orders.multiplyCatalogue();

  // By turns, so that a busy moment of the machine hits both.
  const rounds = [];
  for (let round = 0; round < RUNS; round++)
    rounds.push({
      kit: await flingOf((app) => openGalleryList(app, 'Kit')),
      bare: await flingOf((app) => openGalleryList(app, 'Bare')),
      completed: await flingOf(openCompletedModules),
    });
  const kit = summarise(rounds.map((round) => round.kit));
  const bare = summarise(rounds.map((round) => round.bare));
  const completed = summarise(rounds.map((round) => round.completed));
  const row = (name: string, key: keyof typeof kit, unit = '') => ({
    name,
    value: kit[key],
    baseline: bare[key],
    unit,
  });

  return [
    row(`Frame of a list flung at ${SPEED} px/s, ${SLOWDOWN} × slowed (bare list)`, 'usualFrame', 'ms'),
    row('  95 % are shorter than', 'longFrame', 'ms'),
    row('  pictures taken', 'pictures'),
    row('  of these over 30 % blank', 'blankPictures'),
    // A frame is a multiple of the screen's beat, and longer on a busy machine. The work is neither.
    {
      name: 'Work for the completed modules, flung alike (bare list; at most 1.5 × that)',
      value: completed.work,
      baseline: bare.work,
      unit: 'ms',
    },
    { name: '  usual frame', value: completed.usualFrame, baseline: bare.usualFrame, unit: 'ms' },
  ];
};

export function summarise(flings: Awaited<ReturnType<typeof fling>>[]) {
  const frames = flings.flatMap((one) => one.frames).sort((a, b) => a - b);
  const blanks = flings.flatMap((one) => one.blanks);
  return {
    usualFrame: median(frames),
    longFrame: frames[Math.floor(0.95 * frames.length)]!,
    pictures: blanks.length,
    work: median(flings.map((one) => one.work)),
    blankPictures: blanks.filter((share) => share > 0.3).length,
  };
}

export async function openGalleryList(app: AppDriver, rows: 'Kit' | 'Bare') {
  const { page } = app;
  await app.start();
  await app.open('Gallery', { page: 'LongList' });
  await page.getByRole('button', { name: rows }).click();
  const list = page.getByTestId('long-list');
  await list.getByText('lesson 15').waitFor({ state: 'attached' });
  return list;
}

export async function openCompletedModules(app: AppDriver) {
  await app.start();
  await app.signIn();
  await app.open('MaxedSingleWidgetView', { key: 6, title: 'Completed Modules' });
  const list = app.page.getByTestId('completed-list');
  await list
    .getByTestId(/^module-card-/)
    .first()
    .waitFor();
  return list;
}

/** Phones take down the screens behind the one in front. The browser goes on drawing them. */
const hideScreensBehind = (list: Locator) =>
  list.evaluate((element) => {
    for (let layer: Element | null = element; layer; layer = layer.parentElement) {
      const { width, height, x, y } = layer.getBoundingClientRect();
      for (let other = layer.previousElementSibling; other; other = other.previousElementSibling) {
        const box = other.getBoundingClientRect();
        const isCovered = box.x === x && box.y === y && box.width === width && box.height === height;
        if (isCovered && other instanceof HTMLElement) other.style.display = 'none';
      }
    }
  });

export async function fling(page: Page, list: Locator, distance = DISTANCE) {
  await hideScreensBehind(list);
  await page.waitForTimeout(1000);
  const box = (await list.boundingBox())!;

  const devTools = await page.context().newCDPSession(page);
  const pictures: string[] = [];
  devTools.on('Page.screencastFrame', ({ data, sessionId }) => {
    pictures.push(data);
    devTools.send('Page.screencastFrameAck', { sessionId }).catch(() => {});
  });
  await devTools.send('Page.startScreencast', { format: 'jpeg', quality: 30 });
  await list.evaluate(timeFrames);
  const workBefore = await workOf(devTools);
  // A gesture scrolls beside the app's thread, as a finger does: the list can fall behind.
  await devTools.send('Input.synthesizeScrollGesture', {
    x: box.x + box.width / 2,
    y: box.y + box.height / 2,
    yDistance: -distance,
    speed: SPEED,
    gestureSourceType: 'mouse',
  });
  const work = (await workOf(devTools)) - workBefore;
  const frames = await page.evaluate(() => (window as Timed).frameTimes!);
  await devTools.send('Page.stopScreencast');

  const scrolled = await list.evaluate((element) => element.scrollTop);
  if (scrolled < 0.9 * distance) throw new Error(`The list moved only ${scrolled} px.`);
  return { frames, work, blanks: await blankShares(page, pictures, box) };
}

/** The processor time of the page's main thread so far, in milliseconds. Other programs don't lengthen it. */
async function workOf(devTools: CDPSession) {
  await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
  const { metrics } = await devTools.send('Performance.getMetrics');
  return 1000 * metrics.find(({ name }) => name === 'TaskDuration')!.value;
}

/** Runs in the page. Frames in which the list stands still don't count. */
function timeFrames(list: Element) {
  const times: number[] = ((window as Timed).frameTimes = []);
  let last = { time: 0, top: 0 };
  requestAnimationFrame(function onFrame() {
    const now = { time: performance.now(), top: list.scrollTop };
    if (last.top > 0 && now.top !== last.top) times.push(now.time - last.time);
    last = now;
    requestAnimationFrame(onFrame);
  });
}

/** Rows are white at their edge and the ground is dark: one column of pixels tells how much is missing. */
const blankShares = (page: Page, pictures: string[], box: Box) =>
  page.evaluate(
    async ([jpegs, { x, y, height }]) => {
      const column = new OffscreenCanvas(1, height).getContext('2d', { willReadFrequently: true })!;
      const shares = [];
      for (const jpeg of jpegs) {
        const picture = new Image();
        picture.src = `data:image/jpeg;base64,${jpeg}`;
        await picture.decode();
        column.drawImage(picture, -(x + 4), -y);
        const reds = column.getImageData(0, 0, 1, height).data.filter((_, index) => index % 4 === 0);
        shares.push(reds.filter((red) => red < 128).length / reds.length);
      }
      return shares;
    },
    [pictures, box] as const,
  );
