import { sandboxAddress } from '../../sandbox/edition';
import { surveyUrl } from '../../sandbox/records/addresses';
import { OWN_ADDRESS } from '../../sandbox/server/ownAddress';
import { expect, test } from '../fixtures';

test('a submitted survey gives way to the certificate', async ({ app, page }) => {
  await app.start();
  await app.signIn();
  const uri = surveyUrl('Safe-Lifting', 1001).replace(OWN_ADDRESS, sandboxAddress.origin);
  await app.open('SurveyView', { uri, showCertificate: true, moduleData: { moduleId: 106 } });

  const form = page.getByTestId('embedded-page').contentFrame().frameLocator('iframe');
  await form.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByTestId('embedded-page')).toHaveCount(0);
  await expect(page.getByRole('button', { name: /certificate/i }).first()).toBeVisible();
});

test("the organisation's page opens what it names, and nothing where it names none", async ({
  app,
  page,
}) => {
  await app.start();
  await app.signIn();
  await app.open('CustomWebURLWithParamsView', { url: `${sandboxAddress.origin}/pages/custom/` });
  const press = (name: string) =>
    page.getByTestId('embedded-page').contentFrame().getByRole('button', { name }).click();

  await press('Open a course that it forgets to name');
  for (const [name, shown] of [
    ['Write to Mateo', page.getByText('Mateo Lindqvist')],
    ['See my first days', page.getByText('Welcome & First Visits')],
    ['Work at height', page.getByText('Working at Height')],
  ] as const) {
    await press(name);
    await expect(shown.first()).toBeVisible();
    await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  }
});
