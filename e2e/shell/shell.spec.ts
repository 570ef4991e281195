import { expect, test } from '../fixtures';

test('a link that reaches the running app signs in again and opens its module over home', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.signIn();
  await page.evaluate(() => window.tovrin.receiveLink('http://localhost:4000/#!/module/101'));

  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByTestId('home-tab')).toBeVisible();
  expect(sandbox.log.to('refreshToken')).toHaveLength(1);
});

test("a short link with a token signs its owner in; a strange host's token changes nobody", async ({
  app,
  page,
  sandbox,
}) => {
  const receive = (url: string) => page.evaluate((link) => window.tovrin.receiveLink(link), url);
  const userName = () => page.evaluate(() => window.tovrin.core.AppConfig.getAppUser()?.userName);
  const link = sandbox.orders.signInLink('mateo');
  await app.start({ APP_DOMAIN_URLS: 'localhost,go.tovrin.example' });
  await app.signIn();

  await receive(link.replace(new URL(link).origin, 'https://strange.example'));
  await expect.poll(() => sandbox.log.to('refreshToken')).toHaveLength(1);
  await expect(page.getByTestId('sign-in-form')).toHaveCount(0);
  await expect(page.getByTestId('home-tab')).toBeVisible();
  expect(await userName()).toBe('asha');

  await receive(sandbox.orders.redirectingLink(link));
  await expect.poll(userName).toBe('mateo');
});

test('a short link that gets no answer leaves the user at home, and can be tried again', async ({
  app,
  page,
  sandbox,
}) => {
  const link = sandbox.orders.shortLink('http://localhost:4000/web/#!/module/101');
  await app.start({ APP_DOMAIN_URLS: 'localhost' });
  await app.signIn();
  sandbox.orders.fail(new URL(link).pathname, 503);
  await page.evaluate((url) => window.tovrin.receiveLink(url), link);
  await page.getByRole('button', { name: 'Try Again' }).click();
  await expect(page.getByText('Fire Safety Basics').first()).toBeVisible();
  await expect(page.getByTestId('sign-in-form')).toHaveCount(0);
});

test('without a network a sign-in link logs nobody out', async ({ app, page, sandbox }) => {
  const userName = () => page.evaluate(() => window.tovrin.core.AppConfig.getAppUser()?.userName);
  const link = sandbox.orders.signInLink('mateo');
  await app.start();
  await app.signIn();
  await page.context().setOffline(true);
  await page.evaluate((url) => window.tovrin.receiveLink(url), link);
  const tryAgain = page.getByTestId('noticeLayer').getByRole('button', { name: 'Try Again' });
  await tryAgain.waitFor();
  expect(await userName()).toBe('asha');

  await page.context().setOffline(false);
  await tryAgain.click();
  await expect.poll(userName).toBe('mateo');
});

test('every entry of the menu opens its screen and closes the menu', async ({ app, page }) => {
  const menu = page.getByTestId('side-menu');
  await app.start();
  await app.signIn('mateo');

  for (const name of ['My Profile', 'My People Analytics', 'Requests to Approve', 'Learning Requests']) {
    await page.getByRole('button', { name: 'Menu' }).click();
    await menu.getByRole('button', { name }).click();
    await expect(menu).not.toBeInViewport();
    await page.getByRole('button', { name: 'Back', exact: true }).click();
  }
});

test('an update is offered at the start; only an optional one can be put off', async ({
  app,
  page,
  sandbox,
}) => {
  const modal = page.getByTestId('update-modal');
  sandbox.orders.publishUpdate('optional');
  await app.start();
  await modal.getByRole('button', { name: 'Later' }).click();
  await expect(modal).toHaveCount(0);

  sandbox.orders.publishUpdate('mandatory');
  await app.restart();
  await expect(modal.getByRole('button')).toHaveText(['Update Now']);
});
