import { expect, test } from '../fixtures';
import { withOnly } from '../home/dashboardSteps';

test('"View All" of a custom list reads its 25 modules ten at a time, into two columns', async ({
  app,
  page,
  sandbox,
}) => {
  withOnly('banner', 'customModulesCount1')(sandbox);
  const skips = () => sandbox.log.to('getCuratedModules').map(({ body }) => Object(body).skipCount);
  await app.start();
  await app.signIn();
  await expect(page.getByText('(25)')).toBeVisible();
  await page.getByText('View All').click();
  await expect.poll(() => skips().slice(0, 2)).toEqual([0, 0]);

  const columnOf = new Map<string, number>();
  await expect(async () => {
    const cards = await page
      .getByRole('button')
      .and(page.getByTestId(/^module-card-/))
      .evaluateAll((all) =>
        all.map((card) => [card.getAttribute('data-testid')!, card.getBoundingClientRect().x] as const),
      );
    for (const [id, x] of cards) columnOf.set(id, x);
    await page.mouse.move(200, 400);
    await page.mouse.wheel(0, 600);
    expect(columnOf.size).toBe(25);
  }).toPass({ intervals: [100] });

  // The first is the widget's own.
  expect(skips()).toEqual([0, 0, 10, 20]);
  expect(new Set(columnOf.values()).size).toBe(2);
});
