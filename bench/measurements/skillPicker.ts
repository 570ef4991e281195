import type { Measure } from '../Bench';
import { noteDrawnPages, type Watched } from '../noteDrawnPages';

const SKILLS = 600;
const MOST_CARDS = 40;

/** However many skills there are to pick from, only the cards around the screen may exist. */
export const measure: Measure = ({ withApp }) =>
  withApp(async (app) => {
    const { page } = app;
    const skills = Array.from({ length: SKILLS }, (_, index) => ({
      skillId: index + 1,
      name: `Skill ${index + 1}`,
    }));
    await page.addInitScript(noteDrawnPages, ['skill', 'skillId']);
    await page.route('**/api/skills/explore?*', (request) => request.fulfill({ json: skills }));
    await app.start();
    await app.signIn();
    await app.open('MySkillAddListView');
    await page.getByTestId('add-skill-1').waitFor();
    await page.waitForTimeout(1500);
    const built = await page.getByTestId(/^add-skill-/).count();
    if (built > MOST_CARDS) throw new Error(`${built} cards exist at once.`);

    await page.evaluate(() => (window as unknown as Watched).drawnPages.clear());
    await page.getByTestId('pick-skill-2').click();
    await page.getByText('Proceed (1)').waitFor();
    const drawn = await page.evaluate(() => [...(window as unknown as Watched).drawnPages.keys()]);
    if (!drawn.includes(2)) throw new Error('The count is blind: it missed the card that was picked.');
    return [
      { name: `Cards built at once, of ${SKILLS} skills to pick from`, value: built, unit: '' },
      { name: '  drawn when one is picked', value: drawn.length, unit: '' },
    ];
  });
