import type { Measure, Row } from '../Bench';

/** The files in src/workbench/benchmarks, each in a fresh app, signed in as the learner. */
export const measure: Measure = async ({ sandbox, withApp }) => {
  const names = await withApp(async (app) => {
    await app.start();
    return app.page.evaluate(() => window.tovrin.benchmarks());
  });

  const rows: Row[] = [];
  for (const name of names) {
    sandbox.orders.reset();
    await withApp(async (app) => {
      await app.start();
      await app.signIn();
      rows.push(...(await app.page.evaluate((file) => window.tovrin.runBenchmark(file), name)));
    });
  }
  return rows;
};
