import { expect, test } from './fixtures';

test('a dropped connection reaches the page as one failed request', async ({ app, page, sandbox }) => {
  await app.start();
  const ask = () =>
    page.evaluate(() =>
      fetch('/img/acme.png', { cache: 'no-store' }).then((answer) => answer.status, String),
    );

  // The first request leaves an open connection behind, on which a browser would try again unasked.
  expect(await ask()).toBe(200);
  sandbox.orders.dropConnection('img/acme.png');
  expect(await ask()).toContain('Failed to fetch');
  expect(await ask()).toBe(200);
  expect(sandbox.log.to('img/acme.png').map(({ status }) => status)).toEqual([200, 0, 200]);
});

test("the page's uncaught errors are collected", async ({ app, page, pageErrors }) => {
  await app.start();
  await page.evaluate(() => void Promise.reject(new Error('Nobody catches this')));
  await expect.poll(() => pageErrors.length).toBe(1);
  expect(pageErrors.pop()?.message).toBe('Nobody catches this');
});
