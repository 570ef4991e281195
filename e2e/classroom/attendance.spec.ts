import { PRETENDED_DEVICES } from '../driver/browserOptions';
import { filmOfCode } from '../driver/filmOfCode';
import { expect, test } from '../fixtures';

test.use({
  permissions: ['geolocation'],
  geolocation: { latitude: 12.9736, longitude: 77.5946 },
  launchOptions: async ({ launchOptions, playwright }, provide, { project }) => {
    const code = JSON.stringify({ moduleId: 172, batchId: 1721 });
    const film = await filmOfCode(code, project.outputDir, playwright.chromium, launchOptions);
    const camera = [...PRETENDED_DEVICES, `--use-file-for-fake-video-capture=${film}`];
    await provide({ ...launchOptions, args: [...(launchOptions.args ?? []), ...camera] });
  },
});

test('at the door a learner scans the code, is counted, and gets the training materials', async ({
  app,
  page,
  sandbox,
}) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const materials = page.getByRole('tab', { name: 'Training Materials' });
  sandbox.orders.addClassrooms();
  await app.start();
  await app.signIn();
  await app.open('ClassroomModuleView', { selectedModule: { moduleId: 172, moduleType: 4 } });
  await materials.click();
  await expect(page.getByText('Pre-Reads')).toBeVisible();
  await expect(page.getByText('Trolleys, Straps and Stairs')).toHaveCount(0);

  await button('Scan QR Code').click();
  await expect(page.getByText(/successfully captured/)).toBeVisible();
  await expect(page.getByText('Bengaluru, Morning Group').last()).toBeVisible();
  expect(sandbox.log.to(/attendance/).map(({ query }) => query.checkLocation)).toEqual(['true', 'false']);

  await button('Close').click();
  await materials.click();
  await expect(page.getByText('Trolleys, Straps and Stairs')).toBeVisible();
  await expect(button('Scan QR Code')).toHaveCount(0);
});
