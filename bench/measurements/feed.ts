import type { AppDriver } from '../../e2e/driver/AppDriver';
import { openFeed } from '../../e2e/driver/openFeed';
import type { Measure } from '../Bench';
import { fling, openGalleryList, RUNS, SLOWDOWN, summarise } from './list';

/** Sixty posts are shorter than the other lists. */
const DISTANCE = 8000;

/** The social feed with its pictures, when all its pages are there. */
export const measure: Measure = async ({ withApp }) => {
  const flingOf = (open: (app: AppDriver) => ReturnType<typeof openWholeFeed>) =>
    withApp(async (app) => fling(app.page, await open(app), DISTANCE), { slowdown: SLOWDOWN });

  // By turns, so that a busy moment of the machine hits both.
  const rounds = [];
  for (let round = 0; round < RUNS; round++)
    rounds.push({
      feed: await flingOf(openWholeFeed),
      bare: await flingOf((app) => openGalleryList(app, 'Bare')),
    });

  const feed = summarise(rounds.map((round) => round.feed));
  const bare = summarise(rounds.map((round) => round.bare));
  return [
    {
      name: 'Frame of the flung feed, with pictures and an embedded page (bare list)',
      value: feed.usualFrame,
      baseline: bare.usualFrame,
      unit: 'ms',
    },
    // A post is as high as seven rows and comes in one piece: the frame that draws it is long, the next ones short.
    { name: '  work for all of it', value: feed.work, baseline: bare.work, unit: 'ms' },
  ];
};

/** Reads to the last post, so that no page is asked for during the fling, and returns to the first. */
async function openWholeFeed(app: AppDriver) {
  const { page } = app;
  await openFeed(app);
  await page.getByTestId('feed-clipped').evaluate(async (feed) => {
    const list = [...feed.querySelectorAll('div')].find(({ style, scrollHeight, clientHeight }) => {
      return !style.display && scrollHeight > clientHeight + 100;
    })!;
    list.dataset.bench = 'feed';
    for (let height = 0; height < list.scrollHeight;) {
      height = list.scrollHeight;
      list.scrollTop = height;
      await new Promise((resolve) => setTimeout(resolve, 1500));
    }
    list.scrollTop = 0;
  });
  return page.locator('[data-bench=feed]');
}
