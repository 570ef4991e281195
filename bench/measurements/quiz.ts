import type { Measure } from '../Bench';
import { noteDrawnPages, type Watched } from '../noteDrawnPages';

const MODULE = 162;
const TWO_HUNDRED_QUESTIONS = 1622;

/** In a long quiz a choice must draw its own page and no other, and only the pages nearby may be built. */
export const measure: Measure = ({ sandbox, withApp }) =>
  withApp(async (app) => {
    const { page } = app;
    sandbox.orders.addQuizModules();
    sandbox.orders.beginQuiz(TWO_HUNDRED_QUESTIONS, { answers: Array.from({ length: 99 }, () => [1]) });
    await page.addInitScript(noteDrawnPages, ['questionIdentifier']);
    await app.start();
    await app.signIn();
    await app.open('ActivitiesView', { selectedModule: { moduleId: MODULE, moduleType: 1 } });
    await page.getByTestId(`activity-row-${TWO_HUNDRED_QUESTIONS}`).click();

    const card = page.getByTestId('carouselList').locator('> * > :not([inert])');
    await card.getByText('Question 100 of 200').waitFor();
    // The screen fades in.
    await page.waitForTimeout(1500);
    await page.evaluate(() => (window as unknown as Watched).drawnPages.clear());
    await card.getByTestId('optionB').click();
    await card.getByRole('radio', { checked: true }).waitFor();

    const drawn = await page.evaluate(() => (window as unknown as Watched).drawnPages.size);
    if (drawn === 0) throw new Error('The count is blind: it missed the page of the choice.');
    return [
      { name: 'Of 200 question pages, drawn again when an option is chosen', value: drawn, unit: '' },
      { name: '  built', value: await page.getByText(/^Question \d+ of 200$/).count(), unit: '' },
    ];
  });
