import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';

/** What a phone's screen reader would stumble over too. Landmarks and the like are the web's own. */
const TOPICS = ['cat.name-role-value', 'cat.aria', 'cat.forms', 'cat.text-alternatives'];
const EXAMPLES = 3;

/** One finding for each rule of axe-core that the page breaks. */
export async function checkNamesAndRoles(page: Page) {
  // Browsers read "button generic" as a button; axe-core doesn't, and would pass over those without a name.
  await page
    .locator('[role^="button "]')
    .evaluateAll((buttons) => buttons.forEach((button) => button.setAttribute('role', 'button')));

  const { violations } = await new AxeBuilder({ page })
    // Embedded pages aren't ours, and without them no second page is needed to gather the results.
    .setLegacyMode()
    .options({
      runOnly: TOPICS,
      rules: { 'nested-interactive': { enabled: true } },
      resultTypes: ['violations'],
      iframes: false,
    })
    .analyze();

  return violations.map(({ id, help, nodes }) =>
    [
      `axe ${id} (${nodes.length}): ${help}`,
      ...nodes.slice(0, EXAMPLES).map(({ html }) => `  ${bare(html)}`),
    ].join('\n'),
  );
}

const bare = (html: string) => html.replace(/ (class|style|dir)="[^"]*"/g, '').slice(0, 200);
