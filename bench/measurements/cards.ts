import type { Measure } from '../Bench';

const DECK = 1152;
const CARDS = 150;

/** However long a deck is, only the cards around the current one may exist. */
export const measure: Measure = ({ withApp, sandbox }) =>
  withApp(async (app) => {
    const { page } = app;
    sandbox.orders.changeActivity(DECK, { volume: CARDS });
    await app.start();
    await app.signIn();
    await app.open('ActivitiesView', { selectedModule: { moduleId: 115, moduleType: 1 } });
    await page.getByTestId(`activity-row-${DECK}`).click();
    await page.getByTestId('flashcard-clipped').first().waitFor();

    const { most, seen } = await page.getByTestId('carouselList').evaluate(async (list) => {
      const built = list.getElementsByTagName('div');
      const ever = new Set<Element>();
      let most = 0;
      const count = () => {
        const cards = [...built].filter(({ dataset }) => dataset.testid === 'flashcard-clipped');
        cards.forEach((card) => ever.add(card));
        most = Math.max(most, cards.length);
      };
      new MutationObserver(count).observe(list, { childList: true, subtree: true });

      for (const frame of [...list.firstElementChild!.children]) {
        frame.scrollIntoView({ block: 'start' });
        await new Promise((resolve) => setTimeout(resolve, 120));
      }
      return { most, seen: ever.size };
    });
    if (seen < CARDS) throw new Error(`Only ${seen} of ${CARDS} cards came by.`);
    return [{ name: `Flashcards built at once, of ${CARDS} swiped from end to end`, value: most, unit: '' }];
  });
