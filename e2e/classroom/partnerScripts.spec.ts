import { scriptFor } from '@/components/views/classroom/hosted/partnerScripts';
import { Partners } from '@/core/tables/partners';

import { expect, test } from '../fixtures';

/** A partner's page after its load, with what the app adds to it. */
const pages = {
  UDEMY: `<div class="mobile-app-upsell-banner">Get the app</div>
    <div class="visible-xxs-block visible-xs-block">Small phones</div><p>The course</p>`,
  LINKEDINLEARNING: `<div class="mobile-app-activation-banner">Activate</div><div class="init-body">The course</div>`,
  ALCHEMY: `<table><tr><th>Lesson</th></tr>
    ${['Greetings', 'Prices'].map(
      (name) => `<tr><td>${name}</td><td><button class="play_button_sm"
      onclick="document.title = '${name}'">▶</button></td></tr>`,
    )}</table>`,
  ROSETTASTONE: `<div class="launch_option" style="display: none"><a onclick="document.title = 'Wrong'">A</a></div>
    <div class="launch_option"><a onclick="document.title = 'Launched'">B</a></div>`,
};

test("partners' pages are made fit for a phone", async ({ page }) => {
  async function open(partner: keyof typeof pages) {
    await page.setContent(pages[partner]);
    await page.evaluate(scriptFor(Partners[partner])!);
  }

  await open('UDEMY');
  await expect(page.getByText('Get the app')).toBeHidden();
  await expect(page.getByText('Small phones')).toBeHidden();
  await expect(page.getByText('The course')).toBeVisible();

  await open('LINKEDINLEARNING');
  await expect(page.getByText('Activate')).toBeHidden();
  await expect(page.getByText('The course')).toHaveCSS('padding-top', '56px');

  await open('ALCHEMY');
  await page.getByRole('button', { name: 'Tap to play - Prices' }).click();
  await expect(page).toHaveTitle('Prices');
  await expect(page.getByText(/Tap to play/)).toHaveCount(0);

  await open('ROSETTASTONE');
  await expect(page).toHaveTitle('Launched');
});
