import type { Measure } from '../Bench';
import { noteDrawnPages, type Watched } from '../noteDrawnPages';

const MODULE = 163;
const HUNDRED_QUESTIONS = 1638;

/** In a long quiz a choice must draw its own card and no other, and at most seven cards may be built. */
export const measure: Measure = ({ sandbox, withApp }) =>
  withApp(async (app) => {
    const { page } = app;
    sandbox.orders.addQuizModules();
    sandbox.orders.beginQuiz(HUNDRED_QUESTIONS, { answers: Array.from({ length: 49 }, () => [1]) });
    await page.addInitScript(noteDrawnPages, ['item', 'questionId']);
    await app.start();
    await app.signIn();
    await app.open('ActivitiesView', { selectedModule: { moduleId: MODULE, moduleType: 1 } });
    await page.getByTestId(`activity-row-${HUNDRED_QUESTIONS}`).click();
    await page.getByText('Question 50/100').waitFor();

    const countDrawn = () => page.evaluate(() => (window as unknown as Watched).drawnPages.size);
    // The screen and the pictures fade in.
    await page.waitForTimeout(2500);
    const built = await countDrawn();
    await page.evaluate(() => (window as unknown as Watched).drawnPages.clear());
    await page.getByRole('radio').first().click();
    await page.getByRole('radio', { checked: true }).waitFor();

    const drawn = await countDrawn();
    if (drawn === 0) throw new Error('The count is blind: it missed the card of the choice.');
    return [
      { name: 'Of 100 question cards, drawn again when an option is chosen', value: drawn, unit: '' },
      { name: '  built', value: built, unit: '' },
    ];
  });
