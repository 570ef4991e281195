import type { AppDriver } from '../../e2e/driver/AppDriver';
import type { Measure } from '../Bench';
import { fling, openCompletedModules, RUNS, SLOWDOWN, summarise } from './list';

const CAPTIONS_PER_SECOND = 10;
const SPEECH = 'Welcome to the product update. We begin with the new filter, then take your questions.';

/** What a minimised live class costs the list that the learner scrolls meanwhile. */
export const measure: Measure = async ({ withApp, sandbox }) => {
  const { orders } = sandbox;
  orders.multiplyCatalogue();

  const flingOf = (beside: (app: AppDriver) => Promise<() => void>) =>
    withApp(
      async (app) => {
        const list = await openCompletedModules(app);
        const stop = await beside(app);
        try {
          return await fling(app.page, list);
        } finally {
          stop();
        }
      },
      { slowdown: SLOWDOWN },
    );

  async function minimisedClass({ page }: AppDriver) {
    await page.evaluate(() =>
      window.tovrin.open('JoinSessionRouteView', { providerSessionId: 'batch-1391-1' }),
    );
    await page.frameLocator('[data-testid=embedded-page]').getByText('pondrel_init').waitFor();
    orders.sayOnLivePage({ type: 'pondrel_minimize', message: { isTranslationEnabled: true } });
    await page.evaluate(() =>
      window.tovrin.open('MaxedSingleWidgetView', { key: 6, title: 'Completed Modules' }),
    );
    let said = 0;
    const speaking = setInterval(() => {
      const content = SPEECH.slice(0, ++said % SPEECH.length);
      const conversation = [{ displayName: 'Tara Okafor', isInstructor: true, content }];
      orders.sayOnLivePage({ type: 'speechTranslation', message: { conversation } });
    }, 1000 / CAPTIONS_PER_SECOND);
    await page.getByTestId('live-captions-clipped').waitFor();
    return () => clearInterval(speaking);
  }

  // By turns, so that a busy moment of the machine hits both.
  const rounds = [];
  for (let round = 0; round < RUNS; round++)
    rounds.push({ alone: await flingOf(async () => () => {}), beside: await flingOf(minimisedClass) });

  return [
    {
      name: `Frame of the completed modules, flung beside a class with ${CAPTIONS_PER_SECOND} captions a second (without; at most 1.2 × that)`,
      value: summarise(rounds.map(({ beside }) => beside)).usualFrame,
      baseline: summarise(rounds.map(({ alone }) => alone)).usualFrame,
      unit: 'ms',
    },
  ];
};
