import { SettingIds } from '../../sandbox/records/settings';
import { todoCount } from '../driver/todoCount';
import { expect, test } from '../fixtures';

for (const outcome of ['Content Consumed', 'Try Again']) {
  test(`nothing moves when the progress skeleton gives way to "${outcome}"`, async ({
    app,
    page,
    sandbox,
  }) => {
    let answer = () => {};
    const held = new Promise<void>((resolve) => (answer = resolve));
    await page.route(/api\/analytics\/get\w+ForLearner/, (route) => held.then(() => route.fallback()));
    // The tiles of skills and KPIs have sources of their own, and would stand in place of "Try Again".
    sandbox.orders.changeSetting(SettingIds.SKILL_SCORE_CONFIGURATION, { skillCategoryIds: [] });
    sandbox.orders.changeEntitlements({ canShowMetrics: false });
    if (outcome === 'Try Again') sandbox.orders.fail(/analytics\/get\w+ForLearner/, 500, { times: Infinity });
    await app.start();
    await app.signIn();

    const below = page.getByRole('heading', { name: 'My Modules' });
    // Until its modules have come, the heading is a skeleton's.
    await expect(todoCount(page)).toBeVisible();
    const before = await below.boundingBox();
    answer();
    await expect(page.getByText(outcome, { exact: true })).toBeVisible();
    expect((await below.boundingBox())?.y).toBe(before?.y);
  });
}
